/*
 * Holds the text, outline and page styles shared by the assets screens, together with the side
 * margin.
 */
import { StyleSheet } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'

const { colors, guide } = appTheme

/** The space between the screen's edges and its content. */
export const gutter = 20

/**
 * `tabular-nums` gives digits equal width, so a figure that updates does not shift sideways and
 * figures in a column line up.
 */
export const assetStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  caption: { fontSize: guide.fontSize.S, lineHeight: 16, color: colors.grey5 },
  figure: { fontSize: guide.fontSize.M, lineHeight: 20, fontVariant: ['tabular-nums'] },
  largeFigure: {
    fontSize: guide.fontSize.L,
    lineHeight: 22,
    fontWeight: '500',
    fontVariant: ['tabular-nums'],
  },
  outlined: { borderWidth: 1, borderColor: colors.greyOutline, borderRadius: 10 },
  balance: { paddingRight: 0 },
})
