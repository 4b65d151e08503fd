import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useReducer } from 'react'
import { ActivityIndicator, type Insets, StyleSheet, View } from 'react-native'
import { onKeyboardRise } from '@/platform/keyboard'
import { Text } from '../text/Text'
import { type ButtonLook, buttonLook } from './buttonLook'
import { DoubleTapShield } from './DoubleTapShield'
import type { PressableProps } from './Pressable'
import { PressableOpacity } from './PressableOpacity'
import { touchHeight } from './touchTarget'

type Props = ButtonLook &
  Omit<PressableProps, 'style' | 'children' | 'onPress' | keyof ButtonLook> & {
    title?: ReactNode
    children?: ReactNode
    disabled?: boolean
    /** For a button that sends something: shows a spinner in place of the title and takes no presses. */
    loading?: boolean
    /** The answer isn't in yet. A button may show its spinner for longer. */
    isAwaiting?: boolean
    onPress?: () => void
  }

/** The label as a single string, if it contains only text. */
function textOf(label: ReactNode) {
  const parts = [label].flat()
  const isText = parts.every((part) => typeof part === 'string' || typeof part === 'number')
  return isText ? parts.join('') : undefined
}

/** Over a button that sends something: when it comes up, when the answer is in, and when the keyboard has lifted it. */
function SendShield({ isAwaiting, slop }: { isAwaiting: boolean; slop: Insets }) {
  const [lifts, noteLift] = useReducer((count: number) => count + 1, 0)
  useEffect(() => onKeyboardRise(noteLift), [])
  return <DoubleTapShield renewOn={`${isAwaiting} ${lifts}`} slop={slop} />
}

/** The app's button. */
export const FlatButton = observer((props: Props) => {
  const { title, children, disabled = false, loading = false, isAwaiting = loading, onPress, ...rest } = props
  const look = buttonLook(props, disabled)
  const label = children ?? title
  const text = textOf(label)
  const slop = touchHeight(look.height)
  return (
    <View style={look.box}>
      <PressableOpacity
        hitSlop={slop}
        accessibilityLabel={text}
        aria-busy={loading}
        {...rest}
        disabled={disabled || loading}
        onPress={() => onPress?.()}
        style={[styles.button, look.button]}
      >
        {loading && <ActivityIndicator size="small" color={look.title.color} />}
        {!loading && (text === undefined ? label : <Text style={[styles.title, look.title]}>{text}</Text>)}
      </PressableOpacity>
      {props.loading !== undefined && <SendShield isAwaiting={isAwaiting} slop={slop} />}
    </View>
  )
})

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: { textAlign: 'center' },
})
