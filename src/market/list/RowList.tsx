import { observer } from 'mobx-react-lite'
import { type ReactElement, useMemo } from 'react'
import { FlatList } from '@/components/uiKit'
import { InView } from './live/InView'
import type { ShownRows } from './live/ShownRows'
import { type DrawRow, Place } from './Place'
import { rowHeight } from './rowHeight'

type Props = {
  data: ShownRows
  tabIndex: number
  /** How many rows are drawn while the list rests at its top. */
  firstRows: number
  /** Must stay the same function, or every row is drawn again. */
  drawRow: DrawRow
  ListEmptyComponent: ReactElement
}

const layoutOf = (_: unknown, index: number) => ({ length: rowHeight, offset: rowHeight * index, index })

/**
 * The rows of a market list. The list observes only their number, so a price tick re-renders only that price.
 */
export const RowList = observer(({ data, tabIndex, firstRows, drawRow, ListEmptyComponent }: Props) => {
  const { length } = data
  const places = useMemo(() => Array.from({ length }, (_, place) => place), [length])
  // Another tab, or another number of rows, starts at the top.
  const key = `${tabIndex}-${length}`
  // biome-ignore lint/correctness/useExhaustiveDependencies: each list has its own.
  const inView = useMemo(() => new InView(), [key])
  return (
    <FlatList
      key={key}
      data={places}
      defRenderRows={firstRows}
      initialNumToRender={Math.min(12, firstRows)}
      maxToRenderPerBatch={12}
      windowSize={5}
      getItemLayout={layoutOf}
      keyExtractor={(place) => `item-${tabIndex}-${place}`}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={inView.handleScroll}
      onLayout={inView.handleLayout}
      ListEmptyComponent={ListEmptyComponent}
      contentContainerStyle={{ flexGrow: 1 }}
      renderItem={({ item: place }) => <Place data={data} place={place} inView={inView} drawRow={drawRow} />}
    />
  )
})
