import { type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { View, type ViewProps } from 'react-native'
import { keepFocus } from '@/platform/focus'

type Props = ViewProps & {
  ref?: Ref<View>
  isInert?: boolean
  /** For what is covered for a while: the control that had the focus gets it back. */
  keepsFocus?: boolean
}

/** Holds what can't be seen or pressed now. Neither the Tab key nor a screen reader gets into it. */
export function Inert({ ref, isInert = true, keepsFocus = false, ...rest }: Props) {
  const view = useRef<View>(null)
  useImperativeHandle(ref, () => view.current!, [])
  useEffect(
    () => (isInert && keepsFocus && view.current ? keepFocus(view.current) : undefined),
    [isInert, keepsFocus],
  )
  // Only browsers know this property, so React Native's types don't.
  const browserProps = { inert: isInert }
  return <View {...rest} ref={view} {...browserProps} aria-hidden={isInert} />
}
