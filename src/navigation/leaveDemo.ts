import { Store } from '@/core/Store'
import { navigator } from './route/navigator'

const settleTime = 1000

/** Ends demo mode after a swipe back, unless the swipe has left a product page open: that one would turn real. */
export function leaveDemo() {
  if (!Store.isDemo) return
  setTimeout(() => {
    if (!navigator.stack()?.includes('productPage')) Store.setIsDemo(false)
  }, settleTime)
}
