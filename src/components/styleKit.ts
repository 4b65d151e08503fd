import { appTheme } from '@/core/theme/appTheme'

export { Styles } from './Styles'
/** The sizes of the design. */
export const Guides = appTheme.guide
