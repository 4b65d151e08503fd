/*
 * Completes a look with a column layout and larger spacing, then leaves showing it to
 * toastMsgShow.
 */
import { Screen } from '../theme/Screen'
import type { ToastLook } from './ToastLook'
import { toastMsgShow } from './toastMsgShow'

/** A taller toast, with an icon above its text. */
export function toastWithIcon(message: unknown, look: ToastLook, act?: string) {
  // The caller's styles are spread last, so they override these defaults key by key.
  const taller: ToastLook = {
    ...look,
    style: { flexDirection: 'column', alignItems: 'center', paddingTop: 18, ...look.style },
    contentContainerStyle: {
      paddingHorizontal: 18,
      paddingTop: 10,
      paddingBottom: 18,
      width: Screen.screenWidth - 40,
      ...look.contentContainerStyle,
    },
    text1Style: { lineHeight: 22, fontSize: 14, ...look.text1Style },
  }
  toastMsgShow(message, taller, act)
}
