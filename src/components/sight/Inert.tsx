import type { Ref } from 'react'
import { View, type ViewProps } from 'react-native'

type Props = ViewProps & { ref?: Ref<View>; isInert?: boolean }

/** Holds what can't be seen or pressed now. Neither the Tab key nor a screen reader gets into it. */
export function Inert({ isInert = true, ...rest }: Props) {
  // Only browsers know this property, so React Native's types don't.
  const browserProps = { inert: isInert }
  return <View {...rest} {...browserProps} aria-hidden={isInert} />
}
