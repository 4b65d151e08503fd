/*
 * Works out the steps by which a ticket's price, amount and total move, and keeps the current step
 * of each. For each field, the decimals and figures inherited from TicketFigures give a list
 * ordered from coarse to fine, which the switch methods cycle through, and a two-step range, which
 * the next methods toggle. Both ways end in the same setter per field. A new price or balance
 * changes the lists but not a stored step, so updatePresicion has to bring the active field's step
 * back in line.
 */
import { action, makeObservable, observable } from 'mobx'
import { numRoundToStr } from '@/core/numbers/format'
import type { Figure } from '@/core/numbers/math'
import { getMaxPrecisionRange, getPricePrecisionRange } from '@/core/numbers/steps'
import { balanceOf } from '../account'
import type { Item } from '../Item'
import { decimalSteps, getIntegerPrecisionList, getMaxPrecision, stepAfter, stepsFrom } from './stepLists'
import { AMOUNT_FIELD, PRICE_FIELD, TicketFigures, TOTAL_FIELD } from './TicketFigures'

/**
 * An empty list gives undefined, so the ?? in the getters below can fall back to whole-number
 * steps when a field has no decimals.
 */
const last = (list: string[]) => list[list.length - 1]
/** Where the step stands; one that the range doesn't have counts as its finest. */
const placeIn = (range: string[], step: Figure) => {
  // Steps may be numbers or text, so they are compared as text: 0.01 matches '0.01'.
  const at = range.indexOf(String(step))
  return at < 0 ? range.length - 1 : at
}

/** The steps by which the ticket's fields can be moved: a list of all, and a short range of a coarse and a fine one. */
export class TicketSteps extends TicketFigures {
  pricePrecision: Figure = 0.01
  amountPrecision: Figure = 0.1
  totalPrecision: Figure = 0.01
  /**
   * These initializers need the digits that super() has set by then. Two decimals give 0.1 and
   * 0.01, none gives an empty list.
   */
  readonly priceDigitPrecisionList = decimalSteps(this.priceDigit)
  readonly amountDigitPrecisionList = decimalSteps(this.volumeMinDigit)
  readonly totalDigitPrecisionList = decimalSteps(this.currencyDigit)

  constructor(link: Item) {
    super(link)
    // The price is still 0 here, so this picks the finest step: 0.01 with two decimals.
    this.setPricePrecision(this.priceMaxPrecision)
    this.setAmountPrecision(this.moneies.cryptoMaxPrecision)
    this.setTotalPrecision(this.moneies.currencyMaxPrecision)
    makeObservable(this, {
      pricePrecision: observable,
      amountPrecision: observable,
      totalPrecision: observable,
      setPricePrecision: action,
      setAmountPrecision: action,
      setTotalPrecision: action,
    })
  }

  /** The balances of both coins, and the steps that fit their size. */
  get moneies() {
    const [currency, crypto] = [balanceOf(this.currency), balanceOf(this.crypto)]
    return {
      currency,
      crypto,
      currencyMaxPrecision: getMaxPrecision(currency, this.finestTotal),
      cryptoMaxPrecision: getMaxPrecision(crypto, this.finestAmount),
    }
  }

  get priceMaxPrecision() {
    const finest = last(this.priceDigitPrecisionList) ?? last(getIntegerPrecisionList(this.price))
    return getMaxPrecision(this.price, finest)
  }

  get pricePrecisionList() {
    // With two decimals, a price of 345.6 gives 100, 10, 1, 0.1, 0.01. With four, 0.0345 has no
    // whole steps and the cut drops 0.1, leaving 0.01, 0.001, 0.0001.
    const list = [...getIntegerPrecisionList(this.price), ...this.priceDigitPrecisionList]
    return stepsFrom(list, this.priceMaxPrecision)
  }

  get amountPrecisionList() {
    const list = [...this.wholeAmounts, ...this.amountDigitPrecisionList]
    // A sale spends the base coin, so its list starts at the step that fits that balance. A
    // purchase needs no cut, as its whole steps already come from the amount the money can buy.
    return this.isBuy ? list : stepsFrom(list, this.moneies.cryptoMaxPrecision)
  }

  get totalPrecisionList() {
    const list = [...getIntegerPrecisionList(this.calcMaxTotal), ...this.totalDigitPrecisionList]
    return this.isBuy ? stepsFrom(list, this.moneies.currencyMaxPrecision) : list
  }

  setPricePrecision(step?: Figure) {
    // An undefined step, as from an empty list, keeps the current one.
    this.pricePrecision = step ?? this.pricePrecision
  }

  setAmountPrecision(step?: Figure) {
    this.amountPrecision = step ?? this.amountPrecision
  }

  setTotalPrecision(step?: Figure) {
    this.totalPrecision = step ?? this.totalPrecision
  }

  switchPricePrecision() {
    // A step that the list lacks has index -1, so the next one is the first, the coarsest.
    this.setPricePrecision(stepAfter(this.pricePrecisionList, this.pricePrecision))
  }

  switchAmountPrecision() {
    this.setAmountPrecision(stepAfter(this.amountPrecisionList, this.amountPrecision))
  }

  switchTotalPrecision() {
    this.setTotalPrecision(stepAfter(this.totalPrecisionList, this.totalPrecision))
  }

  /** Makes the active field's step finer when it is coarser than the field's figures. */
  updatePresicion() {
    // A lower index means a coarser step, and a step missing from the list, at -1, counts as
    // coarser still. When the price falls from 120 to 95, the list starts at 10, so a step of 100
    // becomes 10, while 1 would stay. An undefined `most` changes nothing.
    const isTooCoarse = (list: string[], step: Figure, most?: string) =>
      list.indexOf(String(step)) < list.indexOf(String(most))
    if (this.activeType === PRICE_FIELD) {
      const most = this.priceMaxPrecision
      if (isTooCoarse(this.pricePrecisionList, this.pricePrecision, most)) this.setPricePrecision(most)
    } else if (this.activeType === AMOUNT_FIELD) {
      const most = getMaxPrecision(this.calcMaxAmount, this.finestAmount)
      if (isTooCoarse(this.amountPrecisionList, this.amountPrecision, most)) this.setAmountPrecision(most)
    } else if (this.activeType === TOTAL_FIELD) {
      const most = getMaxPrecision(this.calcMaxTotal, this.finestTotal)
      if (isTooCoarse(this.totalPrecisionList, this.totalPrecision, most)) this.setTotalPrecision(most)
    }
  }

  get precisionRangePrice() {
    return getPricePrecisionRange(this.range.priceMin, this.range.priceMax, this.priceDigit)
  }

  get precisionRangeAmount() {
    return this.rangeUpTo(this.range.amountMax, this.volumeMinDigit)
  }

  get precisionRangeTotal() {
    return this.rangeUpTo(this.range.totalMax, this.cryptoDigit)
  }

  get precisionPriceIndex() {
    return placeIn(this.precisionRangePrice, this.pricePrecision)
  }

  get precisionAmountIndex() {
    return placeIn(this.precisionRangeAmount, this.amountPrecision)
  }

  get precisionTotalIndex() {
    return placeIn(this.precisionRangeTotal, this.totalPrecision)
  }

  /**
   * Without an argument this fits the step to the range: one that the range has stays, another
   * becomes the last entry.
   */
  changePricePrecision(step: Figure = this.precisionRangePrice[this.precisionPriceIndex]) {
    this.setPricePrecision(step)
  }

  changeAmountPrecision(step: Figure = this.precisionRangeAmount[this.precisionAmountIndex]) {
    this.setAmountPrecision(step)
  }

  changeTotalPrecision(step: Figure = this.precisionRangeTotal[this.precisionTotalIndex]) {
    this.setTotalPrecision(step)
  }

  nextPricePresision() {
    // The modulo relies on a range of exactly two entries: index 0 leads to 1, and 1 to 0.
    this.changePricePrecision(this.precisionRangePrice[(this.precisionPriceIndex + 1) % 2])
  }

  nextAmountPresision() {
    this.changeAmountPrecision(this.precisionRangeAmount[(this.precisionAmountIndex + 1) % 2])
  }

  nextTotalPresision() {
    this.changeTotalPrecision(this.precisionRangeTotal[(this.precisionTotalIndex + 1) % 2])
  }

  private get wholeAmounts() {
    // A whole minimum drops steps with fewer digits than it has: with a minimum of 10, a maximum
    // of 345 gives 100 and 10, not 1.
    const isWhole = !this.volumeMin.includes('.')
    return getIntegerPrecisionList(this.calcMaxAmount, isWhole ? this.volumeMin : '')
  }

  private get finestAmount() {
    return last(this.amountDigitPrecisionList) ?? last(this.wholeAmounts)
  }

  private get finestTotal() {
    return last(this.totalDigitPrecisionList) ?? last(getIntegerPrecisionList(this.calcMaxTotal))
  }

  private rangeUpTo(maximum: number, threshold: number): [string, string] {
    const most = numRoundToStr(maximum, '0', this.balanceDigit)
    // A maximum of zero still yields two entries, which the toggling above counts on.
    return Number(most) ? getMaxPrecisionRange(most, threshold) : ['0', '0']
  }
}
