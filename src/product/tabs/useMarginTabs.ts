import { useState } from 'react'
import { Margin } from '@/market/Margin'
import { useTradeMode } from '@/trade/shared/TradeMode'

/** The lower tabs of the margin page, for an observer view: only coins have liquidation data. */
export function useMarginTabs() {
  const { MarginPanel } = useTradeMode()
  // A covered page has no product, so it keeps the tabs of its last one.
  const [code, setCode] = useState(MarginPanel.chart)
  if (MarginPanel.chart && MarginPanel.chart !== code) setCode(MarginPanel.chart)
  const isCrypto = !!Margin.data[Margin.TYPE.CRYPTO]?.some((row) => row.code === code)
  return { isCrypto, names: isCrypto ? ['tradeData', 'info', 'feed'] : ['info', 'feed'] }
}
