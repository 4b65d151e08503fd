import { observer } from 'mobx-react-lite'
import { EmptyBox } from '@/components/sheetKit'
import { Store } from '@/core/Store'
import { TAB_INDEX } from '../TAB_INDEX'
import { RowSkeletons } from './RowSkeletons'

/** The loading or empty state of a tab without rows. */
export const ListEmpty = observer(({ tab }: { tab: number }) => {
  const isReady = {
    [TAB_INDEX.SPOT]: Store.spot,
    [TAB_INDEX.PERPETUAL]: Store.perpetual,
  }[tab]
  return (isReady ?? Store.cfd) ? <EmptyBox style={{ paddingVertical: 80 }} /> : <RowSkeletons count={8} />
})
