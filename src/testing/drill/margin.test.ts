import { placeMarginTrade, type Terms } from '@exchange/desks/placeMarginTrade'
import { screen, within } from '@testing-library/react-native'
import { apiPaths } from '@/core/net/apiPaths'
import { MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { Modal } from '@/trade/sheet/panels/Panel'
import { SheetPosition } from '@/trade/sheet/stores/SheetPosition'
import { SheetSettings } from '@/trade/sheet/stores/SheetSettings'
import { quote, type } from '../marginSheet'
import type { OpenApp } from '../openApp'
import { drill } from './drill'
import { press } from './stage'
import { showOrderSheet, showPositions } from './tradePanel'

const paths = apiPaths.margin
const code = 'SOLUSDT'
const tabs = SheetPosition.MarginTabIndex

const positions = ({ exchange, user }: OpenApp) => exchange.margin.positions(user, false)
const listed = ({ launcher }: OpenApp) => launcher.cfd.position.list

/** An account with these trades and no others. */
const holding =
  (...trades: Terms[]) =>
  (app: OpenApp) => {
    const { exchange, user } = app
    for (const { id } of positions(app)) exchange.margin.close(user, id, false)
    for (const { id } of exchange.margin.pending(user)) exchange.margin.revoke(user, id)
    exchange.market.setPrice('SOL', 100)
    for (const terms of trades) placeMarginTrade(exchange, user, code, terms)
  }

function showList(tab: number) {
  SheetPosition.setMarginTabIndex(tab)
  return showPositions(Modal.TYPE_MARGIN)
}

async function showEditSheet(button: string) {
  await showList(tabs.position)
  await press('Details')
  await press(button)
}

const counted = {
  booked: (app: OpenApp) => positions(app).length,
  known: (app: OpenApp) => listed(app).length,
}

const order = {
  ...counted,
  request: paths.open,
  prepare: holding(),
  async open(app: OpenApp) {
    SheetSettings.setIsContractOrderMargin(true)
    MarginPanel.setPanel(code)
    MarginPanel.setDirect(true)
    await showOrderSheet(Modal.TYPE_MARGIN)
    await quote(app, code, 100, () => app.launcher.cfd.trade.store[code]?.price)
    type('Margin', '50')
  },
  change: 1,
  success: 'Order placed',
}

const close = {
  ...counted,
  request: paths.close,
  prepare: holding({}),
  open: () => showList(tabs.position),
  change: 1,
  success: 'Position closed',
}

const closeAll = { ...close, prepare: holding({}, { isBuy: false }), change: 2 }

const cancel = {
  request: paths.revoke,
  prepare: holding({ limit: 90 }),
  open: () => showList(tabs.orders),
  booked: ({ exchange, user }: OpenApp) => exchange.margin.pending(user).length,
  known: ({ launcher }: OpenApp) => launcher.cfd.order.list.length,
  change: 1,
  success: 'Order canceled',
}

const edit = { success: 'Change successfully', withdrawsConfirm: true }

drill([
  { ...order, name: 'a margin order', asks: 'Buy', withdrawsConfirm: true },
  { ...order, name: 'a margin order, unasked', button: 'Buy', isRepeatable: true },
  { ...close, name: 'closing a margin position', asks: 'Close' },
  {
    ...close,
    name: 'closing a margin position, unasked',
    button: 'Close',
    success: 'Position Closed',
    refusal: 'Deletion unsuccessful',
  },
  { ...closeAll, name: 'closing all margin positions', asks: 'Close All' },
  { ...cancel, name: 'cancelling a margin order', asks: 'Cancel Order' },
  { ...cancel, name: 'cancelling a margin order, unasked', button: 'Cancel Order' },
  {
    ...edit,
    name: 'adding margin',
    request: paths.submitMargin,
    prepare: holding({}),
    open: () => showEditSheet('Margin').then(() => type('Margin (USDT)', '25')),
    booked: (app) => positions(app)[0]?.ticket.margin,
    known: (app) => listed(app)[0]?.margin,
    change: 25,
    refusal: 'Change unsuccessful',
  },
  {
    ...edit,
    name: 'the leverage of a margin position',
    request: paths.modifyLever,
    prepare: holding({ isCross: true }),
    open: () => showEditSheet('Leverage').then(() => type('Leverage', '20')),
    booked: (app) => positions(app)[0]?.ticket.lever,
    known: (app) => listed(app)[0]?.lever,
    change: 10,
  },
  {
    ...edit,
    name: 'the triggers of a margin position',
    request: paths.submitSPSL,
    prepare: holding({}),
    open: () => showEditSheet('TP/SL').then(() => type('PnL', '200', within(screen.getByTestId('tpPrice')))),
    booked: (app) => positions(app)[0]?.ticket.stopProfit,
    known: (app) => listed(app)[0]?.stopProfit,
    change: 3,
  },
])
