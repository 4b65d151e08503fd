/*
 * Wraps the platform's text field with the app's font handling and text colour. A caller can
 * replace the label, which defaults to the placeholder, but not the fixed font scaling.
 */
import type { ComponentProps, Ref } from 'react'
import { TextInput as PlatformTextInput, StyleSheet } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { parseFont } from '@/core/theme/parseFont'
import { useIsHeld } from '../press/HeldForm'

/** The platform's text field, as `innerRef` hands it out. */
export type Field = PlatformTextInput

type Props = Omit<ComponentProps<typeof PlatformTextInput>, 'ref' | 'allowFontScaling'> & {
  innerRef?: Ref<Field>
}

/**
 * `useIsHeld` stands first in the `||`, because a hook must run at every render, whatever
 * `readOnly` says.
 */
export const TextInput = ({ innerRef, style, ...rest }: Props) => (
  <PlatformTextInput
    accessibilityLabel={rest.placeholder}
    {...rest}
    readOnly={useIsHeld() || rest.readOnly}
    ref={innerRef}
    allowFontScaling={false}
    style={parseFont([{ color: appTheme.colors.black }, StyleSheet.flatten(style)])}
  />
)
