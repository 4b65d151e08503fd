import { figure } from '@/core/numbers/figure'
import type { ClosedPositionRecord } from '@/models/perpetual/lists/PositionHistory'
import { getPerp } from '../getPerp'
import { getProduct } from '../getProduct'

const fullyClosed = 2

/** For a partly closed position: the unrealised profit of the open position in the same coin, if possible on its side. */
export function unrealisedProfit({ symbol, side, status }: ClosedPositionRecord) {
  if (Number(status) === fullyClosed) return undefined
  const { position } = getPerp()
  const coinOf = (code: string) => position.getAliasPair(code)?.[0]
  const inCoin = position.rawData.filter((record) => coinOf(record.symbol) === coinOf(symbol))
  const open = inCoin.find((record) => Number(record.side) === Number(side)) ?? inCoin[0]
  if (!open) return undefined
  const { profitLoss, retrunOnEquity } = position.parseData(open)
  const digits = getProduct(symbol)?.precisionListPositionProfitLoss ?? 0
  return {
    value: profitLoss,
    amount: figure(profitLoss, { digits, signed: true }),
    rate: `(${figure(retrunOnEquity, { digits: 2, signed: true })}%)`,
  }
}
