import { type Decimal, math } from '@/core/numbers/math'

type Funds = Record<'equity' | 'accb' | 'positionMargin' | 'frozen' | 'unrealisedPNL', number>
type PositionTotals = { margin: number; profitLoss: number }
/** Either is left out while it is unknown. */
type Assets = {
  fund?: { accounts: { USDT: Funds } }
  position?: { isolate: PositionTotals; cross: PositionTotals }
}

/** An unknown figure is NaN, and so is what is calculated from it. Screens then write "--". */
const exact = (figure = Number.NaN) => new math(figure)

const withTotal = ({ margin, profitLoss }: Partial<PositionTotals> = {}) => ({
  margin: exact(margin),
  profitLoss: exact(profitLoss),
  total: exact(margin).plus(exact(profitLoss)),
})

/**
 * The parts of the futures account. An unrealised loss reduces the available `balance`; an unrealised profit
 * doesn't add to it.
 */
export function accountParts({ fund, position }: Assets) {
  const { equity, accb, positionMargin, frozen, unrealisedPNL }: Partial<Funds> = fund?.accounts.USDT ?? {}
  const free = exact(accb)
    .minus(exact(positionMargin))
    .minus(exact(frozen))
    .plus(math.min(0, exact(unrealisedPNL)))
  const cross = withTotal(position?.cross)
  return {
    equity: exact(equity),
    /** The equity without isolated positions. Less their live profit, it would jump: the equity comes less often. */
    crossEquity: exact(accb).plus(cross.profitLoss),
    balance: math.max(0, free),
    isolate: withTotal(position?.isolate),
    cross,
  }
}

export type AccountParts = ReturnType<typeof accountParts>

export const percentOf = (part: Decimal, whole: Decimal) =>
  whole.isZero() ? new math(0) : part.times(100).div(whole)
