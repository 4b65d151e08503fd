/*
 * Works out which step sizes each form field may use and keeps the chosen ones. The edit mode,
 * with the ranges and precisions of the base classes, gives a finest and a coarsest digit per
 * field, and from these comes the list on offer. The edit type then picks the one field that
 * changeDigit and switchDigit act on, and both write through setDigit. Stored digits don't follow
 * a changed range by themselves: changeDigit without an argument brings the edited field's digit
 * back into the list.
 */
import { action, computed, makeObservable, observableRef } from 'mobx'
import '@/core/numbers/builtinExtensions'
import { readNumber } from '@/core/numbers/decimalText'
import { getMaxPrecisionRange, getPricePrecisionRange, parseTopDigit, toDigit } from '@/core/numbers/steps'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { merged, type Raw } from '../raw'
import type { DealSources } from './DealContract'
import { DealRanges, type Range } from './DealRanges'

const { EDIT_MODE_TYPES, EDIT_TYPES } = PERPETURL

/**
 * The keys double as the list of fields, so a field added here also needs its entries in
 * precisionDigit and precisionRange.
 */
const noDigits = {
  price: 0,
  amount: 0,
  total: 0,
  leverage: 0,
  appendMargin: 0,
  triggerPriceTP: 0,
  triggerPriceSL: 0,
}
type Digits = typeof noDigits
type Field = keyof Digits
const fields = Object.keys(noDigits) as Field[]

/**
 * The record has an entry for fields outside the current edit mode too, so readers needn't check
 * for a missing key.
 */
const forAll = <Value>(make: (field: Field) => Value) =>
  Object.fromEntries(fields.map((field) => [field, make(field)])) as Record<Field, Value>

/**
 * An edit type without an entry leaves no edited field, and changeDigit and switchDigit then do
 * nothing.
 */
export const editedField: Record<number, Field> = {
  [EDIT_TYPES.PRICE]: 'price',
  [EDIT_TYPES.AMOUNT]: 'amount',
  [EDIT_TYPES.TOTAL]: 'total',
  [EDIT_TYPES.LEVERAGE]: 'leverage',
  [EDIT_TYPES.MARGIN]: 'appendMargin',
  [EDIT_TYPES.TAKE_PROFIT]: 'triggerPriceTP',
  [EDIT_TYPES.STOP_LOSS]: 'triggerPriceSL',
}

/**
 * A mode without an entry makes no field editable, which turns precisions and ranges into 0.
 */
const editable: Record<number, Field[]> = {
  [EDIT_MODE_TYPES.OPEN]: ['price', 'amount', 'total', 'leverage'],
  [EDIT_MODE_TYPES.POSITION]: ['leverage', 'appendMargin', 'triggerPriceTP', 'triggerPriceSL'],
  [EDIT_MODE_TYPES.CLOSE]: ['price', 'amount', 'total'],
}

/** The steps by which slider and stepper move each field. Digit 2 is the step 0.01, digit -2 the step 100. */
export class DealDigits extends DealRanges {
  /**
   * Replace the object, don't change it in place: only the reference is observed, and noDigits is
   * shared by all instances.
   */
  digit: Digits = noDigits

  constructor(sources: DealSources) {
    super(sources)
    // The digit list reads precisionRange once per field; as a computed value it isn't rebuilt for
    // each of those reads while something observes it. changeDigit and switchDigit need no action
    // mark, since they write through setDigit.
    makeObservable(this, { digit: observableRef, precisionRange: computed, setDigit: action })
  }

  /** The decimals of each field in the current edit mode. */
  get precisionDigit(): Digits {
    const isClose = this.editMode === EDIT_MODE_TYPES.CLOSE
    const decimals: Digits = {
      price: isClose ? this.precisionDealDetailCloseLimitPrice : this.precisionDealDetailOpenLimitPrice,
      amount: this.precisionDealDetailOpenAmount,
      total: this.precisionDealDetailOpenTotal,
      leverage: this.precisionDealDetailOpenLeverage,
      appendMargin: this.precisionDealDetailPositionAppendMargin,
      triggerPriceTP: this.precisionDealDetailPositionTriggerPriceTP,
      triggerPriceSL: this.precisionDealDetailPositionTriggerPriceSL,
    }
    // In position mode, for example, price, amount and total give 0 whatever their own precision
    // is.
    return forAll((field) => (this.isEditable(field) ? decimals[field] : 0))
  }

  /** The digits of the finest and the coarsest step that suit each field's range. */
  get precisionRange(): Record<Field, Range> {
    const byMaximum = ({ max }: Range, digits: number) => getMaxPrecisionRange(max, digits)
    const byWidth = ({ min, max }: Range, digits: number) => getPricePrecisionRange(min, max, digits)
    // Functions, so that a field outside the current mode never has its range read, nor becomes a
    // dependency of the computed value. Prices hand over both bounds, the other fields only their
    // maximum.
    const steps: Record<Field, () => [string, string]> = {
      price: () => byWidth(this.rangePrice, this.precisionDealDetailOpenLimitPrice),
      amount: () => byMaximum(this.rangeAmount, this.precisionDealDetailOpenAmount),
      total: () => byMaximum(this.rangeTotal, this.precisionDealDetailOpenTotal),
      leverage: () => byMaximum(this.rangeLeverage, this.precisionDealDetailOpenLeverage),
      appendMargin: () => byMaximum(this.rangeAppendMargin, this.precisionDealDetailPositionAppendMargin),
      triggerPriceTP: () => byWidth(this.rangeTriggerPriceTP, this.precisionDealDetailPositionTriggerPriceTP),
      triggerPriceSL: () => byWidth(this.rangeTriggerPriceSL, this.precisionDealDetailPositionTriggerPriceSL),
    }
    return forAll((field) => {
      if (!this.isEditable(field)) return { min: 0, max: 0 }
      const [coarse, fine] = steps[field]()
      // A finer step has the higher digit, so min is the larger number: steps of 100 and 0.01 give
      // { min: 2, max: -2 }.
      return { min: parseTopDigit(fine), max: parseTopDigit(coarse) }
    })
  }

  /**
   * The finest step of each field, as a digit. Reading it stores nothing; digit changes only
   * through setDigit.
   */
  get precisionDefault(): Digits {
    return forAll((field) => this.precisionRange[field].min)
  }

  /** The digits offered, the finest step first. */
  get precisionDigitList(): Record<Field, number[]> {
    return forAll((field) => {
      const { min, max } = this.precisionRange[field]
      return [min, max].generateDigitList()
    })
  }

  get digitScalePrice() {
    return toDigit(this.digit.price)
  }

  get digitScaleAmount() {
    return toDigit(this.digit.amount)
  }

  get digitScaleTotal() {
    return toDigit(this.digit.total)
  }

  get digitScaleLeverage() {
    return toDigit(this.digit.leverage)
  }

  get digitScaleAppendMargin() {
    return toDigit(this.digit.appendMargin)
  }

  get digitScaleTriggerPriceTP() {
    return toDigit(this.digit.triggerPriceTP)
  }

  get digitScaleTriggerPriceSL() {
    return toDigit(this.digit.triggerPriceSL)
  }

  /** Sets all digits, from digits or from the steps themselves. A field that isn't given gets 0. */
  setDigit(digits: Partial<Record<Field, Raw>>, asDigits: boolean = true) {
    const read = (value: Raw) => {
      const number = readNumber(value)
      if (!Number.isFinite(number)) return 0
      // As digits, 2.7 is cut to 2; as steps, 0.01 becomes 2.
      return asDigits === true ? Math.trunc(number) : parseTopDigit(number)
    }
    this.digit = merged(
      this.digit,
      forAll((field) => read(digits[field])),
    )
  }

  /** Sets the edited field's digit. Without one, a digit that is no longer offered becomes the coarsest step. */
  changeDigit(digit?: number) {
    const { field, offered, at } = this.edited
    // A stored digit that is still offered is found at its own place and so stays. A digit passed
    // in is taken without a look at the list.
    const next = digit ?? offered[at]
    if (field && next !== undefined) this.setDigit({ ...this.digit, [field]: next })
  }

  /** Moves the edited field to the next coarser step, or to the next finer one, and round the ends. */
  switchDigit(up = true) {
    const { field, offered, at } = this.edited
    // With three digits offered, up from index 2 gives 3 % 3 = 0, the finest; down from index 0
    // gives -1, which at() reads as the last, the coarsest.
    if (field) this.setDigit({ ...this.digit, [field]: offered.at((at + (up ? 1 : -1)) % offered.length) })
  }

  /**
   * A stored digit missing from the list counts as the coarsest, so switching up from it lands on
   * the finest.
   */
  private get edited() {
    const field = editedField[this.editType]
    const offered = field ? this.precisionDigitList[field] : []
    const at = field ? offered.indexOf(this.digit[field]) : -1
    return { field, offered, at: at < 0 ? offered.length - 1 : at }
  }

  private isEditable(field: Field) {
    return !!editable[this.editMode]?.includes(field)
  }
}
