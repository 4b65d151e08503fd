/*
 * Copies a text to the clipboard and shows a translated message.
 */
import { clipboard } from '@/platform/clipboard'
import { toastMsgShow } from './toastMsgShow'

export function copyText(text: string, t: (key: string) => string) {
  clipboard.copy(text).catch(() => {})
  toastMsgShow(t('app.copySuccessfully'))
}
