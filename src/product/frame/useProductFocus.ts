import { useFocusEffect } from '@react-navigation/native'
import { action, runInAction, when } from 'mobx'
import { useCallback, useEffect, useRef } from 'react'
import type { Kind } from '@/core/trading/kinds'
import { products } from '@/market/list/productKinds'
import { type TradeMode, useTradeMode } from '@/trade/shared/TradeMode'
import { type TradeKind, useTradeKind } from '@/trade/shared/tradeKinds'
import { Modal } from '@/trade/sheet/panels/Panel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'

type Params = { panel?: string; chart?: string }
/** The product that a page last showed, and its route parameters at that time. */
type LastShown = { params?: Params; chart?: string }

/**
 * The one page that holds a product. A pushed or replacing page gets focus before the old one loses it, so
 * the new page releases the old hold itself, and the old page's later release does nothing.
 */
let holder: { page: object; release: () => void } | undefined

function releaseOtherKinds({ Panel, isDemo }: TradeMode, { type }: TradeKind) {
  for (const other of Object.values(products)) {
    if (other.type === type) continue
    // A price alert may leave its coin behind. The channels have room for two products: the page's and the form's.
    other.product.unsetChart()
    if (Panel.locked && Panel.panelType === other.type) other.product.unsetPanel()
  }
  // The demo engine shares the spot engine's channel.
  if (isDemo) SpotPanel.unsetPanel()
}

function show({ Panel }: TradeMode, { product, type }: TradeKind, { panel, chart }: Params) {
  const { isFormOpen, switchDrawerSource } = Panel
  if (panel && isFormOpen) product.setPanel(panel)
  // The caller may have just set the page's product, and a product picked from the page title is meant for
  // the page.
  if (!panel) product.setChart(chart || product.chart || product.panel)
  else if (!product.chart || !isFormOpen || switchDrawerSource === Modal.FROM_PAGE_TITLE)
    product.setChart(panel)
  if (panel || Panel.locked) Panel.setProduct(type)
}

/**
 * Shows the route's product on every navigation to the page, and releases it when the page loses focus. With
 * `staysCovered` it is released only on unmount or when another product page opens.
 */
export function useProductFocus(name: Kind, params?: Params, { staysCovered = false } = {}) {
  const mode = useTradeMode()
  const kind = useTradeKind(name)
  const lastShown = useRef<LastShown>(undefined)

  useFocusEffect(
    useCallback(() => {
      const release = action(() => {
        if (holder?.page !== lastShown) return
        holder = undefined
        lastShown.current = { params, chart: kind.product.chart ?? undefined }
        kind.product.unsetChart()
      })
      // Going back doesn't reapply the parameters: the user may have changed the page or order form since.
      const { chart } = lastShown.current ?? {}
      const isBack = chart && lastShown.current?.params === params
      const wanted: Params = isBack ? { chart } : (params ?? {})
      runInAction(() => {
        if (holder?.page !== lastShown) holder?.release()
        holder = { page: lastShown, release }
        releaseOtherKinds(mode, kind)
        show(mode, kind, wanted)
      })
      // Opened while the app starts, the page waits for its product.
      const stopWaiting = when(
        () => kind.product.hasChart(wanted.panel || wanted.chart || kind.product.cache || ''),
        action(() => !kind.product.chart && show(mode, kind, wanted)),
      )
      return () => {
        stopWaiting()
        if (!staysCovered) release()
        else if (holder?.page === lastShown)
          lastShown.current = { params, chart: kind.product.chart ?? undefined }
      }
    }, [mode, kind, params, staysCovered]),
  )

  useEffect(
    () => () => {
      if (holder?.page === lastShown) holder.release()
    },
    [],
  )
}
