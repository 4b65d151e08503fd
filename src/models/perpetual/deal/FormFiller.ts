import { cutPadded, cutText } from '@/core/numbers/cut'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { parseNum } from '../raw'
import type { Deal } from './Deal'

const { APPEND_MARGIN_TYPES, EDIT_MODE_TYPES, EDIT_TYPES, ORDER_TYPES, PRICE_TYPES, UNIT_TYPES } = PERPETURL

const marketPriceWait = 1000
const digitsWait = 1500
const noOrder = { orderId: 0, priceType: PRICE_TYPES.MARKET, triggerPrice: 0 }

/** Gives the form its first values for a new order, for an open position or for a close. */
export class FormFiller {
  private latePrice?: ReturnType<typeof setTimeout>
  private lateDigits?: ReturnType<typeof setTimeout>

  constructor(private readonly deal: Deal) {}

  newOrder() {
    const { deal } = this
    deal.beginDraft()
    deal.updateEditMode(EDIT_MODE_TYPES.OPEN)
    deal.setOrderType(ORDER_TYPES.MARKET)
    deal.setEditType(EDIT_TYPES.NONE)
    deal.setUnitType(UNIT_TYPES.AMOUNT)
    this.cancelLatePrice()
    this.latePrice = setTimeout(() => this.takeMarketPrice(), marketPriceWait)
    deal.setAmount(0)
    deal.setTotal(0)
    this.setDigitsLater()
    const price = cutText(deal.marketPriceNum, deal.precisionDealDetailCloseLimitPrice)
    deal.setInput({ price, amount: '0', total: '0' })
  }

  /** Resets price, amount and total of a new order. */
  resetOrder() {
    const { deal } = this
    deal.beginDraft()
    this.takeMarketPrice()
    deal.setAmount(0)
    deal.setTotal(0)
    deal.setInput({ amount: '0', total: '0' })
  }

  editPosition() {
    const { deal } = this
    const { side, marginType, avgCostPrice, leverage, liquidationPrice } = deal.position
    deal.updateEditMode(EDIT_MODE_TYPES.POSITION)
    deal.setSide(parseNum(side))
    deal.setMarginType(parseNum(marginType))
    deal.setEditType(EDIT_TYPES.NONE)
    deal.setAppendMarginType(APPEND_MARGIN_TYPES.ADD)
    deal.setAppendMargin(0)
    deal.setLimitPrice(avgCostPrice)
    deal.setLeverage(leverage)
    this.takeTriggers()
    deal.setEstimatedLiquidationPrice(liquidationPrice)
    this.setDigitsLater()
    const triggerText = (order: { triggerPrice: number } | undefined, digits: number) =>
      order ? cutPadded(order.triggerPrice, digits) : ''
    deal.setInput({
      leverage: cutPadded(deal.leverage, deal.precisionDealDetailPositionLeverage),
      appendMargin: '0',
      takeProfit: triggerText(
        deal.positionOrdersTakeProfitNum,
        deal.precisionDealDetailPositionTriggerPriceTP,
      ),
      stopLoss: triggerText(deal.positionOrdersStopLossNum, deal.precisionDealDetailPositionTriggerPriceSL),
    })
  }

  closePosition() {
    const { deal } = this
    deal.updateEditMode(EDIT_MODE_TYPES.CLOSE)
    deal.setSide(parseNum(deal.position.side))
    deal.setMarginType(parseNum(deal.position.marginType))
    deal.setUnitType(UNIT_TYPES.AMOUNT)
    deal.setOrderType(ORDER_TYPES.MARKET_CLOSE)
    deal.setEditType(EDIT_TYPES.NONE)
    deal.setLimitPrice(0)
    deal.setAmount(0)
    deal.setTotal(0)
    this.setDigitsLater()
    deal.setInput({ price: '0', amount: '0', total: '0' })
  }

  /** A new order's price is set to the last price again after one second. This cancels that. */
  cancelLatePrice() {
    clearTimeout(this.latePrice)
  }

  /** An order must go out at the price that the form shows, to the last digit. */
  private takeMarketPrice() {
    const { deal } = this
    const price = cutText(deal.marketPriceNum, deal.precisionDealDetailOpenLimitPrice)
    deal.setLimitPrice(price)
    deal.setInput({ price })
  }

  private takeTriggers() {
    const { deal } = this
    const takeProfit = deal.positionOrdersTakeProfitNum ?? noOrder
    deal.setTakeProfitOrderId(takeProfit.orderId)
    deal.setTakeProfitPriceType(takeProfit.priceType)
    deal.setTakeProfitTriggerPrice(takeProfit.triggerPrice)
    const stopLoss = deal.positionOrdersStopLossNum ?? noOrder
    deal.setStopLossOrderId(stopLoss.orderId)
    deal.setStopLossPriceType(stopLoss.priceType)
    deal.setStopLossTriggerPrice(stopLoss.triggerPrice)
  }

  /**
   * The digits depend on the ranges, which are correct only after the responses that follow a mode change.
   */
  private setDigitsLater() {
    clearTimeout(this.lateDigits)
    this.lateDigits = setTimeout(() => this.deal.setDigit(this.deal.precisionDefault), digitsWait)
  }
}
