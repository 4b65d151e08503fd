import { figure } from '@/core/numbers/figure'
import type { ClosedPositionRecord } from '@/models/perpetual/lists/PositionHistory'
import { getPerp } from '../getPerp'
import { getProduct } from '../getProduct'
import { isLong } from '../isLong'

const fullyClosed = 2

/** For a partly closed position: the unrealised profit of what is still open, in the same coin and on the same side. */
export function unrealisedProfit({ symbol, side, status }: ClosedPositionRecord) {
  if (Number(status) === fullyClosed) return undefined
  const { position } = getPerp()
  const coinOf = (code: string) => position.getAliasPair(code)?.[0]
  const open = position.rawData.find(
    (record) => coinOf(record.symbol) === coinOf(symbol) && isLong(record.side) === isLong(side),
  )
  if (!open) return undefined
  const { profitLoss, retrunOnEquity } = position.parseData(open)
  const digits = getProduct(symbol)?.precisionListPositionProfitLoss ?? 0
  return {
    value: profitLoss,
    amount: figure(profitLoss, { digits, signed: true }),
    rate: `(${figure(retrunOnEquity, { digits: 2, signed: true })}%)`,
  }
}
