/*
 * Turns the rows of a product tab into a `RowList`, with a drawing function that remembers the tab
 * it was made for and an empty state for that tab.
 */
import { type ComponentType, useCallback } from 'react'
import type { Kind } from '@/core/trading/kinds'
import { ListEmpty } from './ListEmpty'
import type { PlacedRow } from './live/PlacedRow'
import type { ShownRows } from './live/ShownRows'
import { RowList } from './RowList'

export type ItemProps = {
  data: PlacedRow
  onItemFavor: (favorKey: string, favorCode: string) => void
  onPress: (row: PlacedRow) => void
}
type Props = Pick<ItemProps, 'onItemFavor'> & {
  data: ShownRows
  tabIndex: number
  /** Draws a row. */
  Item: ComponentType<ItemProps>
  /**
   * `tab` is the tab the pressed row was drawn for, which the receiver can compare with the open
   * one.
   */
  handleItemPress: (kind: Kind, code: string, tab: number) => void
}

/** The rows of a tab of products. */
export function List({ data, tabIndex, Item, onItemFavor, handleItemPress }: Props) {
  // `RowList` needs this function to stay the same, so callers should pass stable callbacks: a new
  // one draws every row again. Kind and chart key are read at the press, not when the row is
  // drawn.
  const drawRow = useCallback(
    (row: PlacedRow) => (
      <Item
        data={row}
        onItemFavor={onItemFavor}
        onPress={({ product: { extra } }) => handleItemPress(extra.type, extra.chartKey, tabIndex)}
      />
    ),
    [tabIndex, Item, onItemFavor, handleItemPress],
  )
  return (
    <RowList
      data={data}
      tabIndex={tabIndex}
      firstRows={15}
      drawRow={drawRow}
      ListEmptyComponent={<ListEmpty tab={tabIndex} />}
    />
  )
}
