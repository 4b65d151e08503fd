import { darkColors, lightColors } from './colors'
import { css } from './css'
import { guide } from './guide'
import { hexa } from './hexa'
import { parseFont } from './parseFont'

/** The app's only theme. It never changes at run time, so styles may read it when their file loads. */
export const appTheme = {
  mode: 'dark' as const,
  /** The active palette. */
  colors: darkColors,
  darkColors,
  lightColors,
  components: { Button: { raised: true, radius: 'sm' as const } },
  css,
  guide,
  utils: { hexa, parseFont },
}
