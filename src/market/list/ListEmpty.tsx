/*
 * Chooses what stands in a tab without rows: skeletons until the tab counts as ready, then an
 * empty box, as when a search finds nothing.
 */
import { observer } from 'mobx-react-lite'
import { EmptyBox } from '@/components/sheetKit'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { Favor } from '../Favor'
import { type MarketTab, TAB_INDEX } from '../TAB_INDEX'
import { RowSkeletons } from './RowSkeletons'

/** The loading or empty state of a tab without rows. */
export const ListEmpty = observer(({ tab }: { tab: number }) => {
  // `satisfies` makes a forgotten tab a type error, while the wider type allows a lookup by plain
  // number. An unknown number gives undefined, and so skeletons.
  const isReady: Record<number, boolean> = {
    [TAB_INDEX.FAVORITE]: Favor.hasFavor,
    [TAB_INDEX.MARGIN]: Store.cfd,
    [TAB_INDEX.BINARY]: Core.Launcher.game.list.length > 0,
    [TAB_INDEX.SPOT]: Store.spot,
    [TAB_INDEX.PERPETUAL]: Store.perpetual,
  } satisfies Record<MarketTab, boolean>
  return isReady[tab] ? <EmptyBox style={{ paddingVertical: 80 }} /> : <RowSkeletons count={8} />
})
