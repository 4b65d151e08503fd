/*
 * Checks the margin figures against amounts worked out by hand. The table runs three figures over
 * small accounts, and the last test splits one mixed account into its parts.
 */
import * as figures from './marginFigures'

/**
 * These numbers must match the trade type constants that marginFigures compares with.
 */
const [isolated, simulated, cross] = [1, 2, 3]
/**
 * Price times volume is 500, so a margin of 50 gives a crossMarginRatio of 10.
 */
const position = (marginType: number, margin: number, income: number) => ({
  marginType,
  margin,
  income,
  originIncome: income,
  price: '100',
  volume: 5,
})
const account = (money: number, ...positions: figures.HeldPosition[]) => ({ money, positions, orders: [] })
/**
 * Adds 11 to the equity with its fee, but only its margin of 10 counts towards the cover: 50 + 100
 * - 50 - 0.3 * 60 = 82 can be transferred.
 */
const pending = { marginType: isolated, margin: 10, serviceCharge: 1 }

it.each<[string, figures.MarginAccount, Partial<Record<'ratio' | 'available' | 'transferable', number>>]>([
  ['a loss', account(100, position(cross, 50, -20)), { ratio: 260, available: 80, transferable: 100 }],
  ['a large margin', account(100, position(cross, 400, -90)), { available: 10, transferable: 100 }],
  ['a loss above the money', account(100, position(cross, 400, -300)), { available: 0, transferable: 80 }],
  ['a loss above everything', account(100, position(cross, 50, -500)), { transferable: 0 }],
  [
    'a pending order',
    { ...account(100, position(cross, 50, -50)), orders: [pending] },
    { ratio: 222, transferable: 82 },
  ],
  ['isolated positions', account(100.129, position(isolated, 50, -20)), { ratio: 0, available: 100.12 }],
  ['cents', account(0.7, position(cross, 1, 0.1)), { available: 0.8 }],
  ['no free money', account(0, position(cross, 2000, 0)), { ratio: 100, available: 0, transferable: 0 }],
  ['a debt', account(-5, position(cross, 50, 10)), { transferable: 0 }],
])('%s', (_, given, expected) => {
  const ratio = figures.marginRatio(given)
  // Two digits, cut and not rounded: 100.129 becomes 100.12. In binary fractions 0.7 + 0.1 would
  // fall just below 0.8 and be cut to 0.79.
  const [available, transferable] = [figures.available(given, 2), figures.transferable(given, 2)]
  expect({ ratio, available, transferable }).toMatchObject(expected)
})

it('splits the equity', () => {
  const given = {
    ...account(100, position(cross, 50, -20), position(isolated, 30, 5), position(simulated, 7, 1)),
    orders: [pending],
  }
  // The simulated position counts in the overall sums, 50 + 30 + 7 = 87, but in neither the cross
  // nor the isolated part.
  expect(figures.separateTotals(given)).toEqual({
    contractTotal: 184,
    positionIncome: -14,
    positionMargin: 87,
    pendingPosMarginAndFee: 11,
    crossMargin: 50,
    crossPL: -20,
    crossMarginRatio: 10,
    isolatedMargin: 30,
    isolatedPL: 5,
  })
  expect(figures.frozen(given)).toBe(98)
  expect(figures.separateTotals({ ...given, money: 0 })).toMatchObject({ contractTotal: 84 })
})
