/*
 * Checks how account funds become the available balance, the rings and the bars. A helper starts
 * from an account of 1000 without positions, so each case states only what differs.
 */
import i18next from 'i18next'
import { initI18n } from '@/core/language/initI18n'
import { decimalOf } from '@/core/numbers/math'
import { accountParts } from './accountParts'
import { balanceRings } from './balanceRings'
import { barValue } from './barValue'

beforeAll(() => initI18n('en-US'))

const none = { margin: 0, profitLoss: 0 }
const partsOf = (account: object, isolate = none, cross = none) =>
  accountParts({
    fund: {
      accounts: {
        USDT: { equity: 1000, accb: 1000, positionMargin: 0, frozen: 0, unrealisedPNL: 0, ...account },
      },
    },
    position: { isolate, cross },
  })

// The first is 1000 - 200.1 - 0.2 - 50 = 749.7. The second ignores the profit of 50. The third
// would be -100 and is raised to 0.
it.each([
  [{ positionMargin: 200.1, frozen: 0.2, unrealisedPNL: -50 }, '749.7'],
  [{ positionMargin: 200, unrealisedPNL: 50 }, '800'],
  [{ positionMargin: 900, unrealisedPNL: -200 }, '0'],
])('an account with %j has %s available', (account, available) => {
  expect(partsOf(account).balance.toFixed()).toBe(available)
})

it('splits the rings, and leaves the outer one empty without a position', () => {
  const rings = (parts: ReturnType<typeof partsOf>) =>
    balanceRings(parts, 2, i18next.t).map(({ value, percentage }) => [value, percentage])
  // Isolated is 110 - 10 = 100 and cross equity 900 + 0 = 900, so the outer whole is 1000.
  const held = partsOf(
    { accb: 900, positionMargin: 200 },
    { margin: 110, profitLoss: -10 },
    { margin: 200, profitLoss: 0 },
  )
  expect(rings(held)).toEqual([
    ['700.00', '70.00'],
    [undefined, '30.00'],
    ['100.00', '10.00'],
    ['900.00', '90.00'],
  ])
  // The cross loss lowers the cross equity to 1000 - 100 = 900.
  const losing = partsOf(
    { positionMargin: 200, frozen: 50, unrealisedPNL: -100 },
    { margin: 100, profitLoss: 0 },
    { margin: 200, profitLoss: -100 },
  )
  expect(rings(losing).slice(2)).toEqual([
    ['100.00', '10.00'],
    ['900.00', '90.00'],
  ])
  // The whole is 0 here, so both shares are 0 although the cross amount isn't.
  expect(rings(partsOf({})).slice(2)).toEqual([
    ['0.00', '0.00'],
    ['1,000.00', '0.00'],
  ])
})

// 18 of 1000 is 1.8 and is cut to 1, while 4 is 0.4 and is raised to 1.
it.each([
  [4, 1000, 1],
  [-4, 1000, -1],
  [18, 1000, 1],
  [-26, 1000, -2],
  [0, 1000, 0],
  [5, 0, 0],
])('%p of an equity of %p is a bar of %p', (amount, equity, bar) => {
  expect(barValue(decimalOf(amount), decimalOf(equity))).toBe(bar)
})
