import { compareStructural, computed } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { Text } from '@/components/text/Text'
import type { Reading } from './Reading'

type Props = { read: () => Reading; style?: StyleProp<TextStyle>; testID?: string }

/** A figure that follows the stores by itself, and is drawn again only when it reads differently. */
export const LiveFigure = observer(({ read, style, testID }: Props) => {
  const { text, color } = useMemo(() => computed(read, { equals: compareStructural }), [read]).get()
  return (
    <Text testID={testID} numberOfLines={1} style={[styles.figure, style, !!color && { color }]}>
      {text}
    </Text>
  )
})

const styles = StyleSheet.create({ figure: { fontVariant: ['tabular-nums'] } })
