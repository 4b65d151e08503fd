/*
 * Compares the integer shortcuts in exactProduct and exactDifference with the decimal library on
 * 20,000 pairs from a fixed seed, over many magnitudes and lengths.
 */
import { random as seededRandom } from '@exchange/random'
import { exactDifference, exactProduct } from './exact'
import { math } from './math'

it('agrees with decimal arithmetic, for figures of any size and length', () => {
  const random = seededRandom(7)
  const figure = () =>
    Number(
      ((random() - 0.3) * 10 ** Math.floor(random() * 20 - 8)).toPrecision(1 + Math.floor(random() * 16)),
    )
  const pairs = Array.from({ length: 20000 }, () => [figure(), figure()] as const)
  const wrong = pairs.filter(
    ([left, right]) =>
      exactProduct(left, right) !== new math(left).times(right).toNumber() ||
      exactDifference(left, right) !== new math(left).minus(right).toNumber(),
  )
  // Expecting an empty list makes a failure print the pairs that disagree.
  expect(wrong).toEqual([])
})
