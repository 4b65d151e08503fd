import { logEvent } from '@/core/device/logEvent'
import { api } from '@/core/net/api/api'
import type { AttachedTrigger } from '@/core/net/api/perpetualRequests'
import { numRoundToStr } from '@/core/numbers/format'
import { PERPETURL } from '@/core/trading/PERPETURL'

import type { DealSources } from './DealContract'
import { DealModes } from './DealModes'

const { EDIT_MODE_TYPES, EDIT_TYPES, MARGIN_TYPES, ORDER_TYPES, SIDE_TYPES, UNIT_TYPES } = PERPETURL

const note = (event: string) => logEvent(event).catch(() => {})

/** One perpetual contract as a user deals in it: its figures, the order form, and the order itself. */
export class Deal extends DealModes {
  constructor(
    config: object,
    quotes: DealSources['quotes'],
    getPositionOrderTotalValueByCode: DealSources['getPositionOrderTotalValueByCode'],
    getPositionByCode: DealSources['getPositionByCode'],
    getCrossProfitLoss: DealSources['getCrossProfitLoss'],
  ) {
    super({ quotes, getPositionOrderTotalValueByCode, getPositionByCode, getCrossProfitLoss })
    this.updateConfig(config)
    this.updateEditMode(EDIT_MODE_TYPES.OPEN)
    this.setSide(SIDE_TYPES.LONG)
    this.setOrderType(ORDER_TYPES.MARKET)
    this.setEditType(EDIT_TYPES.AMOUNT)
    this.setMarginType(MARGIN_TYPES.ISOLATE)
    this.setUnitType(UNIT_TYPES.AMOUNT)
    this.setLeverage(1)
    this.updateRiskLeverage(1)
    this.setDigit(this.precisionDefault)
  }

  override forgetUser() {
    super.forgetUser()
    this.setMarginType(MARGIN_TYPES.ISOLATE)
    this.setLeverage(1)
    this.updateRiskLeverage(1)
  }

  /** Sends the order as the form shows it at this moment. */
  async setOrder(placePlanOrders?: AttachedTrigger[]): Promise<void> {
    const { brand, code, side, orderType: type, limitPrice } = this
    const orderQty = numRoundToStr(this.calcOrderQty, '0', this.precisionDealDetailOpenOrderQty)
    const price = type === ORDER_TYPES.LIMIT ? limitPrice : undefined
    const symbol = code.toLowerCase()
    try {
      await api.perpetual.usd.pushOrder({ brand, symbol, orderQty, price, side, type, placePlanOrders })
    } catch (error) {
      note('perpetualTradeFail')
      throw error
    }
    note('perpetualTradeOk')
    this.resetOpen()
  }
}
