import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { Margin } from '@/market/Margin'
import { Spot } from '@/market/Spot'
import { useTradeMode } from '@/trade/shared/TradeMode'
import { useTradeKind } from '@/trade/shared/tradeKinds'

export type PairKind = 'margin' | 'spot'

/** Quote rows change in place, so views observe their change counter. */
const rowCounters = { margin: () => Store.countData, spot: () => Store.countData_Spot }
const lists = { margin: Margin, spot: Spot }

/** The product of the margin or the spot page, for an observer view. */
export function usePair(kind: PairKind) {
  const { engine } = useTradeMode()
  const code = useTradeKind(kind).product.chart
  const { trade } = kind === 'margin' ? engine : Core.Launcher.spot
  return { code, card: trade.chart[code ?? ''], list: lists[kind], followRows: rowCounters[kind] }
}
