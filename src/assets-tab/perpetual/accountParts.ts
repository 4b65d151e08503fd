import { type Decimal, decimalOf, math } from '@/core/numbers/math'

type PositionTotals = { margin: number; profitLoss: number }
type Assets = {
  fund: {
    accounts: { USDT: Record<'equity' | 'accb' | 'positionMargin' | 'frozen' | 'unrealisedPNL', number> }
  }
  position: { isolate: PositionTotals; cross: PositionTotals }
}

const withTotal = ({ margin, profitLoss }: PositionTotals) => ({
  margin: decimalOf(margin),
  profitLoss: decimalOf(profitLoss),
  total: decimalOf(margin).plus(decimalOf(profitLoss)),
})

/**
 * The parts of the futures account. An unrealised loss reduces the available `balance`; an unrealised profit
 * doesn't add to it.
 */
export function accountParts({ fund, position }: Assets) {
  const { equity, accb, positionMargin, frozen, unrealisedPNL } = fund.accounts.USDT
  const free = decimalOf(accb).minus(positionMargin).minus(frozen).plus(Math.min(0, unrealisedPNL))
  return {
    equity: decimalOf(equity),
    balance: math.max(0, free),
    isolate: withTotal(position.isolate),
    cross: withTotal(position.cross),
  }
}

export type AccountParts = ReturnType<typeof accountParts>

export const percentOf = (part: Decimal, whole: Decimal) =>
  whole.isZero() ? new math(0) : part.times(100).div(whole)
