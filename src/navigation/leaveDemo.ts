import { Store } from '@/core/Store'
import { navigator } from './route/navigator'

const settleTime = 1000

/** Ends demo mode after a swipe back, unless a product page is still open: it would switch to real money. */
export function leaveDemo() {
  if (!Store.isDemo) return
  setTimeout(() => {
    if (!navigator.stack()?.includes('productPage')) Store.setIsDemo(false)
  }, settleTime)
}
