import { StyleSheet } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'

/** The table of a history: titles and rows share their columns. */
export const historyStyles = StyleSheet.create({
  titles: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 12, paddingBottom: 8 },
  row: {
    flexDirection: 'row',
    gap: 8,
    marginHorizontal: 20,
    paddingVertical: 14,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: appTheme.colors.grey3,
  },
  wide: { flex: 3, gap: 4, alignItems: 'flex-start' },
  // Never too narrow for a date.
  narrow: { flex: 2, minWidth: 80, gap: 4, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
})
