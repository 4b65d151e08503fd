import { observer } from 'mobx-react-lite'
import { type ReactNode, useRef } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Text } from '../text/Text'
import { type ButtonLook, buttonLook } from './buttonLook'
import { FormShield } from './FormShield'
import { figureJumps } from './figureJumps'
import type { PressableProps } from './Pressable'
import { PressableOpacity } from './PressableOpacity'
import { touchHeight } from './touchTarget'

type Props = ButtonLook &
  Omit<PressableProps, 'style' | 'children' | 'onPress' | keyof ButtonLook> & {
    title?: ReactNode
    children?: ReactNode
    disabled?: boolean
    /**
     * For a button that sends something: shows a spinner in place of the title and takes no presses. Such a button also rests
     * when a figure has jumped.
     */
    loading?: boolean
    /** The server's terms for what it sends, such as a price. It rests when they change: nobody has read them yet. */
    terms?: string
    onPress?: () => void
  }

/** A browser would tell 50 ms late that the finger has come down. */
const atOnce = { delayPressIn: 0 }

/** The label as a single string, if it contains only text. */
function textOf(label: ReactNode) {
  const parts = [label].flat()
  const isText = parts.every((part) => typeof part === 'string' || typeof part === 'number')
  return isText ? parts.join('') : undefined
}

/** The app's button. */
export const FlatButton = observer((props: Props) => {
  const { title, children, disabled = false, loading = false, terms: named, onPress, ...rest } = props
  const sends = props.loading !== undefined
  const terms = sends ? `${figureJumps.count} ${named}` : named
  const look = buttonLook(props, disabled)
  const label = children ?? title
  const text = textOf(label)
  const slop = touchHeight(look.height)
  // On phones no cover that comes up meanwhile stops a press under way: the finger came down on other terms.
  const pressedTerms = useRef<{ terms?: string }>(undefined)
  const handlePress = () => {
    const pressed = pressedTerms.current ?? { terms }
    pressedTerms.current = undefined
    if (pressed.terms === terms) onPress?.()
  }
  return (
    <View style={look.box}>
      <PressableOpacity
        hitSlop={slop}
        accessibilityLabel={text}
        aria-busy={loading}
        {...atOnce}
        {...rest}
        disabled={disabled || loading}
        onPressIn={(event) => {
          pressedTerms.current = { terms }
          rest.onPressIn?.(event)
        }}
        onPress={handlePress}
        style={[styles.button, look.button]}
      >
        {loading && <ActivityIndicator size="small" color={look.title.color} />}
        {!loading && (text === undefined ? label : <Text style={[styles.title, look.title]}>{text}</Text>)}
      </PressableOpacity>
      {sends && <FormShield renewOn={`${loading} ${terms}`} isOff={disabled} slop={slop} />}
    </View>
  )
})

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: { textAlign: 'center' },
})
