import { Core } from '@/core/Core'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { DepthSheet } from './book/DepthSheet'
import { perpetualBook } from './book/perpetualBook'
import { useDepth } from './book/useDepth'
import { PageFrame } from './frame/PageFrame'
import { usePageFrame } from './frame/usePageFrame'
import { PerpetualQuoteInfo } from './quote/PerpetualQuoteInfo'
import { PerpetualTabBody } from './tabs/PerpetualTabBody'
import { PerpetualTabHeader } from './tabs/PerpetualTabHeader'
import { PerpetualTitleBar } from './title/PerpetualTitleBar'

export function PerpetualPage({ route }: ScreenProps<'perpetualPage'>) {
  const frame = usePageFrame('perpetual', route.params)
  const depth = useDepth(perpetualBook, frame, route.params)
  return (
    <PageFrame
      frame={frame}
      title={<PerpetualTitleBar onBack={frame.handleBack} />}
      chart={{ type: 'perpetual', yv: Core.Launcher.perpetual, panel: PerpetualPanel }}
      quote={<PerpetualQuoteInfo />}
      tabHeader={<PerpetualTabHeader />}
      tabBody={<PerpetualTabBody depth={depth} />}
      sheets={<DepthSheet depth={depth} />}
    />
  )
}
