import i18next from 'i18next'
import { Store } from '@/core/Store'
import { toastDone } from '@/core/toasts/toastDone'

/** Goes back to real money and tells the user so. Nothing happens outside demo mode. */
export function endDemo() {
  if (!Store.isDemo) return
  Store.setIsDemo(false)
  toastDone(i18next.t('home.more.liveTrading'))
}
