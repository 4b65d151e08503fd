import { useFocusEffect } from '@react-navigation/native'
import { action, runInAction } from 'mobx'
import { useCallback, useEffect, useRef } from 'react'
import { products } from '@/market/list/productKinds'
import { type TradeMode, useTradeMode } from '@/trade/shared/TradeMode'
import { type KindName, type TradeKind, useTradeKind } from '@/trade/shared/tradeKinds'
import { Modal } from '@/trade/sheet/panels/Panel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'

type Params = { panel?: string; chart?: string }
/** What a page showed when it gave its product up, and the parameters it had then. */
type Left = { params?: Params; chart?: string }

/**
 * The one page that holds a product. A page that is pushed, or replaces another, gets the focus before that one loses
 * it. So the new page ends the old one's hold itself, and the late release finds nothing to do.
 */
let holder: { page: object; release: () => void } | undefined

function releaseOtherKind({ Panel, isDemo }: TradeMode, { type }: TradeKind) {
  const other = Object.values(products).find((kind) => kind.type === Panel.panelType && kind.type !== type)
  other?.panel.unsetChart()
  if (Panel.locked) other?.panel.unsetPanel()
  if (!isDemo) return
  // The demo engine shares the spot engine's channel, which has room for two products.
  SpotPanel.unsetChart()
  SpotPanel.unsetPanel()
}

function show({ Panel }: TradeMode, { product, type }: TradeKind, { panel, chart }: Params) {
  if (panel) product.setPanel(panel)
  // Who opens the page may have just set its product, and a pick in the page's own title is meant for the page.
  if (!panel) product.setChart(chart || product.chart || product.panel)
  else if (!product.chart || Panel.switchDrawerSource === Modal.FROM_PAGE_TITLE) product.setChart(panel)
  if (panel || Panel.locked) Panel.setProduct(type)
}

/**
 * Puts the product that the route names on the page, at every navigation to it, and gives it up when the page loses
 * the focus; with `staysCovered` only when the page goes or another product page comes.
 */
export function useProductFocus(name: KindName, params?: Params, { staysCovered = false } = {}) {
  const mode = useTradeMode()
  const kind = useTradeKind(name)
  const left = useRef<Left>(undefined)

  useFocusEffect(
    useCallback(() => {
      const release = action(() => {
        if (holder?.page !== left) return
        holder = undefined
        left.current = { params, chart: kind.product.chart ?? undefined }
        kind.product.unsetChart()
      })
      runInAction(() => {
        if (holder?.page !== left) holder?.release()
        holder = { page: left, release }
        // Coming back is no new choice: the user may have changed page or order form since the parameters came.
        const { chart } = left.current ?? {}
        const isBack = chart && left.current?.params === params
        releaseOtherKind(mode, kind)
        show(mode, kind, isBack ? { chart } : (params ?? {}))
      })
      if (!staysCovered) return release
      return () => {
        if (holder?.page === left) left.current = { params, chart: kind.product.chart ?? undefined }
      }
    }, [mode, kind, params, staysCovered]),
  )

  useEffect(
    () => () => {
      if (holder?.page === left) holder.release()
    },
    [],
  )
}
