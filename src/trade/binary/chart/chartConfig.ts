import { appTheme } from '@/core/theme/appTheme'
import { getGlobalFontFamily } from '@/core/theme/parseFont'
import { Screen } from '@/core/theme/Screen'

const { colors, guide } = appTheme
const [width, height] = [Screen.screenWidth, 400]
/** Time labels are below the plot, price labels to its right. */
const [xLabelHeight, yLabelWidth] = [30, 60]
/** From the edges of the plot to the band that the prices fill. */
const [yTopHeight, yBottomHeight] = [20, 30]
const areaHeight = height - xLabelHeight
const fontSize = guide.fontSize.XS

export const chartConfig = {
  width,
  height,
  yLabelWidth,
  yTopHeight,
  areaWidth: width - yLabelWidth,
  areaHeight,
  polyHeight: areaHeight - yTopHeight - yBottomHeight,
  /** The lower edge of the price band. */
  foot: areaHeight - yBottomHeight,
  fontSize,
  /** From a text's middle to its baseline. */
  halfFonSize: (2 * fontSize) / 5,
  fontFamily: getGlobalFontFamily(),
  color: colors.primary,
  fallColor: colors.fall1,
  markColor: colors.lightText,
  background: colors.background,
  labelColor: colors.grey5,
  labelBackgroundColor: colors.rise0,
  dividerColor: colors.divider1,
}
