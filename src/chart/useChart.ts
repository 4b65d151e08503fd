/*
 * Connects a mounted chart to the app's state. It holds the user's trade streams while they are
 * wanted, passes the chosen interval of a binary product to the settings, and closes the sheets
 * when the product goes away. The caller gets back what it needs to draw, including a count that
 * grows with each return to the foreground.
 */
import { reaction } from 'mobx'
import { useEffect, useState } from 'react'
import { useWhileShown } from '@/components/useWhileShown'
import { Store } from '@/core/Store'
import { CHART_RESOLUTIONS } from './resolutions'
import { chartSettings } from './settings/TradingviewStore'
import type { ChartSource } from './view/ChartSource'
import { holdTradeStreams } from './view/holdTradeStreams'
import { shownProduct } from './view/shownProduct'

/** Counts the app's returns to the foreground. */
function useReturns() {
  // A reaction doesn't run for the state it starts with, so the count stays 0 until the app has
  // left the foreground and come back.
  const [returns, setReturns] = useState(0)
  useEffect(
    () =>
      reaction(
        () => Store.appState,
        (state) => state === 'active' && setReturns((count) => count + 1),
      ),
    [],
  )
  return returns
}

export function useChart(source: ChartSource) {
  const { type, index = 0, panel } = source
  const settings = chartSettings()
  const hasProduct = !!panel.chart
  // Keeps the login state of the first render. The streams need both this and the present login,
  // so signing in while the chart is mounted doesn't start them, but signing out ends the
  // condition.
  const [wasSignedIn] = useState(Store.login)

  useWhileShown((isReturn) => holdTradeStreams(source, isReturn), { when: wasSignedIn && Store.login })

  useEffect(() => {
    if (hasProduct && type === 'binary') settings.setType(CHART_RESOLUTIONS[index])
  }, [hasProduct, type, index, settings])

  // The sheets' flags outlive the chart: the next one would open with its sheet up.
  useEffect(() => {
    // Without a product no cleanup is registered, so the flags are reset only when a shown product
    // disappears, or the chart unmounts with one.
    if (!hasProduct) return
    return () => {
      settings.toggleShowSetting(false)
      settings.toggleShowFeature(false)
    }
  }, [hasProduct, settings])

  return { hasProduct, hours: shownProduct(source).hours, returns: useReturns() }
}
