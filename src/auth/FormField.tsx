import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { Input } from '@/components/inputs/Input'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'

/** The kit's field, sized for the sign-in and registration pages. Its placeholder is its only label there. */
export const FormField = (props: ComponentProps<typeof Input>) => (
  <Input
    inputHeight={48}
    inputFontSize={appTheme.guide.fontSize.M}
    placeholderTextColor={appTheme.colors.grey5}
    rightIconContainerStyle={styles.control}
    {...props}
  />
)

// The controls have a margin of their own, which would end them before the line under the field.
const styles = StyleSheet.create({ control: { marginRight: -Screen.w(20) } })
