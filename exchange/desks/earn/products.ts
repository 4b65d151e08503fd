/**
 * Builds the list of earn products, flexible ones without a term and fixed ones with a period,
 * each with the order limits of its currency. earnProducts() makes new objects at each call, so a
 * caller's changes do not reach the next list.
 */
const [flexible, fixed] = [0, 1]

/** Minimum and maximum amount of one order. */
const limits = {
  USDT: [10, 100000],
  BTC: [0.001, 5],
  ETH: [0.01, 100],
  SOL: [0.1, 2000],
  XRP: [10, 200000],
} as const
const noBonus = { bonusSwitch: false, bonusMultiple: 1, bonusMaxPositionAmount: 0, bonusPeriod: 0 }

/**
 * The period alone decides the type: the default 0 gives a flexible product, 30 a fixed one.
 */
const product = (id: number, currency: keyof typeof limits, apr: number, period = 0, bonus = noBonus) => ({
  id,
  currency,
  type: period ? fixed : flexible,
  apr,
  period,
  ...bonus,
  orderMinEarnAmount: limits[currency][0],
  orderMaxEarnAmount: limits[currency][1],
})

export type EarnProduct = ReturnType<typeof product>

export const earnProducts = () => [
  product(1, 'USDT', 0.07, 0, {
    bonusSwitch: true,
    bonusMultiple: 2,
    bonusMaxPositionAmount: 3000,
    bonusPeriod: 7,
  }),
  product(2, 'BTC', 0.012),
  product(3, 'ETH', 0.02),
  product(4, 'USDT', 0.08, 30),
  product(5, 'ETH', 0.035, 60),
  product(6, 'SOL', 0.048),
  product(7, 'XRP', 0.029),
  product(8, 'USDT', 0.11, 90),
  product(9, 'BTC', 0.025, 90),
  product(10, 'SOL', 0.065, 30),
]
