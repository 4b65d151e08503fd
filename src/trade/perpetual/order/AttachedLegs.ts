import { compareStructural, computedStruct, makeAutoObservable, reaction } from 'mobx'
import { isAwaited } from '@/account/session/isAwaited'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { fillPrice } from '@/models/perpetual/deal/figures'
import {
  deriveTpsl,
  editTpsl,
  type Leg,
  legFields,
  legs,
  type PnlForm,
  pnlForm,
  type TpslTerms,
  type TpslValue,
} from '../../sheet/edit/tpslValue'
import { PRICE, UNIT } from '../../sheet/edit/triggerPrice'
import { SheetPerpetual, type TpslLeg } from '../../sheet/stores/SheetPerpetual'
import { isLimitWhole } from '../fields/isLimitWhole'
import { isTriggerExceeded } from '../fields/triggerRanges'
import { getPerp } from '../getPerp'
import { isLong } from '../isLong'

/** "-", "0" and "-0." are halves of a figure: whoever types "-0.25" comes by them. */
const isFigure = (text: string) => /[1-9]/.test(text)
const storedAs = { tpPrice: 'tp', slPrice: 'sl' } as const
const noTexts: TpslValue = { tpPrice: '', profitRate: '', profit: '', slPrice: '', lossRate: '', loss: '' }

/**
 * The take-profit and stop-loss of the order being entered. A trigger price stays, and its profit or loss is calculated
 * from it and the order. Only one that was typed before the order was whole stays itself, and the trigger price follows from
 * it until it is fixed.
 */
export class AttachedLegs {
  /** The profit or loss that has the focus. Its text changes only by typing. */
  inFocus?: { leg: Leg; text: string } = undefined

  constructor(readonly deal: Deal) {
    makeAutoObservable(
      this,
      { deal: false, value: computedStruct, exceeded: computedStruct },
      { autoBind: true },
    )
  }

  get terms(): TpslTerms {
    const { deal } = this
    const entryPrice = fillPrice(deal)
    return {
      entryPrice,
      totalOrPositionAmount: deal.amount,
      margin: (entryPrice * deal.amount) / deal.leverage,
      isBuy: isLong(deal.side),
      isPerp: true,
      digits: { price: deal.precisionBaseEditTriggerPrice, rate: 2, total: deal.precisionBaseEditTotal },
    }
  }

  /** Whether it has an amount, a price and a leverage. Without them, price and profit don't follow from each other. */
  private get isOrderWhole() {
    const { deal } = this
    const isLimit = deal.orderType === PERPETURL.ORDER_TYPES.LIMIT
    const isPriced = isLimit ? isLimitWhole(deal) : deal.marketPriceNum > 0
    return deal.amount > 0 && isPriced && !isAwaited(getPerp().hasSettings)
  }

  get stored(): Record<Leg, TpslLeg> {
    const { tp, sl } = SheetPerpetual.tradeTpslData
    return { tpPrice: tp, slPrice: sl }
  }

  /** The texts of the six fields. */
  get value(): TpslValue {
    return legs.reduce((value, leg) => this.withLeg(value, leg), noTexts)
  }

  get exceeded(): Record<Leg, boolean> {
    const { deal, value } = this
    return {
      tpPrice: isTriggerExceeded(deal, 'tpPrice', value),
      slPrice: isTriggerExceeded(deal, 'slPrice', value),
    }
  }

  /** Whether a profit or loss was typed from which no trigger price follows yet. */
  get lacksPrice() {
    return legs.some((leg) => this.stored[leg].pnl && !this.value[leg])
  }

  /** Follows the order until the returned function is called. */
  follow() {
    const stops = [
      reaction(
        () => this.deal.side,
        () => {
          for (const leg of legs) this.store(leg, { price: '', pnl: undefined })
        },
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
    const field = legFields[leg][form]
    const shown = { ...this.value, [field]: form === 'price' ? this.value[leg] : this.pnlText(leg) }
    const next = editTpsl(shown, leg, form, typed, this.terms)
    if (next === shown) return
    const text = next[field]
    if (form !== 'price') this.inFocus = { leg, text }
    // No price follows from half a figure either, and no order goes out meanwhile.
    const isEarly = form !== 'price' && text !== '' && !(this.isOrderWhole && isFigure(text))
    this.store(leg, isEarly ? { price: '', pnl: { form, text } } : { price: next[leg], pnl: undefined })
  }

  /** The text of a profit field. One in focus keeps its own, unless the leg has been cleared. */
  pnlText(leg: Leg) {
    const { price, pnl, unitType } = this.stored[leg]
    const isHeld = this.inFocus?.leg === leg && (price || pnl)
    return isHeld ? this.inFocus!.text : this.value[legFields[leg][pnlForm[unitType]]]
  }

  focusPnl(leg: Leg) {
    this.inFocus = undefined
    this.inFocus = { leg, text: this.pnlText(leg) }
  }

  blurPnl(leg: Leg) {
    if (this.inFocus?.leg === leg) this.inFocus = undefined
  }

  /** The trigger price that the form shows stays from now on. */
  fixPrice(leg: Leg) {
    const price = this.value[leg]
    if (price) this.store(leg, { price, pnl: undefined })
  }

  fixPrices() {
    legs.forEach(this.fixPrice)
  }

  toggleUnit(leg: Leg) {
    const { unitType, pnl } = this.stored[leg]
    this.store(leg, {
      unitType: unitType === UNIT.RATE ? UNIT.USDT : UNIT.RATE,
      // Half a figure would hold every order back unseen.
      pnl: pnl && isFigure(pnl.text) ? pnl : undefined,
    })
    // On a phone the field keeps the focus, and now holds the other figure.
    if (this.inFocus?.leg === leg) this.focusPnl(leg)
  }

  togglePriceType(leg: Leg) {
    this.store(leg, { priceType: this.stored[leg].priceType === PRICE.LAST ? PRICE.MARK : PRICE.LAST })
  }

  private withLeg(value: TpslValue, leg: Leg): TpslValue {
    const { price, pnl } = this.stored[leg]
    const { form, text } = pnl ?? { form: 'price', text: price }
    const typed = { ...value, [legFields[leg][form]]: text }
    return this.isOrderWhole && isFigure(text) ? deriveTpsl(typed, leg, form, this.terms) : typed
  }

  private store(leg: Leg, change: Partial<TpslLeg>) {
    const name = storedAs[leg]
    const before = this.stored[leg]
    if (compareStructural({ ...before, ...change }, before)) return
    SheetPerpetual.setTradeTpslData((data) => ({ ...data, [name]: { ...data[name], ...change } }))
  }
}
