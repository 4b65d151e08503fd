import { type ComponentProps, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from './Text'
import { textWidth } from './textWidth'

type Props = Omit<ComponentProps<typeof Text>, 'children'> & { children: string }

/**
 * A long code, such as an address, on lines of about one length. People compare its end, which would otherwise stand
 * alone on a line and be missed. The column must have a width of its own.
 */
export function EvenText({ style, children, ...rest }: Props) {
  const [column, setColumn] = useState(Number.POSITIVE_INFINITY)
  const { fontSize = 14 } = StyleSheet.flatten(style) ?? {}
  const width = textWidth(children, fontSize)
  const lines = Math.ceil(width / column)
  return (
    <View onLayout={({ nativeEvent }) => setColumn(nativeEvent.layout.width)}>
      <Text {...rest} style={[style, lines > 1 && { maxWidth: width / lines + fontSize }]}>
        {children}
      </Text>
    </View>
  )
}
