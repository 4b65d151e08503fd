import type { ScreenProps } from '@/navigation/route/routeNames'
import { useTradeMode } from '@/trade/shared/TradeMode'
import { PageFrame } from './frame/PageFrame'
import { usePageFrame } from './frame/usePageFrame'
import { QuoteInfo } from './quote/QuoteInfo'
import { ProductTabBody } from './tabs/ProductTabBody'
import { ProductTabHeader } from './tabs/ProductTabHeader'
import { ProductTitleBar } from './title/ProductTitleBar'

type Props = ScreenProps<'productPage'> & {
  /** The user has left by the arrow of the title. */
  onLeave?: () => void
}

/** The page of a margin product, with real or with simulated money. */
export function ProductPage({ route, onLeave }: Props) {
  const { engine, MarginPanel } = useTradeMode()
  const frame = usePageFrame('margin', route.params)
  const handleBack = () => {
    frame.handleBack()
    onLeave?.()
  }
  return (
    <PageFrame
      frame={frame}
      title={<ProductTitleBar kind="margin" goBack={handleBack} />}
      chart={{ type: 'margin', yv: engine, panel: MarginPanel }}
      quote={<QuoteInfo kind="margin" />}
      tabHeader={<ProductTabHeader onPress={frame.scrollToTabs} />}
      tabBody={<ProductTabBody />}
    />
  )
}
