/*
 * Keeps the layout of the holdings list in one place, so that titles and rows built from the same
 * column styles line up. The flex weights 7, 5, 5 and 4 add up to 21, so in a line with all four
 * columns the first gets a third of the width that gaps and padding leave.
 */
import { StyleSheet } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'

const { colors, guide } = appTheme

/** The holdings list: its frame, the columns that titles and rows share, and its empty state. */
export const holdingStyles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 26, paddingBottom: 24, paddingHorizontal: 20 },
  buttons: { height: 64, marginTop: 29, paddingVertical: 10, backgroundColor: 'transparent' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingRight: 20 },
  name: { flex: 7, flexDirection: 'row', alignItems: 'center', gap: 6 },
  number: { flex: 5, alignItems: 'flex-end' },
  interest: { flex: 5, alignItems: 'flex-end' },
  lock: { flex: 4, alignItems: 'flex-end' },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingTop: 71, paddingBottom: 170 },
  explore: {
    paddingVertical: 14,
    paddingHorizontal: 12.5,
    borderWidth: 1,
    borderColor: colors.rise0,
    borderRadius: 5,
  },
  exploreText: { fontSize: guide.fontSize.M, lineHeight: 17, color: colors.rise0 },
})
