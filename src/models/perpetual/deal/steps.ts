/*
 * Works out how far one move of the slider or stepper goes for each editable field, and between
 * which values the edited field may move. The edit mode decides which fields count, and the edit
 * type picks the one being edited. Steps are handled as digits, derived from a field's range and
 * precision, and turned back into a step such as 0.01 at the end. Nothing is stored here: ranges,
 * values and current digits are read from the deal, and changes go back through its setters.
 */
import '@/core/numbers/builtinExtensions'
import { readNumber } from '@/core/numbers/decimalText'
import { getMaxPrecisionRange, getPricePrecisionRange, parseTopDigit, toDigit } from '@/core/numbers/steps'
import { Store } from '@/core/Store'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { parseFixedNum, type Raw } from '../raw'
import type { Deal } from './Deal'
import { none, type Range } from './ranges'

// The steps by which slider and stepper move each field. Digit 2 is the step 0.01, digit -2 the step 100.

const { EDIT_MODE_TYPES, EDIT_TYPES } = PERPETURL

/**
 * The keys define Field and drive forEachField. After adding one, the compiler asks for entries in
 * the tables typed as a full record of fields, but not in fieldByEditType, fieldsByEditMode or
 * stepGetters.
 */
export const noDigits = {
  price: 0,
  amount: 0,
  total: 0,
  leverage: 0,
  appendMargin: 0,
  triggerPriceTP: 0,
  triggerPriceSL: 0,
}
export type Digits = typeof noDigits
export type Field = keyof Digits
const fields = Object.keys(noDigits) as Field[]

/**
 * The result has an entry for every field, which is what makes the cast hold and lets callers
 * index it without a check.
 */
export const forEachField = <Value>(make: (field: Field) => Value) =>
  Object.fromEntries(fields.map((field) => [field, make(field)])) as Record<Field, Value>

/**
 * An edit type that isn't listed gives undefined, which editedDigits and sliderOptions both
 * handle.
 */
const fieldByEditType: Record<number, Field> = {
  [EDIT_TYPES.PRICE]: 'price',
  [EDIT_TYPES.AMOUNT]: 'amount',
  [EDIT_TYPES.TOTAL]: 'total',
  [EDIT_TYPES.LEVERAGE]: 'leverage',
  [EDIT_TYPES.MARGIN]: 'appendMargin',
  [EDIT_TYPES.TAKE_PROFIT]: 'triggerPriceTP',
  [EDIT_TYPES.STOP_LOSS]: 'triggerPriceSL',
}

const fieldsByEditMode: Record<number, Field[]> = {
  [EDIT_MODE_TYPES.OPEN]: ['price', 'amount', 'total', 'leverage'],
  [EDIT_MODE_TYPES.POSITION]: ['leverage', 'appendMargin', 'triggerPriceTP', 'triggerPriceSL'],
  [EDIT_MODE_TYPES.CLOSE]: ['price', 'amount', 'total'],
}

/**
 * False for all fields when the edit mode itself isn't listed.
 */
const isEditable = (deal: Deal, field: Field) => !!fieldsByEditMode[deal.editMode]?.includes(field)

/** The decimals of each field in the current edit mode. */
export function decimals(deal: Deal): Digits {
  // Only the price needs this distinction: amounts and totals have the same precision rule for
  // opening and closing.
  const isClose = deal.editMode === EDIT_MODE_TYPES.CLOSE
  const all: Digits = {
    price: isClose ? deal.precisionDealDetailCloseLimitPrice : deal.precisionDealDetailOpenLimitPrice,
    amount: deal.precisionDealDetailOpenAmount,
    total: deal.precisionDealDetailOpenTotal,
    leverage: deal.precisionDealDetailOpenLeverage,
    appendMargin: deal.precisionDealDetailPositionAppendMargin,
    triggerPriceTP: deal.precisionDealDetailPositionTriggerPriceTP,
    triggerPriceSL: deal.precisionDealDetailPositionTriggerPriceSL,
  }
  return forEachField((field) => (isEditable(deal, field) ? all[field] : 0))
}

/** The digits of the finest and the coarsest step that suit each field's range. */
export function digitRanges(deal: Deal): Record<Field, Range> {
  const byMaximum = ({ max }: Range, digits: number) => getMaxPrecisionRange(max, digits)
  // Prices pass both ends, since their range may start far from 0: between 95 and 105 there is
  // room for 10, not for 105.
  const byWidth = ({ min, max }: Range, digits: number) => getPricePrecisionRange(min, max, digits)
  // Kept as functions so that a range is calculated only for a field that the mode can edit.
  const steps: Record<Field, () => [string, string]> = {
    price: () => byWidth(deal.rangePrice, deal.precisionDealDetailOpenLimitPrice),
    amount: () => byMaximum(deal.rangeAmount, deal.precisionDealDetailOpenAmount),
    total: () => byMaximum(deal.rangeTotal, deal.precisionDealDetailOpenTotal),
    leverage: () => byMaximum(deal.rangeLeverage, deal.precisionDealDetailOpenLeverage),
    appendMargin: () => byMaximum(deal.rangeAppendMargin, deal.precisionDealDetailPositionAppendMargin),
    triggerPriceTP: () => byWidth(deal.rangeTriggerPriceTP, deal.precisionDealDetailPositionTriggerPriceTP),
    triggerPriceSL: () => byWidth(deal.rangeTriggerPriceSL, deal.precisionDealDetailPositionTriggerPriceSL),
  }
  return forEachField((field) => {
    if (!isEditable(deal, field)) return { min: 0, max: 0 }
    // The helpers return the coarse step first. Since finer steps have higher digits, min can be
    // the larger number: steps of 100 and 0.01 give min 2 and max -2.
    const [coarse, fine] = steps[field]()
    return { min: parseTopDigit(fine), max: parseTopDigit(coarse) }
  })
}

/**
 * Arrays get generateDigitList from the bare import of builtinExtensions, so that import is needed
 * although nothing refers to it by name.
 */
export const digitList = ({ min, max }: Range) => [min, max].generateDigitList()

/** Digits from given digits, or from the steps themselves. A field that isn't given gets 0. */
export const readDigits = (given: Partial<Record<Field, Raw>>, areDigits: boolean): Digits =>
  forEachField((field) => {
    const number = readNumber(given[field])
    // Digit 0 is also a real digit, the step 1, so a missing or unreadable entry can't be told
    // apart from it.
    if (!Number.isFinite(number)) return 0
    // A step of 0.01 becomes digit 2; a given digit of 2.7 is cut to 2.
    return areDigits ? Math.trunc(number) : parseTopDigit(number)
  })

/**
 * The field being edited, its selectable digits, and the index of its current digit (the last if not listed).
 */
export function editedDigits(deal: Deal): { field?: Field; offered: number[]; index: number } {
  const field = fieldByEditType[deal.editType]
  const offered = field ? deal.precisionDigitList[field] : []
  const index = field ? offered.indexOf(deal.digit[field]) : -1
  // With three digits offered and the current one not among them, the index is 2. Without a field
  // the list is empty and the index is -1, which callers must expect.
  return { field, offered, index: index < 0 ? offered.length - 1 : index }
}

/**
 * Read by position in sliderOptions, so the order matters.
 */
type SliderField = [range: Range, value: number, change: (value: number) => void]

/**
 * Each entry reads the deal when called, so range and value are current. The setters are wrapped
 * in arrow functions to be called on the deal itself; a method passed bare would lose its this.
 */
const sliderFields: Record<Field, (deal: Deal) => SliderField> = {
  price: (deal) => [deal.rangePrice, deal.limitPrice, (price) => deal.setLimitPrice(price)],
  amount: (deal) => [deal.rangeAmount, deal.amount, (amount) => deal.setAmount(amount)],
  total: (deal) => [deal.rangeTotal, deal.total, (total) => deal.setTotal(total)],
  leverage: (deal) => [deal.rangeLeverage, deal.leverage, (leverage) => deal.setLeverage(leverage)],
  appendMargin: (deal) => [
    deal.rangeAppendMargin,
    deal.appendMargin,
    (margin) => deal.setAppendMargin(margin),
  ],
  triggerPriceTP: (deal) => [
    deal.rangeTriggerPriceTP,
    deal.takeProfit.triggerPrice,
    (price) => deal.setTakeProfitTriggerPrice(price),
  ],
  triggerPriceSL: (deal) => [
    deal.rangeTriggerPriceSL,
    deal.stopLoss.triggerPrice,
    (price) => deal.setStopLossTriggerPrice(price),
  ],
}

/** What the order sheet's slider needs to know about the field being edited. */
export function sliderOptions(deal: Deal) {
  const field = fieldByEditType[deal.editType]
  // With no edited field, the empty range makes the slider disabled and moving it does nothing.
  const [range, value, changeValue]: SliderField = field ? sliderFields[field](deal) : [none, 0, () => {}]
  const digits = field ? deal.precisionDigit[field] : 0
  const minimumValue = parseFixedNum(range.min, digits)
  // A user's smallest order can exceed what the account allows. With a minimum of 0.01 and a
  // maximum of 0, both ends become 0.01 and the slider is disabled.
  const maximumValue = Math.max(minimumValue, parseFixedNum(range.max, digits))
  // A guest may try the slider without funds. For a user, missing assets or a zero balance block
  // it, but just when opening: closing or editing a position doesn't depend on this check.
  const hasMoney = !Store.login || (deal.hasAssets && !deal.isBalanceZero)
  return {
    minimumValue,
    maximumValue,
    value: parseFixedNum(value, digits),
    step: field ? Number(toDigit(deal.digit[field])) : 0,
    changeValue,
    disabled: (deal.editMode === EDIT_MODE_TYPES.OPEN && !hasMoney) || maximumValue <= minimumValue,
  }
}

/** Each field's step as a text. */
export const stepGetters = {
  // These stay texts, as toDigit returns them: digit 2 reads 0.01. The slider needs a number and
  // converts the same text itself.
  digitScalePrice: (deal: Deal) => toDigit(deal.digit.price),
  digitScaleAmount: (deal: Deal) => toDigit(deal.digit.amount),
  digitScaleTotal: (deal: Deal) => toDigit(deal.digit.total),
  digitScaleLeverage: (deal: Deal) => toDigit(deal.digit.leverage),
  digitScaleAppendMargin: (deal: Deal) => toDigit(deal.digit.appendMargin),
  digitScaleTriggerPriceTP: (deal: Deal) => toDigit(deal.digit.triggerPriceTP),
  digitScaleTriggerPriceSL: (deal: Deal) => toDigit(deal.digit.triggerPriceSL),
}
