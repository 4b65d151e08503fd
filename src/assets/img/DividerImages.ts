import type { ImageRequireSource } from 'react-native'

/** Lines that are stretched to the width where they are drawn: on pages, and on sheets and dialogs. */
export const DividerImages = {
  line2px: require('./divider/line2px.png'),
  line2pxPopup: require('./divider/line2pxPopup.png'),
} satisfies Record<string, ImageRequireSource>
