/*
 * Builds one flat object of small named styles for use all over the app. Most of it is put
 * together once, when the module loads: written-out tables of texts, boxes and flex rules, plus
 * spacings and minimum widths whose names are generated from short lists. `Styles()` copies that
 * object and adds the two backgrounds it asks `ColorTheme` for on each call. As everything shares
 * one namespace, a name defined later replaces an earlier one.
 */
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { ColorTheme } from './ColorTheme'

/**
 * Read once at load, so the colours in the tables below stay as they were at that moment.
 */
const { colors } = appTheme
const text = (fontSize: number, color: string) => ({ fontSize, color })
/**
 * `box(30)` is a 30 by 30 square. `more` is spread last and can therefore override the size as
 * well.
 */
const box = (width: number, height = width, more: ViewStyle = {}) => ({ width, height, ...more })

/**
 * The keys become the last part of the generated names and the numbers their sizes, so renaming a
 * key renames styles such as `mxBody`.
 */
const steps = { Text: 5, Icon: 10, Part: 15, Body: 20 }
/**
 * Each letter lists the endings put after `padding` or `margin`. `a` has two, so `paIcon` becomes
 * a `paddingHorizontal` and a `paddingVertical` of 10, which together cover all four sides.
 */
const sides = {
  l: ['Left'],
  r: ['Right'],
  t: ['Top'],
  b: ['Bottom'],
  x: ['Horizontal'],
  y: ['Vertical'],
  a: ['Horizontal', 'Vertical'],
}
/**
 * Spells out the names that `spaces` generates, 7 sides times 4 steps for each letter, because
 * `Object.fromEntries` only gives a type with plain string keys.
 */
type Spaces<Letter extends string> = Record<`${Letter}${keyof typeof sides}${keyof typeof steps}`, ViewStyle>

/** `ptIcon`, `mxBody` and all the others: a letter, a side and a step. */
const spaces = <Letter extends string>(letter: Letter, property: 'padding' | 'margin') =>
  Object.fromEntries(
    Object.entries(sides).flatMap(([side, ends]) =>
      Object.entries(steps).map(([step, size]) => [
        letter + side + step,
        Object.fromEntries(ends.map((end) => [property + end, size])) as ViewStyle,
      ]),
    ),
  ) as Spaces<Letter>

/**
 * Has to list the same numbers as the array below. The cast hides a difference, so a width added
 * only here would compile and be undefined at run time.
 */
type Width = 20 | 25 | 35 | 40 | 45 | 50 | 75 | 80 | 100 | 130 | 170
const minWidths = Object.fromEntries(
  [20, 25, 35, 40, 45, 50, 75, 80, 100, 130, 170].map((minWidth) => [`minW${minWidth}`, { minWidth }]),
) as Record<`minW${Width}`, ViewStyle>

/**
 * Go by the palette key, not by the name: `blackBody` uses `colors.white` and `whiteBody` uses
 * `colors.black`. The entries with a literal `#ffffff` do not follow the palette at all.
 */
const texts = {
  title: text(19, colors.black),
  subtitle: text(13, '#ffffff'),
  antiSubtitle: text(15, colors.white),
  body: text(11, '#ffffff'),
  badgeBody: text(9, '#ffffff'),
  blackBody: text(11, colors.white),
  greyBody: text(11, colors.grey5),
  greySubtitle: text(15, colors.grey5),
  whiteBody: text(11, colors.black),
  primaryBody: text(11, colors.primary),
  yellowBody: text(11, colors.yellow),
  cyanBody: text(11, colors.cyan),
  cyanSubtitle: text(15, colors.cyan),
  riseSubtitle: text(15, colors.rise0),
  riseBody: text(11, colors.rise0),
  fallBody: text(11, colors.fall0),
  fallSubtitle: text(15, colors.fall0),
  underline: { textDecorationLine: 'underline' } as TextStyle,
  inputLine: { color: colors.greyOutline },
  lhTitle: { lineHeight: 22 },
  lhSubtitle: { lineHeight: 18 },
  lhBody: { lineHeight: 16 },
  taCenter: { textAlign: 'center' } as TextStyle,
  taRight: { textAlign: 'right' } as TextStyle,
  taRight_ios: { textAlign: 'right', paddingRight: 3, color: '#ffffff' } as TextStyle,
}

/**
 * The round pictures have a radius of half their side, 16 for 32 and 30 for 60, so the two numbers
 * must change together.
 */
const boxes = {
  bodyBg: { backgroundColor: colors.background },
  headerBg: { backgroundColor: colors.headerTitleBg },
  modalBg: { backgroundColor: colors.drawerModalBg },
  coinTitle: box(30),
  coinBody: box(18),
  coinSmall: box(12),
  imgAvatar: box(32, 32, { borderRadius: 16 }),
  imgProfile: box(60, 60, { borderRadius: 30 }),
  imgCaptcha: box(150, 45, { backgroundColor: colors.greyOutline }),
  imgEvent: box(150, 100, { backgroundColor: colors.drawerModalBg }),
  imgTopic: { flex: 1, height: 140, backgroundColor: colors.drawerModalBg },
  tabIcon: box(20),
  tabLogo: box(60, 30),
  launcher: box(148, 75),
  bottomWindow: {
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.drawerModalBg,
    opacity: 1,
    shadowColor: 'yellow',
    shadowOffset: { width: 0, height: 12 },
    shadowOpacity: 0.58,
    shadowRadius: 16,
    elevation: 24,
  },
}

const flex = StyleSheet.create({
  row: { flexDirection: 'row' },
  col: { flexDirection: 'column' },
  flex1: { flex: 1 },
  fGrow: { flexGrow: 1 },
  jCenter: { justifyContent: 'center' },
  jStart: { justifyContent: 'flex-start' },
  jEnd: { justifyContent: 'flex-end' },
  jBetween: { justifyContent: 'space-between' },
  jAround: { justifyContent: 'space-around' },
  aCenter: { alignItems: 'center' },
  aStart: { alignItems: 'flex-start' },
  aEnd: { alignItems: 'flex-end' },
  aLine: { alignItems: 'baseline' },
})

/**
 * The order matters: `ptIcon`, `mtPart`, `mtBody` and `mxBody` are also generated by `spaces`, and
 * their versions here win only because they come after the spreads.
 */
const fixed = {
  ...texts,
  ...boxes,
  ...flex,
  ...minWidths,
  ...spaces('p', 'padding'),
  ...spaces('m', 'margin'),
  mlMini: { marginLeft: 3 },
  mrMini: { marginRight: 3 },
  mtMini: { marginTop: 3 },
  mbMini: { marginBottom: 3 },
  mtBlock: { marginTop: 30 },
  mxBlock: { marginHorizontal: 30 },
  myBlock: { marginVertical: 30 },
  // These grow with the screen, unlike their siblings.
  ptIcon: { paddingTop: Screen.h(10) },
  mtPart: { marginTop: Screen.h(15) },
  mtBody: { marginTop: Screen.h(20) },
  mxBody: { marginHorizontal: Screen.w(20) },
  mbBlock: { marginBottom: Screen.h(30) },
}

/** The named style classes. The last two depend on the user's colours, so call this during render. */
export const Styles = () => ({
  ...fixed,
  riseBg: { backgroundColor: ColorTheme.getBgUpColor() },
  fallBg: { backgroundColor: ColorTheme.getBgDownColor() },
})
