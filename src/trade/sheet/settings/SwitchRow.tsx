/*
 * Draws a caption beside a switch and forwards a press on the row to the switch's handle, so both
 * ways of pressing end in `handlePress`. The row is kept out of accessibility and tab focus, which
 * leaves the switch as the one control, labelled with the caption.
 */
import { useRef } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import type { PressHandle } from '@/components/press/PressableOpacity'
import { Switch } from '@/components/press/Switch'
import { Text } from '@/components/text/Text'

type Props = { text: string; value: boolean; onFlip: () => void }

/** A setting that is on or off. The whole row takes the press. */
export function SwitchRow({ text, value, onFlip }: Props) {
  const control = useRef<PressHandle>(null)
  // The switch hands over its animation, which starts only after the setting has been flipped.
  const handlePress = (animate: () => void) => {
    onFlip()
    animate()
  }
  return (
    <Pressable accessible={false} tabIndex={-1} style={styles.row} onPress={() => control.current?.press()}>
      <Text style={styles.text}>{text}</Text>
      <Switch innerRef={control} accessibilityLabel={text} value={value} onPress={handlePress} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 13 },
  text: { flex: 1 },
})
