/*
 * Runs margin orders, closings, cancellations and edits through the drill. The rows spread a
 * shared act and override what differs. A row with `asks` runs with the questions switched on and
 * goes on to a confirm button; its unasked twin names the sending `button` instead and runs with
 * them off.
 */
import { apiPaths } from '@/core/net/apiPaths'
import { type } from '../marginSheet'
import type { OpenApp } from '../openApp'
import { drill } from './drill'
import {
  close,
  closeAll,
  edit,
  holding,
  listed,
  orderAsked,
  orderUnasked,
  positions,
  showEditSheet,
  showList,
  tabs,
  triggers,
} from './marginActs'

const paths = apiPaths.margin

/**
 * The limit of 90 is away from the usual price of 100, so the trade waits as a pending order that
 * can be cancelled.
 */
const cancel = {
  request: paths.revoke,
  prepare: holding({ limit: 90 }),
  open: () => showList(tabs.orders),
  booked: ({ exchange, user }: OpenApp) => exchange.margin.pending(user).length,
  known: ({ launcher }: OpenApp) => launcher.cfd.order.list.length,
  change: 1,
  success: 'Order canceled',
}

drill([
  { ...orderAsked, name: 'a margin order' },
  { ...orderUnasked, name: 'a margin order, unasked' },
  { ...close, name: 'closing a margin position', asks: 'Close' },
  {
    ...close,
    name: 'closing a margin position, unasked',
    button: 'Close',
    success: 'Position Closed',
    refusal: 'Deletion unsuccessful',
  },
  { ...closeAll, name: 'closing all margin positions', asks: 'Close All' },
  {
    ...closeAll,
    name: 'closing all margin positions, unasked',
    button: 'Close All',
    success: 'Position Closed',
  },
  { ...cancel, name: 'cancelling a margin order', asks: 'Cancel Order' },
  { ...cancel, name: 'cancelling a margin order, unasked', button: 'Cancel Order' },
  {
    ...edit,
    name: 'adding margin',
    request: paths.submitMargin,
    prepare: holding({}),
    // The field exists only once the edit sheet is open, so typing waits for it.
    open: () => showEditSheet('Margin').then(() => type('Margin (USDT)', '25')),
    booked: (app) => positions(app)[0]?.ticket.margin,
    known: () => listed()[0]?.margin,
    change: 25,
    refusal: 'Change unsuccessful',
  },
  {
    ...edit,
    name: 'the leverage of a margin position',
    request: paths.modifyLever,
    prepare: holding({ isCross: true }),
    // Typing 20 counts as one change of 10 only if the position starts with a leverage of 10.
    open: () => showEditSheet('Leverage').then(() => type('Leverage', '20')),
    booked: (app) => positions(app)[0]?.ticket.lever,
    known: () => listed()[0]?.lever,
    change: 10,
  },
  { ...triggers, name: 'the triggers of a margin position' },
])
