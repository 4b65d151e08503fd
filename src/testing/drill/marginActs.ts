/*
 * Holds the margin acts as plain objects that test tables spread and complete with a name and
 * either `asks` or `button`. An act first brings the exchange's account into a known state through
 * `holding`, then opens the sheet or list in the app. Its result is read twice, from the exchange
 * with `positions` and from the app with `listed`, so that the drill can compare them.
 */
import { placeMarginTrade, type Terms } from '@exchange/desks/placeMarginTrade'
import { act, screen, within } from '@testing-library/react-native'
import { Platform } from 'react-native'
import { apiPaths } from '@/core/net/apiPaths'
import { Store } from '@/core/Store'
import { Modal } from '@/trade/sheet/panels/Panel'
import { SheetPosition } from '@/trade/sheet/stores/SheetPosition'
import { SheetSettings } from '@/trade/sheet/stores/SheetSettings'
import { quote, type } from '../marginSheet'
import type { OpenApp } from '../openApp'
import { press } from './stage'
import { showOrderSheet, showPositions, tradeMode } from './tradePanel'

// The acts that real and simulated money have in common. They trade the one that the app is set to.

const paths = apiPaths.margin
const code = 'SOLUSDT'
const usualPrice = 100
export const tabs = SheetPosition.MarginTabIndex

/**
 * `Store.isDemo` is read at each call, not on import, so a hook that runs later can still choose
 * the kind of money.
 */
export const positions = ({ exchange, user }: OpenApp) => exchange.margin.positions(user, Store.isDemo)
export const listed = () => tradeMode().engine.position.list

/** An account with these trades and no others. */
export const holding =
  (...trades: Terms[]) =>
  (app: OpenApp) => {
    // Old positions and orders go first and the price is reset before the new trades, so the
    // outcome of an earlier test can't shift the counts. With no terms, the account is left empty.
    const { exchange, user } = app
    const { isDemo } = Store
    for (const { id } of positions(app)) exchange.margin.close(user, id, isDemo)
    for (const { id } of exchange.margin.pending(user)) exchange.margin.revoke(user, id)
    exchange.market.setPrice('SOL', usualPrice)
    // `isDemo` comes last in the spread and therefore wins over the terms.
    for (const terms of trades) placeMarginTrade(exchange, user, code, { ...terms, isDemo })
  }

export function showList(tab: number) {
  tradeMode().SheetPosition.setMarginTabIndex(tab)
  return showPositions(Modal.TYPE_MARGIN)
}

export async function showEditSheet(button: string) {
  await showList(tabs.position)
  await press('Details')
  await press(button)
}

const counted = {
  booked: (app: OpenApp) => positions(app).length,
  known: () => listed().length,
}

const order = {
  ...counted,
  request: paths.open,
  prepare: holding(),
  async open(app: OpenApp) {
    const { engine, MarginPanel } = tradeMode()
    SheetSettings.setIsContractOrderMargin(true)
    MarginPanel.setDirect(true)
    await showOrderSheet(Modal.TYPE_MARGIN, code)
    // This is the imported `quote`, not the method below: a method's name isn't in scope inside
    // its siblings.
    await quote(app, code, usualPrice, () => engine.trade.store[code]?.price)
    type('Margin', '50')
  },
  // Changes only the price that the app holds, not the exchange's: a factor of 1.01 gives 101, and
  // 0 gives 0.
  quote(_app: OpenApp, factor: number) {
    const ticket = tradeMode().engine.trade.store[code]!
    act(() => ticket.update({ symbol: ticket.code, price: usualPrice * factor }))
  },
  amount: 'Margin',
  change: 1,
  success: 'Order placed',
}

const accepted = ['marginTradeOk', `fb_${Platform.OS}_marginTrade_ok`]
export const orderAsked = {
  ...order,
  asks: 'Buy',
  withdrawsConfirm: true,
  events: ['marginTradeLong', 'marginTradeConfirmation', ...accepted],
}
export const orderUnasked = { ...order, button: 'Buy', events: ['marginTradeLong', ...accepted] }

export const close = {
  ...counted,
  request: paths.close,
  prepare: holding({}),
  open: () => showList(tabs.position),
  change: 1,
  success: 'Position closed',
}

/**
 * One position in each direction. Closing both takes the count from 2 to 0, which the drill
 * divides by 2 and so reads as done once.
 */
export const closeAll = { ...close, prepare: holding({}, { isBuy: false }), change: 2 }

export const edit = { success: 'Change successfully', withdrawsConfirm: true }

export const triggers = {
  ...edit,
  request: paths.submitSPSL,
  prepare: holding({}),
  // The search is confined to `tpPrice`, so a PnL field elsewhere on the sheet can't be matched.
  open: () => showEditSheet('TP/SL').then(() => type('PnL', '200', within(screen.getByTestId('tpPrice')))),
  booked: (app: OpenApp) => positions(app)[0]?.ticket.stopProfit,
  known: () => listed()[0]?.stopProfit,
  change: 3,
}
