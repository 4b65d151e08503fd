import { type ComponentProps, useState } from 'react'
import { StyleSheet } from 'react-native'
import { fittingSize } from '../text/textWidth'
import { TextInput } from './TextInput'

const caret = 2

/**
 * A field for a large figure. It gets smaller where it is too narrow: with the first digit out of sight, an amount would go
 * out that nobody has read. Its width must not depend on the figure.
 */
export function FittedInput({ style, ...rest }: ComponentProps<typeof TextInput>) {
  const [column, setColumn] = useState(Number.POSITIVE_INFINITY)
  const { fontSize = 14 } = StyleSheet.flatten(style) ?? {}
  return (
    <TextInput
      {...rest}
      onLayout={({ nativeEvent }) => setColumn(nativeEvent.layout.width - caret)}
      style={[style, { fontSize: fittingSize(rest.value ?? '', fontSize, column) }]}
    />
  )
}
