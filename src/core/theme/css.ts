/*
 * Builds a table of style fragments, so that a style can be put together from typed pieces.
 * Properties with open values get a function, so css.padding(20) gives { padding: 20 }; properties
 * with a fixed set of values get a ready object for each, so css.flexWrap.wrap is { flexWrap:
 * 'wrap' }. Two factories fill the table once, when the module loads, and their casts restore the
 * names and value types that Object.fromEntries loses.
 */
import type { TextStyle } from 'react-native'

/** Makes a style with one property. The second argument is ignored. */
type StyleMaker<Name extends keyof TextStyle> = (
  value: TextStyle[Name],
  isScaled?: boolean,
) => { [Key in Name]: TextStyle[Name] }
/**
 * Ties each name to its own value type, so that css.opacity refuses a value that just color would
 * accept.
 */
type StyleMakers<Name extends keyof TextStyle> = { [Key in Name]: StyleMaker<Key> }

/**
 * The value passes through unchecked, undefined included: css.top(undefined) gives { top:
 * undefined }, which replaces an earlier top when spread after it.
 */
const styleMakers = <Name extends keyof TextStyle>(...names: Name[]) =>
  Object.fromEntries(
    names.map((name) => [name, (value: unknown) => ({ [name]: value })]),
  ) as StyleMakers<Name>

/**
 * Each value is both the key and the content, so css.fontStyle.italic has the exact type {
 * fontStyle: 'italic' } rather than one with a plain string.
 */
type Choices<Name extends keyof TextStyle, Value extends PropertyKey> = {
  [Key in Value]: { [Property in Name]: Key extends number ? `${Key}` : Key }
}
/**
 * Each object is made once and shared by its readers, so merge it into a new style instead of
 * changing it.
 */
const choices = <Name extends keyof TextStyle, Value extends string>(name: Name, ...values: Value[]) =>
  Object.fromEntries(values.map((value) => [value, { [name]: value }])) as Choices<Name, Value>

/** Styles of one property each, to be merged: `css.padding(20)`, `css.justifyContent.center`. */
export const css = {
  ...styleMakers('flex', 'flexGrow', 'flexShrink', 'flexBasis', 'zIndex', 'opacity'),
  ...styleMakers('top', 'right', 'bottom', 'left'),
  ...styleMakers('width', 'height', 'minWidth', 'minHeight', 'maxWidth', 'maxHeight'),
  ...styleMakers('padding', 'paddingTop', 'paddingRight', 'paddingBottom', 'paddingLeft'),
  ...styleMakers('paddingHorizontal', 'paddingVertical', 'marginHorizontal', 'marginVertical'),
  ...styleMakers('margin', 'marginTop', 'marginRight', 'marginBottom', 'marginLeft'),
  ...styleMakers('borderWidth', 'borderTopWidth', 'borderRightWidth', 'borderBottomWidth', 'borderLeftWidth'),
  ...styleMakers('borderColor', 'borderTopColor', 'borderRightColor', 'borderBottomColor', 'borderLeftColor'),
  ...styleMakers('borderRadius', 'borderTopLeftRadius', 'borderTopRightRadius'),
  ...styleMakers('borderBottomLeftRadius', 'borderBottomRightRadius', 'backgroundColor'),
  ...styleMakers('color', 'fontSize', 'lineHeight', 'fontFamily', 'includeFontPadding'),
  position: choices('position', 'absolute', 'relative'),
  overflow: choices('overflow', 'visible', 'hidden'),
  flexDirection: choices('flexDirection', 'row', 'column', 'row-reverse', 'column-reverse'),
  flexWrap: choices('flexWrap', 'wrap', 'nowrap', 'wrap-reverse'),
  alignItems: choices('alignItems', 'flex-start', 'flex-end', 'center', 'stretch', 'baseline'),
  alignSelf: choices('alignSelf', 'auto', 'flex-start', 'flex-end', 'center', 'stretch', 'baseline'),
  justifyContent: choices(
    'justifyContent',
    'flex-start',
    'flex-end',
    'center',
    'space-between',
    'space-around',
    'space-evenly',
  ),
  fontWeight: choices(
    'fontWeight',
    'normal',
    'bold',
    '100',
    '200',
    '300',
    '400',
    '500',
    '600',
    '700',
    '800',
    '900',
  ),
  fontStyle: choices('fontStyle', 'normal', 'italic'),
  textAlign: choices('textAlign', 'auto', 'left', 'right', 'center', 'justify'),
  textDecorationLine: choices(
    'textDecorationLine',
    'none',
    'underline',
    'line-through',
    'underline line-through',
  ),
  textAlignVertical: choices('textAlignVertical', 'auto', 'top', 'bottom', 'center'),
}
