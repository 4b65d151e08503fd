/*
 * Fills PageFrame with the spot product's title, chart, quote, tabs and sheet. A single call of
 * useSpot supplies the state, and the tab body and the sheet get the same `depth` object, so a
 * unit or price step chosen in the sheet is the one the tab body receives.
 */
import type { ScreenProps } from '@/navigation/route/routeNames'
import { DepthSheet } from './book/DepthSheet'
import { PageFrame } from './frame/PageFrame'
import { QuoteInfo } from './quote/QuoteInfo'
import { SpotTabBody } from './tabs/SpotTabBody'
import { SpotTabHeader } from './tabs/SpotTabHeader'
import { ProductTitleBar } from './title/ProductTitleBar'
import { useSpot } from './useSpot'

export function SpotPage({ route }: ScreenProps<'spotPage'>) {
  const { frame, depth, chart } = useSpot(route.params)
  return (
    <PageFrame
      frame={frame}
      title={<ProductTitleBar kind="spot" goBack={frame.handleBack} />}
      chart={chart}
      quote={<QuoteInfo kind="spot" />}
      tabHeader={<SpotTabHeader onPress={frame.scrollToTabs} />}
      tabBody={<SpotTabBody depth={depth} />}
      sheets={<DepthSheet depth={depth} />}
    />
  )
}
