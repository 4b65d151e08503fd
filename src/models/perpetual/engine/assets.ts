import { accountFigures, type RawAssets } from '@/core/net/api/perpetualAnswers'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { parseNum, type Raw } from '../raw'

const { CROSS, ISOLATE } = PERPETURL.MARGIN_TYPES

type Figure = (typeof accountFigures)[number]
type OpenPosition = { marginType?: Raw; margin?: Raw; profitLoss: number }

/** The account in numbers. */
export function fundsOf({ equitySum, accounts }: RawAssets) {
  const USDT = Object.fromEntries(accountFigures.map((name) => [name, parseNum(accounts?.USDT?.[name])]))
  return { equitySum: parseNum(equitySum), accounts: { USDT: USDT as Record<Figure, number> } }
}

/**
 * The margin and the profit of all isolated positions, and of all cross positions. The profit is NaN while that of one
 * of them is.
 */
export function sumsByMarginType(all: readonly OpenPosition[]) {
  const sumOf = (type: number) => {
    const positions = all.filter(({ marginType }) => parseNum(marginType) === type)
    return {
      margin: positions.reduce((total, { margin }) => total + parseNum(margin), 0),
      profitLoss: positions.reduce((total, { profitLoss }) => total + profitLoss, 0),
    }
  }
  return { isolate: sumOf(ISOLATE), cross: sumOf(CROSS) }
}
