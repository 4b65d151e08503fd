import { type ComponentProps, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from './Text'
import { fittingSize } from './textWidth'

type Props = Omit<ComponentProps<typeof Text>, 'children'> & { children: string }

/**
 * A figure on one line. It gets smaller where its column is too narrow, so that no digit is lost. It takes the column's
 * whole width, which must not depend on the figure; `textAlign` moves it to the other end.
 */
export function FittedText({ style, children, ...rest }: Props) {
  const [column, setColumn] = useState(Number.POSITIVE_INFINITY)
  const { fontSize = 14 } = StyleSheet.flatten(style) ?? {}
  const size = fittingSize(children, fontSize, column)
  return (
    <View style={styles.column} onLayout={({ nativeEvent }) => setColumn(nativeEvent.layout.width)}>
      <Text
        {...rest}
        numberOfLines={1}
        // A style of its own costs time in rows that change often, so only a figure that must shrink has one.
        style={size < fontSize ? [style, { fontSize: size }] : style}
      >
        {children}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({ column: { alignSelf: 'stretch' } })
