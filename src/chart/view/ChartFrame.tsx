/*
 * Loads the chart's HTML into a local web page and keeps it supplied with data. The document is
 * made on the first render, each finished load starts a feed that posts state to the page, and the
 * page's own messages go to the handler, which may ask the parent for full screen.
 */
import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useScreenFocus } from '@/components/useScreenFocus'
import { appTheme } from '@/core/theme/appTheme'
import { buildConfig } from '@/platform/buildConfig'
import { LocalPage, type LocalPageHandle } from '@/platform/LocalPage'
import type { ChartSource } from './ChartSource'
import { binaryChartPageHtml, chartPageHtml, fullChartPageHtml } from './chartDocuments'
import { feedPage } from './feedPage'
import { handlePageMessage } from './handlePageMessage'
import { pageGlobals } from './pageGlobals'

type Props = { source: ChartSource; fullScreen: boolean; onFullScreen: (isOn: boolean) => void }

/**
 * Binary products have a single document, so for them `fullScreen` makes no difference here.
 */
function documentFor({ source, fullScreen }: Props) {
  if (source.type === 'binary') return binaryChartPageHtml(pageGlobals(source))
  return (fullScreen ? fullChartPageHtml : chartPageHtml)(pageGlobals(source))
}

/** One load of the chart page. Its HTML is built once, because new HTML would reload the page. */
export function ChartFrame(props: Props) {
  const { source, onFullScreen } = props
  const { t } = useTranslation()
  // The initializer runs only on the first render. A later change of `fullScreen` or of the kind
  // of product doesn't reach the document; it takes a new mount.
  const [html] = useState(() => documentFor(props))
  const page = useRef<LocalPageHandle>(null)
  // A count rather than a flag: a second load changes it from 1 to 2, which stops the old feed and
  // starts another that sends the full state to the fresh page. A new `source` object or a change
  // of focus restarts the feed in the same way, so the parent should keep `source` stable.
  const [loads, setLoads] = useState(0)
  const isFocused = useScreenFocus()

  // What is posted before the page has loaded is lost.
  useEffect(
    () => (loads ? feedPage(source, isFocused, (text) => page.current?.postMessage(text)) : undefined),
    [loads, source, isFocused],
  )

  return (
    <LocalPage
      ref={page}
      title={t('tradingview.chart')}
      html={html}
      origin={buildConfig.DOMAIN}
      background={appTheme.colors.background}
      onLoad={() => setLoads((count) => count + 1)}
      onMessage={(text) => handlePageMessage(text, onFullScreen)}
    />
  )
}
