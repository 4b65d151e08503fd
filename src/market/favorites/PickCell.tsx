/*
 * Draws one suggested product as a checkbox: its name and detail, the coin's full name below, and
 * a mark on the right. The selection comes from the parent, so a press only reports through
 * `onPress` and the cell changes when new props arrive.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { PressableOpacity, Svg, Svgs, Text } from '@/components/uiKit'
import { Core } from '@/core/Core'
import { appTheme } from '@/core/theme/appTheme'
import { detailOf } from '../rows/detailOf'
import type { MarketRow } from '../rows/MarketRow'

const { colors, guide } = appTheme

type Props = { row: MarketRow; isSelected: boolean; onPress: () => void }

/**
 * Looks the coin up by its code in upper case, so "btc" finds "BTC". A coin without a full name
 * gives its code, and an unknown one gives undefined, which leaves the second line empty.
 */
function coinName(code: string) {
  const coin = Core.Launcher.app.currency.list.find((record) => record.code === code.toUpperCase())
  return coin?.fullName ?? coin?.code
}

/** One of the suggested favourites. */
export const PickCell = observer(({ row, isSelected, onPress }: Props) => {
  const [name] = row.extra.name
  return (
    <PressableOpacity
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      style={styles.cell}
      onPress={onPress}
    >
      <View style={styles.texts}>
        <Text style={styles.name} numberOfLines={1}>
          {name}
          <Text style={styles.detail}>{detailOf(row)}</Text>
        </Text>
        <Text style={styles.detail} numberOfLines={1}>
          {coinName(name)}
        </Text>
      </View>
      {isSelected ? (
        <Svg source={Svgs.other.blueSelected} height={18} adaptive={false} fill={colors.primary} />
      ) : (
        <View style={styles.circle} />
      )}
    </PressableOpacity>
  )
})

/**
 * Two cells of 48% fit on a line and leave 4% between them. The empty circle is 18 high like the
 * selected icon, so switching doesn't shift the row.
 */
const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    width: '48%',
    height: 62,
    paddingLeft: 12,
    paddingRight: 10,
    borderRadius: 8,
    backgroundColor: colors.grey3,
  },
  texts: { flex: 1, gap: 2 },
  name: { fontSize: guide.fontSize.L, fontWeight: '500' },
  detail: { fontSize: guide.fontSize.S, color: colors.grey5 },
  circle: { width: 18, height: 18, borderWidth: 1, borderRadius: 9, borderColor: colors.grey5 },
})
