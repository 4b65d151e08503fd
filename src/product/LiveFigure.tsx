import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { useLive } from '@/components/sight/useLive'
import { Text } from '@/components/text/Text'
import type { Reading } from './Reading'

type Props = { read: () => Reading; style?: StyleProp<TextStyle>; testID?: string }

/** A figure that observes the stores itself, and re-renders only when its text or colour changes. */
export const LiveFigure = observer(({ read, style, testID }: Props) => {
  const { text, color } = useLive(read)
  return (
    <Text testID={testID} numberOfLines={1} style={[styles.figure, style, !!color && { color }]}>
      {text}
    </Text>
  )
})

const styles = StyleSheet.create({ figure: { fontVariant: ['tabular-nums'] } })
