/*
 * Ties a position in `ShownRows` to one `PlacedRow` that is kept while rows change, and draws it
 * with the function of the list around it.
 */
import { untracked } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ReactElement, useMemo } from 'react'
import type { InView } from './live/InView'
import { PlacedRow } from './live/PlacedRow'
import type { ShownRows } from './live/ShownRows'

export type DrawRow = (row: PlacedRow) => ReactElement
type Props = { data: ShownRows; place: number; inView: InView; drawRow: DrawRow }

/** One position of a market list. It shows whichever row stands there. */
export const Place = observer(({ data, place, inView, drawRow }: Props) => {
  // `untracked` keeps this read from subscribing the component to every replaced list. A row must
  // already stand here on mount, because the memo does not run again when one arrives later.
  const row = useMemo(() => {
    const first = untracked(() => data.at(place))
    return first && new PlacedRow(data, place, inView, first)
  }, [data, place, inView])
  return row?.product.extra.check ? drawRow(row) : null
})
