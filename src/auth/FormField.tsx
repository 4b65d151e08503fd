import type { ComponentProps } from 'react'
import { Input } from '@/components/inputs/Input'
import { appTheme } from '@/core/theme/appTheme'

/** The kit's field, sized for the sign-in and registration pages. */
export const FormField = (props: ComponentProps<typeof Input>) => (
  <Input inputHeight={48} inputFontSize={appTheme.guide.fontSize.M} {...props} />
)
