/*
 * Draws one product row: the favourite star, the title over the volume, and the price with its
 * change. The star and the body are separate touch areas side by side, so a press on the star
 * doesn't also pick the product.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { PressableOpacity, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { FavorButton } from '../list/cells/FavorButton'
import { RowTitle } from '../list/cells/RowTitle'
import type { ItemProps } from '../list/List'
import type { PlacedRow } from '../list/live/PlacedRow'
import { rowHeight } from '../list/rowHeight'
import { Change } from './Change'

/**
 * Without a quote the expression is `false`, which React renders as nothing.
 */
const Volume = observer(({ data }: { data: PlacedRow }) => (
  <Text style={styles.volume}>{data.figures.isQuoted && data.figures.extra.volume}</Text>
))

/** A product of the market drawers. */
export const ListItem = observer(({ data, onItemFavor, onPress }: ItemProps) => {
  // `favorKey` names the kept list and `favorCode` the entry in it; the toggle needs both.
  const { isFavor, favorKey, favorCode } = data.product.extra
  return (
    <View style={styles.row}>
      <FavorButton isOn={isFavor} onPress={() => onItemFavor(favorKey, favorCode)} style={styles.star} />
      <PressableOpacity style={styles.body} onPress={() => onPress(data)}>
        <View style={styles.product}>
          <RowTitle data={data} />
          <Volume data={data} />
        </View>
        <Change data={data} />
      </PressableOpacity>
    </View>
  )
})

const { colors, guide } = appTheme
/**
 * The star and the body fill the row's height, so a press near its edge still counts.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: rowHeight, paddingRight: 20 },
  star: { justifyContent: 'center', height: '100%', paddingLeft: 20, paddingRight: 10 },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, height: '100%' },
  product: { flex: 1, gap: 2 },
  volume: { fontSize: guide.fontSize.XS10, color: colors.grey5 },
})
