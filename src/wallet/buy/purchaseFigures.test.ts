/*
 * Checks `purchaseFigures` in both entry modes against one set of terms: entries inside, below and
 * above the limits, an empty entry, and a missing price.
 */
import { BUY_INPUT_TYPE, purchaseFigures } from './purchaseFigures'

const { AMOUNT, QUANTITY } = BUY_INPUT_TYPE
/**
 * At 7.25 the fiat limits 10 and 100 become 1.37 and 13.79 USDT, cut from 1.379 and 13.793.
 */
const terms = { price: 7.25, quotaMin: 10, quotaMax: 100 }

it.each([
  ['50', AMOUNT, { counterpart: '6.89', canBuy: true }],
  ['5', AMOUNT, { isTooLow: true, min: '10.00', canBuy: false }],
  ['200', AMOUNT, { isTooHigh: true, max: '100.00', canBuy: false }],
  ['', AMOUNT, { canBuy: false }],
  ['13.79', QUANTITY, { converted: '99.97', counterpart: '100.00', canBuy: true }],
  ['1.37', QUANTITY, { converted: '9.93', counterpart: '10.00', canBuy: true }],
  ['13.8', QUANTITY, { isTooHigh: true, canBuy: false }],
])('works out "%s" in mode %i', (entry, mode, figures) => {
  expect(purchaseFigures(entry, mode, 'USDT', terms)).toMatchObject(figures)
})

// Without a price the limits are divided by 1, and the slider's end falls back to the minimum.
it('sells nothing without a price', () => {
  const figures = purchaseFigures('10', QUANTITY, 'BTC', { ...terms, price: 0 })
  expect(figures).toMatchObject({ min: '10.0000', sliderMax: '10.0000', converted: '0.00', canBuy: false })
})
