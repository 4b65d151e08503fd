import type { TextStyle } from 'react-native'

/** A style of one property from its value. The second argument of the callers changes nothing here. */
type Give<Name extends keyof TextStyle> = (
  value: TextStyle[Name],
  isScaled?: boolean,
) => { [Key in Name]: TextStyle[Name] }
type Gives<Name extends keyof TextStyle> = { [Key in Name]: Give<Key> }

const gives = <Name extends keyof TextStyle>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, (value: unknown) => ({ [name]: value })])) as Gives<Name>

type Choices<Name extends keyof TextStyle, Value extends PropertyKey> = {
  [Key in Value]: { [Property in Name]: Key extends number ? `${Key}` : Key }
}
const choices = <Name extends keyof TextStyle, Value extends string>(name: Name, ...values: Value[]) =>
  Object.fromEntries(values.map((value) => [value, { [name]: value }])) as Choices<Name, Value>

/** Styles of one property each, to be merged: `css.padding(20)`, `css.justifyContent.center`. */
export const css = {
  ...gives('flex', 'flexGrow', 'flexShrink', 'flexBasis', 'zIndex', 'opacity'),
  ...gives('top', 'right', 'bottom', 'left'),
  ...gives('width', 'height', 'minWidth', 'minHeight', 'maxWidth', 'maxHeight'),
  ...gives('padding', 'paddingTop', 'paddingRight', 'paddingBottom', 'paddingLeft'),
  ...gives('paddingHorizontal', 'paddingVertical', 'marginHorizontal', 'marginVertical'),
  ...gives('margin', 'marginTop', 'marginRight', 'marginBottom', 'marginLeft'),
  ...gives('borderWidth', 'borderTopWidth', 'borderRightWidth', 'borderBottomWidth', 'borderLeftWidth'),
  ...gives('borderColor', 'borderTopColor', 'borderRightColor', 'borderBottomColor', 'borderLeftColor'),
  ...gives('borderRadius', 'borderTopLeftRadius', 'borderTopRightRadius'),
  ...gives('borderBottomLeftRadius', 'borderBottomRightRadius', 'backgroundColor'),
  ...gives('color', 'fontSize', 'lineHeight', 'fontFamily', 'includeFontPadding'),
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
