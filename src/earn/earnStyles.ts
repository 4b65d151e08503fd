/*
 * Builds the shared style sheet from the theme's colours and font sizes. `caption` and `figure`
 * use digits of equal width, so that numbers in a column line up, and `spread` pushes its children
 * to both ends of a row.
 */
import { StyleSheet } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'

const { colors, guide } = appTheme

/** What the earn screens and their tables have in common. */
export const earnStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  gutter: { paddingHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center' },
  spread: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  label: { fontSize: guide.fontSize.M, color: colors.grey5 },
  caption: { fontSize: guide.fontSize.S, color: colors.grey5, fontVariant: ['tabular-nums'] },
  figure: { fontSize: guide.fontSize.M, fontVariant: ['tabular-nums'] },
})
