/*
 * Draws one chip per switchable list, marks the selected one and reports presses by list name. It
 * keeps no state: the selection comes from the parent and changes only when the parent passes a
 * new one.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { touchHeight } from '@/components/press/touchTarget'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import type { ListName } from './referralLists'

/**
 * The order here is the order on screen. "as const" keeps the names as literals, so they fit
 * ListName when passed to onChange.
 */
const chips = [
  { name: 'referee', label: 'refer.referee' },
  { name: 'commission', label: 'refer.commissionTitle' },
] as const

/** The choice between the referred users and the commissions from them. */
export function ListChips({
  selected,
  onChange,
}: {
  /**
   * The type also allows "team", which has no chip; neither chip would be marked then.
   */
  selected: ListName
  /**
   * Called for a press on the selected chip too, so the receiver has to ignore a repeated name, as
   * handleList in useDashboard does.
   */
  onChange: (name: ListName) => void
}) {
  const { t } = useTranslation()
  return (
    <View style={styles.row} accessibilityRole="tablist">
      {chips.map(({ name, label }) => (
        <TouchableOpacity
          key={name}
          style={[styles.chip, name === selected && styles.selected]}
          accessibilityRole="tab"
          aria-selected={name === selected}
          hitSlop={touchHeight(27)}
          onPress={() => onChange(name)}
        >
          <Text style={[styles.label, name === selected && styles.selectedLabel]}>{t(label)}</Text>
        </TouchableOpacity>
      ))}
    </View>
  )
}

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, marginTop: 14, marginHorizontal: 20 },
  chip: { paddingVertical: 6, paddingHorizontal: 12, borderRadius: 4 },
  selected: { backgroundColor: colors.grey5 },
  label: { fontSize: guide.fontSize.S, color: colors.grey5 },
  selectedLabel: { fontWeight: '500', color: colors.white },
})
