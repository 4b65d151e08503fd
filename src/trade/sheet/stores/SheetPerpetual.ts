import { action, makeObservable, observable, observableRef, reaction } from 'mobx'
import { Core } from '@/core/Core'
import { onSignOut } from '@/core/onSignOut'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { PRICE, type PriceType, UNIT, type Unit } from '../edit/triggerPrice'
import { Panel } from '../panels/Panel'
import { PerpetualPanel } from '../panels/PerpetualPanel'
import { EditSheets } from './EditSheets'

const { STRATEGY_TYPES, PRICE_TYPES, SOURCE_TYPES, CONDITION_ORDER_TYPES, ORDER_TYPES } = PERPETURL

export type TpslLeg = {
  priceType: PriceType
  unitType: Unit
  /** The trigger price; empty while the leg is not set. */
  price: string
  /**
   * A profit or loss, in percent of the margin or in USDT, that was typed before the order was whole, or is half a figure. The
   * trigger price follows from it, and none is stored.
   */
  pnl?: { form: 'rate' | 'total'; text: string }
}
type TpslLegs = { tp: TpslLeg; sl: TpslLeg }

const noLeg: TpslLeg = { priceType: PRICE.LAST, unitType: UNIT.RATE, price: '' }
const noLegs: TpslLegs = { tp: noLeg, sl: noLeg }

/** "31000." and ".5" are valid in a field, but not in a request. */
const asDecimal = (text: string) => text.replace(/\.$/, '').replace(/^\./, '0.')

/** The perpetual order form's leverage sheet, and the take-profit and stop-loss that go out with the new order. */
class PerpetualFormSheets extends EditSheets {
  isKeyBoardVisible = false
  tradeTpslVisible = false
  /** A leg is out of its range; no order is sent meanwhile. */
  isTradeTpslExceeded = false
  tradeTpslData = noLegs

  constructor() {
    super(Panel)
    makeObservable(this, {
      isKeyBoardVisible: observable,
      tradeTpslVisible: observable,
      isTradeTpslExceeded: observable,
      tradeTpslData: observableRef,
      setIsKeyBoardVisible: action,
      setTradeTpslVisible: action,
      setIsTradeTpslExceeded: action,
      setTradeTpslData: action,
    })
    // They belong to one order of one contract: they go when the form closes, or begins another order.
    reaction(
      () => {
        const { formProduct } = PerpetualPanel
        return formProduct && [formProduct, Core.Launcher.perpetual.deal[formProduct]?.draft].join()
      },
      () => this.setTradeTpslData(),
    )
    onSignOut(() => {
      this.setTradeTpslData()
      this.setTradeTpslVisible(false)
      this.setIsTradeTpslExceeded()
    })
  }

  setIsKeyBoardVisible(isVisible: boolean) {
    this.isKeyBoardVisible = isVisible
  }

  setTradeTpslVisible(isVisible: boolean) {
    this.tradeTpslVisible = isVisible
  }

  setIsTradeTpslExceeded(isExceeded = false) {
    this.isTradeTpslExceeded = isExceeded
  }

  /** Without a change both legs are cleared. */
  setTradeTpslData(change?: (legs: TpslLegs) => TpslLegs) {
    this.tradeTpslData = change ? change(this.tradeTpslData) : noLegs
  }

  /** The legs that are set, as orders. `side` closes the new position; `symbol` is in lower case. */
  getPlacePlanOrders({ side, symbol }: { side: number; symbol: string }) {
    const { tp, sl } = this.tradeTpslData
    const legs = [
      { ...tp, strategyType: STRATEGY_TYPES.TAKE_PROFIT },
      { ...sl, strategyType: STRATEGY_TYPES.STOP_LOSS },
    ]
    return legs
      .map((leg) => ({ ...leg, price: asDecimal(leg.price) }))
      .filter(({ price }) => price)
      .map(({ strategyType, price, priceType }) => ({
        side,
        symbol,
        strategyType,
        triggerPrice: price,
        price,
        priceType: priceType === PRICE.MARK ? PRICE_TYPES.FLAG : PRICE_TYPES.MARKET,
        source: SOURCE_TYPES.APP,
        opType: CONDITION_ORDER_TYPES.FULL,
        type: ORDER_TYPES.MARKET_CLOSE,
      }))
  }
}

export const SheetPerpetual = new PerpetualFormSheets()
