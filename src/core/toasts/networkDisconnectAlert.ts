import i18next from 'i18next'
import { toastMsgShow } from './toastMsgShow'

const quietTime = 180000
let lastShown = 0

/** Shows the offline message: at most every three minutes, or at once with `false`. */
export function networkDisconnectAlert(isThrottled = true) {
  if (isThrottled) {
    if (Date.now() - lastShown <= quietTime) return
    lastShown = Date.now()
  }
  toastMsgShow(i18next.t('network.disconnect'))
}
