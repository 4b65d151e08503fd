import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { Pressable, SvgXml } from '@/components/uiKit'
import { AscDesc } from '@/core/lists/AscDesc'
import { appTheme } from '@/core/theme/appTheme'

const { colors } = appTheme

export type SortState = { sortBy: number; ascDesc: number }
type Props = SortState & {
  /** The arrows' column. */
  sortId: number
  onSortButtonPress?: (sortId: number, direction: number) => void
}

const arrows = [
  { direction: AscDesc.ASC, icon: Icons.upSort, slop: { top: 14, left: 4, right: 12 } },
  { direction: AscDesc.DESC, icon: Icons.downSort, slop: { bottom: 14, left: 4, right: 12 } },
]

/** The two arrows beside a column's title; the one in force is lit. */
export const SortView = ({ sortBy, ascDesc, sortId, onSortButtonPress }: Props) => (
  <View style={styles.arrows}>
    {arrows.map(({ direction, icon, slop }) => {
      const isOn = sortBy === sortId && ascDesc === direction
      return (
        <Pressable
          key={direction}
          hitSlop={slop}
          accessibilityLabel={direction === AscDesc.ASC ? '▲' : '▼'}
          aria-selected={isOn}
          onPress={() => onSortButtonPress?.(sortId, direction)}
        >
          <SvgXml xml={icon} width={6} color={isOn ? colors.cyan : colors.grey5} />
        </Pressable>
      )
    })}
  </View>
)

const styles = StyleSheet.create({ arrows: { gap: 2 } })
