import { Core } from '@/core/Core'
import { Spot } from '@/market/Spot'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { DepthSheet } from './book/DepthSheet'
import { spotBook } from './book/spotBook'
import { useDepth } from './book/useDepth'
import { PageFrame } from './frame/PageFrame'
import { usePageFrame } from './frame/usePageFrame'
import { QuoteInfo } from './quote/QuoteInfo'
import { SpotTabBody } from './tabs/SpotTabBody'
import { TabHeader } from './tabs/TabHeader'
import { PairTitleBar } from './title/PairTitleBar'

const tabs = ['orderBook', 'trades', 'info', 'feed']

export function SpotPage({ route }: ScreenProps<'spotPage'>) {
  const frame = usePageFrame('spot', route.params)
  const depth = useDepth(spotBook, frame, route.params)
  return (
    <PageFrame
      frame={frame}
      title={<PairTitleBar kind="spot" goBack={frame.handleBack} />}
      chart={{ type: 'spot', yv: Core.Launcher.spot, panel: SpotPanel }}
      quote={<QuoteInfo kind="spot" />}
      tabHeader={<TabHeader names={tabs} store={Spot} />}
      tabBody={<SpotTabBody depth={depth} />}
      sheets={<DepthSheet depth={depth} />}
    />
  )
}
