import { computed } from 'mobx'
import { useEffect, useMemo } from 'react'
import type { Kind } from '@/core/trading/kinds'
import { navigator } from '@/navigation/route/navigator'
import { useTradeMode } from '../TradeMode'
import { useTradeKind } from '../tradeKinds'

const replacedPages = ['productPage', 'spotPage', 'perpetualPage']

/** For a row of the positions sheet: a press highlights it and shows its product on the page behind. */
export function useRowFocus(kind: Kind, itemKey: string, code: string) {
  const { SheetPosition } = useTradeMode()
  const { product, page, hasBook } = useTradeKind(kind)
  // Only the two rows whose highlight changes re-render.
  const highlight = useMemo(
    () => computed(() => SheetPosition.focusItemKey.startsWith(`${itemKey}_`)),
    [SheetPosition, itemKey],
  )

  const handleChart = () => {
    SheetPosition.setFocusItemKey(`${itemKey}_${code}`)
    // The page reads `chart` when it gets the focus, which is after this call and would undo it.
    const params = hasBook ? { chart: code, index: 0 } : { chart: code }
    if (replacedPages.includes(navigator.stack()?.at(-1) ?? '')) navigator.replace(page, params)
    else navigator.navigate(page, params)
    product.setChart(code)
  }
  return { isFocus: highlight.get(), handleChart }
}

/** For the list: clears the highlight when it unmounts. */
export function useRowFocusReset() {
  const { SheetPosition } = useTradeMode()
  useEffect(() => () => SheetPosition.setFocusItemKey(''), [SheetPosition])
}
