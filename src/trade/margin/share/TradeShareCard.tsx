import { observer } from 'mobx-react-lite'
import { lazyView } from '@/components/lazyView'
import { useCloseWithScreen } from '@/components/useCloseWithScreen'
import { SheetPosition } from '../../sheet/stores/SheetPosition'

// Loaded lazily: the screenshot library is large and rarely needed.
const ShareWindow = lazyView(() => import('./ShareWindow').then((file) => file.ShareWindow))

const handleClose = () => SheetPosition.setIsShareHistoryRecord(false)

/** Shows a closed trade over everything, as a picture to post. */
export const TradeShareCard = observer(() => {
  useCloseWithScreen(handleClose)
  const trade = SheetPosition.isShareHistoryRecord ? SheetPosition.historyOrder : null
  return trade && <ShareWindow trade={trade} onClose={handleClose} />
})
