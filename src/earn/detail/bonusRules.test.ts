/*
 * Checks the ticks, rates and description that `bonusRules` gives for a rate of 0.07, tripled up
 * to 1000 USDT.
 */
import i18next from 'i18next'
import { initI18n } from '@/core/language/initI18n'
import { bonusRules } from './bonusRules'

beforeAll(() => initI18n('en-US'))

const product = {
  id: 1,
  currency: 'USDT',
  type: 0,
  apr: 0.07,
  bonusSwitch: true,
  bonusMultiple: 3,
  bonusMaxPositionAmount: 1000,
}
const rulesFor = (historyPurchasedAmount?: number, amount?: string) =>
  bonusRules({ ...product, historyPurchasedAmount }, amount, i18next.t)

// With 400 subscribed, 600 is left of the bonus: an amount of 600 just fits, and 600.01 spills
// into the second rate. An unknown subscribed amount leaves no bonus at all.
it.each([
  [400, undefined, [false, false]],
  [400, '600', [true, false]],
  [400, '600.01', [true, true]],
  [1200, '10', [false, true]],
  [undefined, '10', [false, true]],
])('with %s of 1000 subscribed, an amount of %s ticks %j', (subscribed, amount, ticks) => {
  expect(rulesFor(subscribed, amount).rules.map(({ isCheck }) => isCheck)).toEqual(ticks)
})

it('writes the rates and what is left of the bonus without noise', () => {
  // In plain numbers, 0.07 * 100 is 7.000000000000001 and 1000 - 999.9 is 0.10000000000002274.
  const { rules, rulesDescription } = rulesFor(999.9)
  expect(rules.map(({ apr }) => apr)).toEqual(['21%', '7%'])
  expect(rulesDescription).toContain('up to 0.1 USDT')
})
