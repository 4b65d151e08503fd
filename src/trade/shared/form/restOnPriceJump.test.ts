/*
 * Feeds a row of quotes through an observable and checks how far the shared jump count rises, read
 * as a difference because other cases add to it too.
 */
import { observable, runInAction } from 'mobx'
import { figureJumps } from '@/components/press/figureJumps'
import { restOnPriceJump } from './restOnPriceJump'

// With a `priceDigit` of 4, going from 0.0008 to 0.0009 is exactly one smallest step, and only
// more than one counts.
it.each([
  ['the usual', 'SOL SOL', 2, [250, 252], 0],
  ['a jump, and one back', 'SOL SOL SOL', 2, [250, 240, 250], 2],
  ['another product', 'SOL LINK', 2, [250, 12], 0],
  ['a cheap coin that trades at two prices in turn', 'DOG DOG DOG', 4, [0.0008, 0.0009, 0.0008], 0],
])('rests the buttons after a jump of the price only: %s', (_, codes, priceDigit, prices, rests) => {
  const quotes = prices.map((price, at) => ({ code: codes.split(' ')[at]!, price, priceDigit }))
  const quoted = observable.box(quotes[0]!)
  const before = figureJumps.count
  const end = restOnPriceJump(() => quoted.get())
  for (const quote of quotes) runInAction(() => quoted.set(quote))
  end()
  expect(figureJumps.count - before).toBe(rests)
})
