import { computedStruct, makeAutoObservable, observableRef, reaction } from 'mobx'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { editTpsl, type Leg, legFields, type TpslTerms, type TpslValue } from '../../sheet/edit/tpslValue'
import { PRICE, UNIT } from '../../sheet/edit/triggerPrice'
import { SheetPerpetual, type TpslLeg } from '../../sheet/stores/SheetPerpetual'
import { isTriggerExceeded } from '../fields/triggerRanges'
import { isLong } from '../isLong'

type PnlForm = 'rate' | 'total'

export const legs = ['tpPrice', 'slPrice'] as const
const storedAs = { tpPrice: 'tp', slPrice: 'sl' } as const
const noTexts: TpslValue = { tpPrice: '', profitRate: '', profit: '', slPrice: '', lossRate: '', loss: '' }

/** "31000." and ".5" are valid in a field, but not in a request. */
const asDecimal = (text: string) => text.replace(/\.$/, '').replace(/^\./, '0.')

/**
 * The take-profit and stop-loss of the order being entered. The values to send are written to
 * `SheetPerpetual`.
 */
export class AttachedLegs {
  value = noTexts
  pnlInFocus?: Leg = undefined
  /** A profit or loss that was typed before the amount: the trigger price follows from it as the amount is typed. */
  private typedFirst: Partial<Record<Leg, PnlForm>> = {}

  constructor(readonly deal: Deal) {
    makeAutoObservable<this, 'typedFirst'>(
      this,
      { deal: false, value: observableRef, typedFirst: false, exceeded: computedStruct },
      { autoBind: true },
    )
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

  get exceeded(): Record<Leg, boolean> {
    const { deal, value } = this
    return {
      tpPrice: isTriggerExceeded(deal, 'tpPrice', value),
      slPrice: isTriggerExceeded(deal, 'slPrice', value),
    }
  }

  /** Follows the order. The returned function stops that and clears the legs. */
  follow() {
    const stops = [
      reaction(() => this.deal.side, this.emptyFields),
      reaction(
        () => this.deal.amount,
        (amount) => (amount ? this.deriveAgain() : this.reset()),
      ),
      reaction(
        () => legs.some((leg) => this.exceeded[leg]),
        (isExceeded) => SheetPerpetual.setIsTradeTpslExceeded(isExceeded),
      ),
    ]
    return () => {
      this.reset()
      for (const stop of stops) stop()
      SheetPerpetual.setIsTradeTpslExceeded()
    }
  }

  get stored(): Record<Leg, TpslLeg> {
    const { tp, sl } = SheetPerpetual.tradeTpslData
    return { tpPrice: tp, slPrice: sl }
  }

  /** Which of its two forms each profit field shows. */
  get pnlForm(): Record<Leg, PnlForm> {
    const formOf = (leg: Leg) => (this.stored[leg].unitType === UNIT.RATE ? 'rate' : 'total')
    return { tpPrice: formOf('tpPrice'), slPrice: formOf('slPrice') }
  }

  type(leg: Leg, form: 'price' | PnlForm, typed: string) {
    const fields = legFields[leg]
    const next = editTpsl(this.value, leg, form, typed, this.terms)
    if (next === this.value) return
    const isEarly = form !== 'price' && !this.deal.amount
    const alone = {
      [fields.price]: '',
      [fields.rate]: '',
      [fields.total]: '',
      [fields[form]]: next[fields[form]],
    }
    this.typedFirst[leg] = isEarly ? form : undefined
    this.take(leg, isEarly ? { ...next, ...alone } : next)
  }

  /** Recalculates the legs for the current order. */
  deriveAgain() {
    if (!this.deal.amount) return
    for (const leg of legs) {
      const fields = legFields[leg]
      const form = this.typedFirst[leg] ?? 'price'
      const next = editTpsl(this.value, leg, form, this.value[fields[form]], this.terms)
      const shown = fields[this.pnlForm[leg]]
      this.take(leg, this.pnlInFocus === leg ? { ...next, [shown]: this.value[shown] } : next)
    }
  }

  setPnlFocus(leg: Leg, hasFocus: boolean) {
    if (hasFocus || this.pnlInFocus === leg) this.pnlInFocus = hasFocus ? leg : undefined
  }

  toggleUnit(leg: Leg) {
    this.store(leg, { unitType: this.stored[leg].unitType === UNIT.RATE ? UNIT.USDT : UNIT.RATE })
  }

  togglePriceType(leg: Leg) {
    this.store(leg, { priceType: this.stored[leg].priceType === PRICE.LAST ? PRICE.MARK : PRICE.LAST })
  }

  reset() {
    this.emptyFields()
    SheetPerpetual.setTradeTpslData()
  }

  private emptyFields() {
    this.typedFirst = {}
    for (const leg of legs) this.take(leg, noTexts)
  }

  private take(leg: Leg, value: TpslValue) {
    this.value = value
    this.store(leg, { price: asDecimal(value[leg]) })
  }

  private store(leg: Leg, change: Partial<TpslLeg>) {
    const name = storedAs[leg]
    SheetPerpetual.setTradeTpslData((data) => ({ ...data, [name]: { ...data[name], ...change } }))
  }
}
