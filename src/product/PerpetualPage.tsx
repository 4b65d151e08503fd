/*
 * Lays out the page of a perpetual contract. `usePerpetual` turns the route's parameters into the
 * frame, the depth and the chart, and `PageFrame` gets the parts of the page as elements. The tab
 * body and the sheet receive the same `depth`, so both work on one state.
 */
import type { ScreenProps } from '@/navigation/route/routeNames'
import { DepthSheet } from './book/DepthSheet'
import { PageFrame } from './frame/PageFrame'
import { PerpetualQuoteInfo } from './quote/PerpetualQuoteInfo'
import { PerpetualTabBody } from './tabs/PerpetualTabBody'
import { PerpetualTabHeader } from './tabs/PerpetualTabHeader'
import { PerpetualTitleBar } from './title/PerpetualTitleBar'
import { usePerpetual } from './usePerpetual'

export function PerpetualPage({ route }: ScreenProps<'perpetualPage'>) {
  const { frame, depth, chart } = usePerpetual(route.params)
  return (
    <PageFrame
      frame={frame}
      title={<PerpetualTitleBar onBack={frame.handleBack} />}
      chart={chart}
      quote={<PerpetualQuoteInfo />}
      tabHeader={<PerpetualTabHeader onPress={frame.scrollToTabs} />}
      tabBody={<PerpetualTabBody depth={depth} />}
      sheets={<DepthSheet depth={depth} />}
    />
  )
}
