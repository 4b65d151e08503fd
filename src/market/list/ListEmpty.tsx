import { observer } from 'mobx-react-lite'
import { EmptyBox } from '@/components/sheetKit'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { Favor } from '../Favor'
import { TAB_INDEX } from '../TAB_INDEX'
import { RowSkeletons } from './RowSkeletons'

/** The loading or empty state of a tab without rows. */
export const ListEmpty = observer(({ tab }: { tab: number }) => {
  const isReady = {
    [TAB_INDEX.FAVORITE]: Favor.hasFavor,
    [TAB_INDEX.BINARY]: Core.Launcher.game.list.length > 0,
    [TAB_INDEX.SPOT]: Store.spot,
    [TAB_INDEX.PERPETUAL]: Store.perpetual,
  }[tab]
  return (isReady ?? Store.cfd) ? <EmptyBox style={{ paddingVertical: 80 }} /> : <RowSkeletons count={8} />
})
