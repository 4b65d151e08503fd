import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ownSecret } from '@/components/inputs/ownSecret'
import { Text, TextInput } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { walletStyles } from '../walletStyles'
import { Field } from './Field'

export type TextFieldProps = ComponentProps<typeof TextInput> & {
  label: string
  aside?: string
  /** Shown inside the box, after the text. */
  control?: ReactNode
  note?: string
}

/** A labelled text box. The keyboard changes nothing of what is typed: these are addresses, names and amounts. */
export const TextField = ({ label, aside, control, note, ...input }: TextFieldProps) => (
  <Field label={label} aside={aside}>
    <View style={walletStyles.box}>
      <TextInput
        accessibilityLabel={label}
        placeholderTextColor={appTheme.colors.grey7}
        autoCapitalize="none"
        autoComplete={input.secureTextEntry ? ownSecret : 'off'}
        autoCorrect={false}
        returnKeyType="done"
        {...input}
        style={[styles.input, input.style]}
      />
      {control}
    </View>
    {!!note && <Text style={walletStyles.caption}>{note}</Text>}
  </Field>
)

const styles = StyleSheet.create({
  input: { flex: 1, minWidth: 0, height: '100%', padding: 0, fontSize: 14 },
})
