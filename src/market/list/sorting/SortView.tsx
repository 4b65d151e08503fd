/*
 * Draws the arrows of one column and reports a press with the column and the direction of the
 * arrow. It holds no state: the caller's `sortBy` and `ascDesc` decide which arrow is lit, so a
 * press shows only once new values are passed in.
 */
import { useTranslation } from 'react-i18next'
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
  title: string
  onSortButtonPress?: (sortId: number, direction: number) => void
}

/**
 * Each slop reaches 11 outwards but only 1 towards the other arrow. With the gap of 2 the touch
 * areas meet in the middle without overlapping.
 */
const arrows = [
  {
    direction: AscDesc.ASC,
    label: 'kit.sortUp',
    icon: Icons.upSort,
    slop: { top: 11, bottom: 1, left: 2, right: 12 },
  },
  {
    direction: AscDesc.DESC,
    label: 'kit.sortDown',
    icon: Icons.downSort,
    slop: { top: 1, bottom: 11, left: 2, right: 12 },
  },
]

/** The two arrows next to a column's title; the active one is highlighted. */
export const SortView = ({ sortBy, ascDesc, sortId, title, onSortButtonPress }: Props) => {
  const { t } = useTranslation()
  return (
    <View style={styles.arrows}>
      {arrows.map(({ direction, label, icon, slop }) => {
        const isOn = sortBy === sortId && ascDesc === direction
        // The spoken label drops a leading slash from the title, so "/ Vol" is read as "Vol".
        return (
          <Pressable
            key={direction}
            hitSlop={slop}
            accessibilityLabel={t(label, { column: title.replace(/^\/\s*/, '') })}
            aria-selected={isOn}
            onPress={() => onSortButtonPress?.(sortId, direction)}
          >
            <SvgXml xml={icon} width={6} color={isOn ? colors.cyan : colors.grey5} />
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({ arrows: { gap: 2 } })
