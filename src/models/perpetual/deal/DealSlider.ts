/*
 * Describes one slider that serves whichever field is being edited. The edit type picks a range, a
 * current value and a setter together, and sliderOptions then cuts the figures to the field's
 * digits and decides whether the slider can move. Moving it calls the setter of the figure
 * directly, not setInput.
 */
import { computed, makeObservable } from 'mobx'
import { toDigit } from '@/core/numbers/steps'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { parseFixedNum } from '../raw'
import type { DealSources } from './DealContract'
import { DealDigits, editedField } from './DealDigits'
import type { Range } from './DealRanges'

const { EDIT_MODE_TYPES, EDIT_TYPES } = PERPETURL

/**
 * Kept together so that a range is never paired with the value or setter of another field.
 */
type Slid = [range: Range, value: number, change: (value: number) => void]

/** What the order sheet's slider needs to know of the field being edited. */
export class DealSlider extends DealDigits {
  constructor(sources: DealSources) {
    super(sources)
    makeObservable(this, { sliderOptions: computed })
  }

  get sliderOptions() {
    const field = editedField[this.editType]
    const [range, value, changeValue] = this.slid
    // An edit type without a field gets 0 digits and, below, a step of 0.
    const digits = field ? this.precisionDigit[field] : 0
    const minimumValue = parseFixedNum(range.min, digits)
    // A user's amount range may begin above its end. From 0.01 to 0, at two digits, both ends
    // become 0.01 and the slider is disabled.
    const maximumValue = Math.max(minimumValue, parseFixedNum(range.max, digits))
    // Only opening needs money: a close stays possible with an empty balance, and a guest is not
    // held back by one.
    const isWithoutMoney = this.editMode === EDIT_MODE_TYPES.OPEN && this.isSignedIn && this.isBalanceZero
    return {
      minimumValue,
      maximumValue,
      value: parseFixedNum(value, digits),
      step: field ? Number(toDigit(this.digit[field])) : 0,
      changeValue,
      disabled: isWithoutMoney || maximumValue <= minimumValue,
    }
  }

  private get slid(): Slid {
    const { takeProfit, stopLoss } = this
    switch (this.editType) {
      case EDIT_TYPES.PRICE:
        return [this.rangePrice, this.limitPrice, (price) => this.setLimitPrice(price)]
      case EDIT_TYPES.AMOUNT:
        return [this.rangeAmount, this.amount, (amount) => this.setAmount(amount)]
      case EDIT_TYPES.TOTAL:
        return [this.rangeTotal, this.total, (total) => this.setTotal(total)]
      case EDIT_TYPES.LEVERAGE:
        return [this.rangeLeverage, this.leverage, (leverage) => this.setLeverage(leverage)]
      case EDIT_TYPES.MARGIN:
        return [this.rangeAppendMargin, this.appendMargin, (margin) => this.setAppendMargin(margin)]
      case EDIT_TYPES.TAKE_PROFIT:
        return [
          this.rangeTriggerPriceTP,
          takeProfit.triggerPrice,
          (price) => this.setTakeProfitTriggerPrice(price),
        ]
      case EDIT_TYPES.STOP_LOSS:
        return [
          this.rangeTriggerPriceSL,
          stopLoss.triggerPrice,
          (price) => this.setStopLossTriggerPrice(price),
        ]
      // With nothing being edited the range is empty, so the slider is disabled and its setter
      // does nothing.
      default:
        return [{ min: 0, max: 0 }, 0, () => {}]
    }
  }
}
