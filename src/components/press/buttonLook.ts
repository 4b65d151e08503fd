/*
 * Turns a button's flags and overrides into flattened styles for its box, its surface and its
 * title. One colour is picked from the flags first; the surface, the outline title and the
 * disabled background then derive from it unless an explicit colour is given. Styles passed by the
 * caller are merged after the derived ones, and those for the disabled state come last.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { hexToRgb } from '@/core/theme/hexa'
import { parseFont } from '@/core/theme/parseFont'
import { ColorTheme } from '../ColorTheme'

const { colors, guide } = appTheme

type Flags<Name extends string> = { [Key in Name]?: boolean }
type Color = 'fall' | 'rise' | 'yellow' | 'grey' | 'grey1' | 'grey2' | 'primary' | 'themeRise' | 'themeFall'
type Size = 'xsmall' | 'small' | 'medium' | 'large'

export type ButtonLook = Flags<Color> &
  Flags<Size> & {
    height?: number
    width?: ViewStyle['width']
    /** Overrides the colour flag. */
    color?: string
    type?: 'solid' | 'outline' | 'clear'
    outlineWidth?: number
    outlineColor?: string
    fontSize?: number
    titleColor?: string
    disabledColor?: string
    disabledTitleColor?: string
    btnPaddingHorizontal?: number
    radius?: number
    containerStyle?: StyleProp<ViewStyle>
    buttonStyle?: StyleProp<ViewStyle>
    titleStyle?: StyleProp<TextStyle>
    disabledStyle?: StyleProp<ViewStyle>
    disabledTitleStyle?: StyleProp<TextStyle>
  }

/** In order of priority. */
const flagColors: [Color, () => string][] = [
  ['fall', () => colors.fall1],
  ['rise', () => colors.rise0],
  ['yellow', () => colors.yellow],
  ['grey', () => colors.grey5],
  ['grey1', () => colors.grey4],
  ['grey2', () => '#5C5C5C'],
  ['primary', () => colors.primary],
  ['themeRise', () => ColorTheme.getBgUpColor()],
  ['themeFall', () => ColorTheme.getBgDownColor()],
]

/**
 * An explicit height wins, then `xsmall`, then `small`. The test is for truthiness, so a height of
 * 0 falls through to the flags and the default.
 */
function heightOf({ height, xsmall, small }: ButtonLook) {
  if (height) return height
  if (xsmall) return 26
  return small ? 36 : guide.space.flatButton
}

/**
 * A solid button gets only a background, an outlined one only a border, and a clear one neither.
 */
function surface(look: ButtonLook, flagColor?: string): ViewStyle {
  const { type = 'solid', color, outlineColor, outlineWidth = 1 } = look
  if (type === 'solid') return { backgroundColor: color ?? flagColor }
  if (type === 'clear') return {}
  // `outlineColor` is the last resort: with `rise` set as well, the border takes the colour of
  // `rise`.
  return { borderColor: color ?? flagColor ?? outlineColor, borderWidth: outlineWidth }
}

/** The styles of a button's three parts. */
export function buttonLook(look: ButtonLook, isDisabled = false) {
  // The first set flag in the list wins, so `fall` with `rise` gives the colour of `fall`. The
  // colour function runs on each call, which lets the theme flags follow a changed colour mode.
  // Without a flag this is undefined.
  const flagColor = flagColors.find(([flag]) => look[flag])?.[1]()
  const height = heightOf(look)
  const size = { height, ...(look.width ? { width: look.width } : {}) }
  const radius = { borderRadius: look.radius ?? 5 }
  // Gives the title the border's colour, though not one that comes from `outlineColor`. An
  // explicit `titleColor` still goes first.
  const outlineTitle = look.type === 'outline' ? (look.color ?? flagColor) : undefined
  // The disabled background is the flag's colour at an opacity of 0.2 and ignores `color`: `rise`
  // turns from #00A5FF into rgba(0,165,255,0.2).
  const { disabledColor = hexToRgb(flagColor, 0.2).rgba, disabledTitleColor = colors.grey5 } = look

  return {
    height,
    box: StyleSheet.flatten<ViewStyle>([
      { paddingHorizontal: 0, marginHorizontal: 0 },
      size,
      radius,
      look.containerStyle,
    ]),
    button: StyleSheet.flatten<ViewStyle>([
      size,
      radius,
      { paddingHorizontal: look.btnPaddingHorizontal ?? 0 },
      surface(look, flagColor),
      look.buttonStyle,
      isDisabled && [{ backgroundColor: disabledColor }, look.disabledStyle],
    ]),
    title: parseFont(
      StyleSheet.flatten<TextStyle>([
        { paddingBottom: 2, flex: 1, fontSize: look.fontSize ?? guide.fontSize.M },
        { color: look.titleColor ?? outlineTitle ?? colors.lightText },
        look.titleStyle,
        isDisabled && [{ color: disabledTitleColor }, look.disabledTitleStyle],
      ]),
    ),
  }
}
