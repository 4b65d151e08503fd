import { compareStructural, computedStruct, makeAutoObservable, reaction } from 'mobx'
import { isAwaited } from '@/account/session/isAwaited'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { Deal } from '@/models/perpetual/deal/Deal'
import {
  deriveTpsl,
  editTpsl,
  type Leg,
  legFields,
  type TpslTerms,
  type TpslValue,
} from '../../sheet/edit/tpslValue'
import { PRICE, UNIT } from '../../sheet/edit/triggerPrice'
import { SheetPerpetual, type TpslLeg } from '../../sheet/stores/SheetPerpetual'
import { isLimitWhole } from '../fields/isLimitWhole'
import { isTriggerExceeded } from '../fields/triggerRanges'
import { getPerp } from '../getPerp'
import { isLong } from '../isLong'

type PnlForm = 'rate' | 'total'

export const legs = ['tpPrice', 'slPrice'] as const
const storedAs = { tpPrice: 'tp', slPrice: 'sl' } as const
const noPnl = { rate: '', total: '', typedFirst: undefined }

/** Keeps the take-profit and stop-loss in `SheetPerpetual` in step with the order being entered. */
export class AttachedLegs {
  pnlInFocus?: Leg = undefined
  /** Since the figure in focus was typed. */
  private hasOrderChanged = false

  constructor(readonly deal: Deal) {
    makeAutoObservable(this, { deal: false, exceeded: computedStruct }, { autoBind: true })
  }

  get terms(): TpslTerms {
    const { deal } = this
    return {
      entryPrice: deal.orderType === PERPETURL.ORDER_TYPES.LIMIT ? deal.limitPrice : deal.marketPriceNum,
      totalOrPositionAmount: deal.amount,
      margin: deal.calcMargin,
      isBuy: isLong(deal.side),
      isPerp: true,
      digits: { price: deal.precisionBaseEditTriggerPrice, rate: 2, total: deal.precisionBaseEditTotal },
    }
  }

  /** Whether it has an amount, a price and a leverage. Without them nothing follows from a profit or loss. */
  private get isOrderWhole() {
    const { deal } = this
    const isLimit = deal.orderType === PERPETURL.ORDER_TYPES.LIMIT
    const isPriced = isLimit ? isLimitWhole(deal) : deal.marketPriceNum > 0
    return deal.amount > 0 && isPriced && !isAwaited(getPerp().hasSettings)
  }

  /** With a limit beyond the market, an order fills at the market. A stop between the two would close it at once. */
  private get fillPrice() {
    const price = Number(this.terms.entryPrice)
    const last = this.deal.marketPriceNum || price
    return isLong(this.deal.side) ? Math.min(price, last) : Math.max(price, last)
  }

  get stored(): Record<Leg, TpslLeg> {
    const { tp, sl } = SheetPerpetual.tradeTpslData
    return { tpPrice: tp, slPrice: sl }
  }

  /** The texts of the six fields. */
  get value(): TpslValue {
    const { tp, sl } = SheetPerpetual.tradeTpslData
    return {
      tpPrice: tp.price,
      profitRate: tp.rate ?? '',
      profit: tp.total ?? '',
      slPrice: sl.price,
      lossRate: sl.rate ?? '',
      loss: sl.total ?? '',
    }
  }

  get exceeded(): Record<Leg, boolean> {
    const { deal, value } = this
    return {
      tpPrice: isTriggerExceeded(deal, 'tpPrice', value),
      slPrice: isTriggerExceeded(deal, 'slPrice', value),
    }
  }

  /** Which of its two forms each profit field shows. */
  get pnlForm(): Record<Leg, PnlForm> {
    const formOf = (leg: Leg) => (this.stored[leg].unitType === UNIT.RATE ? 'rate' : 'total')
    return { tpPrice: formOf('tpPrice'), slPrice: formOf('slPrice') }
  }

  /** Follows the order until the returned function is called. */
  follow() {
    const stops = [
      reaction(
        () => this.deal.draft,
        () => SheetPerpetual.setTradeTpslData(),
      ),
      reaction(
        () => this.deal.side,
        () => this.storeAll({ price: '', ...noPnl }),
      ),
      // While an amount is corrected it is 0 for a moment. The prices outlive that, and so does a loss without one yet.
      reaction(
        () => this.deal.amount,
        (amount) => {
          if (amount) this.deriveAgain()
          else for (const leg of legs) if (this.stored[leg].price) this.store(leg, noPnl)
        },
      ),
      // At another price or leverage, a trigger price is another profit or loss. If that was typed first, the trigger moves.
      reaction(
        () => this.isOrderWhole && [this.deal.leverage, this.terms.entryPrice, this.fillPrice].join(),
        this.deriveAgain,
      ),
      reaction(
        () => legs.some((leg) => this.exceeded[leg]),
        (isExceeded) => SheetPerpetual.setIsTradeTpslExceeded(isExceeded),
        { fireImmediately: true },
      ),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  }

  type(leg: Leg, form: 'price' | PnlForm, typed: string) {
    const { value } = this
    const next = editTpsl(value, leg, form, typed, this.terms)
    if (next === value) return
    this.hasOrderChanged = false
    const isEarly = form !== 'price' && !this.isOrderWhole
    if (isEarly)
      this.store(leg, { price: '', ...noPnl, [form]: next[legFields[leg][form]], typedFirst: form })
    else this.take(leg, next, { typedFirst: undefined })
  }

  /** Recalculates the legs for the current order. */
  deriveAgain() {
    if (!this.isOrderWhole) return
    for (const leg of legs) {
      const { value } = this
      const fields = legFields[leg]
      const { typedFirst } = this.stored[leg]
      const next = typedFirst
        ? deriveTpsl(value, leg, typedFirst, { ...this.terms, entryPrice: this.fillPrice })
        : deriveTpsl(value, leg, 'price', this.terms)
      const shown = this.pnlForm[leg]
      const isTyped = this.pnlInFocus === leg
      if (isTyped) this.hasOrderChanged = true
      this.take(leg, next, isTyped ? { [shown]: value[fields[shown]] } : {})
    }
  }

  /** While somebody changes a trigger price, the market must not. */
  fixPrice(leg: Leg) {
    if (this.stored[leg].price) this.store(leg, { typedFirst: undefined })
  }

  setPnlFocus(leg: Leg, hasFocus: boolean) {
    if (hasFocus || this.pnlInFocus === leg) this.pnlInFocus = hasFocus ? leg : undefined
    if (hasFocus || !this.hasOrderChanged) return
    this.hasOrderChanged = false
    this.deriveAgain()
  }

  toggleUnit(leg: Leg) {
    this.store(leg, { unitType: this.stored[leg].unitType === UNIT.RATE ? UNIT.USDT : UNIT.RATE })
  }

  togglePriceType(leg: Leg) {
    this.store(leg, { priceType: this.stored[leg].priceType === PRICE.LAST ? PRICE.MARK : PRICE.LAST })
  }

  private take(leg: Leg, value: TpslValue, change: Partial<TpslLeg>) {
    const { price, rate, total } = legFields[leg]
    this.store(leg, { price: value[price], rate: value[rate], total: value[total], ...change })
  }

  private storeAll(change: Partial<TpslLeg>) {
    for (const leg of legs) this.store(leg, change)
  }

  private store(leg: Leg, change: Partial<TpslLeg>) {
    const name = storedAs[leg]
    const before = this.stored[leg]
    if (compareStructural({ ...before, ...change }, before)) return
    SheetPerpetual.setTradeTpslData((data) => ({ ...data, [name]: { ...data[name], ...change } }))
  }
}
