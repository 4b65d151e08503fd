import { pageFont } from '@/platform/pageFont'

/** The style rule that gives a page of ours the app's typeface, as "IBMPlexSans". */
export function fontFace() {
  const address = pageFont(require('@expo-google-fonts/ibm-plex-sans/400Regular/IBMPlexSans_400Regular.ttf'))
  return `@font-face { font-family: IBMPlexSans; font-display: swap; src: url("${address}"); }`
}
