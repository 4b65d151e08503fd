import { observer } from 'mobx-react-lite'
import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { FavorDef } from '../favorites/FavorDef'
import type { PlacedRow } from '../list/live/PlacedRow'
import { ProductRow } from '../list/ProductRow'
import { RowList } from '../list/RowList'
import { RowSkeletons } from '../list/RowSkeletons'
import type { HomeList } from './HomeList'

const length = 5

/** The rows of the open tab. */
export const List = observer(({ list }: { list: HomeList }) => {
  const tab = list.getMarketTab()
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
  return (
    <RowList
      data={list.getData()[tab]!}
      tabIndex={tab}
      firstRows={length}
      drawRow={drawRow}
      ListEmptyComponent={list.getFavorDefVisible(tab) ? <FavorDef /> : <RowSkeletons count={length} />}
    />
  )
})

const styles = StyleSheet.create({ row: { flexDirection: 'row', paddingHorizontal: 20 } })
