/*
 * Draws the open tab of the home list as one `Place` for each position, or a placeholder when the
 * tab has no rows. Only the row count is read here; the rows are followed inside each `Place`, so
 * new prices alone do not render the whole list.
 */
import { observer } from 'mobx-react-lite'
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FavorDef } from '../favorites/FavorDef'
import { InView } from '../list/live/InView'
import type { PlacedRow } from '../list/live/PlacedRow'
import { Place } from '../list/Place'
import { ProductRow } from '../list/ProductRow'
import { RowSkeletons } from '../list/RowSkeletons'
import type { HomeList } from './HomeList'

const length = 5

/** The rows of the open tab. */
export const List = observer(({ list }: { list: HomeList }) => {
  const tab = list.getMarketTab()
  const data = list.getData()[tab]!
  const [inView] = useState(() => new InView())
  // `tab` is captured with the function: a press on a row of a tab that was just left no longer
  // equals `page.tabindex`, and `handleItemPress` ignores it.
  const drawRow = useCallback(
    (row: PlacedRow) => (
      <View style={styles.row}>
        <ProductRow
          data={row}
          onPress={({ product: { extra } }) => list.handleItemPress(extra.type, extra.chartKey, tab)}
        />
      </View>
    ),
    [tab, list],
  )
  if (!data.length) return list.getFavorDefVisible(tab) ? <FavorDef /> : <RowSkeletons count={length} />
  // Not a FlatList: in a browser, one nested in another leaves a timer running after it unmounts.
  const places = Array.from({ length: data.length }, (_, place) => place)
  // The tab in the key gives another tab new places, while a new row at the same position keeps
  // its place mounted.
  return (
    <View onLayout={inView.handleLayout}>
      {places.map((place) => (
        <Place key={`${tab}-${place}`} data={data} place={place} inView={inView} drawRow={drawRow} />
      ))}
    </View>
  )
})

const styles = StyleSheet.create({ row: { flexDirection: 'row', paddingHorizontal: 20 } })
