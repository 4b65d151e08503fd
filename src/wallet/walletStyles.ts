/*
 * Holds the styles and the hit slop that the wallet's screens share, built once from the theme.
 * Screens list their own styles after these, so a local value wins: the amount box, for example,
 * replaces the shared height with 60.
 */
import { StyleSheet } from 'react-native'
import { touchTarget } from '@/components/press/touchTarget'
import { appTheme } from '@/core/theme/appTheme'

/**
 * Read once when the module loads, so the styles below keep these values.
 */
const { colors, guide } = appTheme

/** What the wallet's screens have in common. */
export const walletStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  spread: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: guide.space.verificationSheetInput,
    paddingHorizontal: 12,
    borderRadius: 5,
    backgroundColor: colors.grey2,
  },
  label: { fontSize: guide.fontSize.M, color: colors.grey5 },
  caption: { fontSize: guide.fontSize.S, lineHeight: 18, color: colors.grey5, fontVariant: ['tabular-nums'] },
  figure: { fontVariant: ['tabular-nums'] },
})

/** The hit slop for a small icon or word. */
export const reach = touchTarget(17)
