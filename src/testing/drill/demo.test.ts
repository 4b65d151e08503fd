/*
 * Runs the shared margin acts through the drill with the app set to demo money.
 */
import { Store } from '@/core/Store'
import { drill } from './drill'
import { close, closeAll, orderAsked, orderUnasked, triggers } from './marginActs'

drill([
  { ...orderAsked, name: 'a demo order' },
  { ...orderUnasked, name: 'a demo order, unasked' },
  { ...close, name: 'closing a demo position', asks: 'Close' },
  { ...close, name: 'closing a demo position, unasked', button: 'Close', success: 'Position Closed' },
  { ...closeAll, name: 'closing all demo positions', asks: 'Close All' },
  {
    ...closeAll,
    name: 'closing all demo positions, unasked',
    button: 'Close All',
    success: 'Position Closed',
  },
  { ...triggers, name: 'the triggers of a demo position' },
])

// `drill` has registered its own `beforeAll` first, so the app is already open here, and no act
// has run yet.
beforeAll(() => Store.setIsDemo(true))
