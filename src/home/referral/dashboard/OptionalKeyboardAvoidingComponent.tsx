/*
 * Wraps its children in a KeyboardAvoidingView when useAvoiding is set, and in a plain View
 * without the behavior otherwise.
 */
import { KeyboardAvoidingView, type KeyboardAvoidingViewProps, View } from 'react-native'

type Props = KeyboardAvoidingViewProps & { useAvoiding: boolean }

/**
 * Changing useAvoiding while mounted swaps the element type, so React mounts the children anew and
 * their state is lost.
 */
export const OptionalKeyboardAvoidingComponent = ({ useAvoiding, behavior, ...rest }: Props) =>
  useAvoiding ? <KeyboardAvoidingView behavior={behavior} {...rest} /> : <View {...rest} />
