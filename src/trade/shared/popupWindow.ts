import { appTheme } from '@/core/theme/appTheme'

const { colors } = appTheme

/** The sizes and backgrounds that all trade sheets share. */
export const popupWindow = {
  surface: {
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.bottomBackground,
  },
  /** A field, or a box that is pressed like one. */
  box: {
    height: 44,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: colors.grey2,
  },
  /** The row in focus. */
  raised: { backgroundColor: colors.grey4, boxShadow: '0 2px 8px #00000066' },
  /** From the sheet's edge to its content. */
  gutter: 16,
  /** Between the rows of a form. */
  gap: 8,
  titleHeight: 48,
  tabButtonHeight: 62,
} as const
