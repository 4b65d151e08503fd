/*
 * Checks the order ticket and the quote card with a product of two price decimals, margins from 20
 * to 10000 and leverage from 1 to 100. `ticketOf` builds a fresh item and ticket for each call, so
 * cases differ in the configuration and the fee loading they pass in. Login and the loading flag
 * are in the global store, which the tests share, so a test that sets them must put them back.
 */
import { launch } from '@/core/app/Launcher'
import { Core } from '@/core/Core'
import { Loader } from '@/core/loading/Loader'
import { LoginEnded } from '@/core/net/currentLogin'
import { Store } from '@/core/Store'
import { Item, type ProductConfig } from '../products/Item'
import { ownMoney } from '../terms'
import { Chart } from './Chart'
import { type Fees, Modal } from './Modal'

const config: Partial<ProductConfig> = {
  code: 'BTCUSDT',
  contractCode: 'BTC2703',
  currency: 'USDT',
  priceDigit: 2,
  depositList: [20, 10000],
  leverList: [1, 100],
}

function ticketOf(more: Partial<ProductConfig> = {}, need: Fees['need'] = async () => {}) {
  const item = new Item('BTCUSDT')
  item.setConfig({ ...config, ...more })
  return new Modal(item, Core.Req, ownMoney, { need })
}

// Margins and fees are cut to the decimals of USDT, which the cases below expect to be two.
beforeAll(() => launch().app.setCurrency([{ code: 'USDT', scale: 2 }]))

// A margin below the minimum is raised to it, and leverage starts at its own minimum: 20 times 1
// is 20. Without a leverage range the default of 10 stays, so the total is 10 times 10.
it.each([
  [{ depositList: [20, 5000] }, { margin: 20, lever: 1, leverMin: 1, inputTotal: 20 }],
  [
    { depositList: [1, 3000], leverList: undefined },
    { margin: 10, marginMax: 3000, lever: 10, inputTotal: 100 },
  ],
  [{ priceDigit: 3 }, { pricePrecision: 0.001, pricePrecisionList: [1, 0.1, 0.01, 0.001] }],
])('starts from the configuration %j', (more, fields) => {
  expect(ticketOf(more)).toMatchObject(fields)
})

// The answer tells the form whether to replace what was typed. "12." is still being typed, so it
// stores nothing and answers false; the margin therefore stays at the 20 it started with.
it.each<['changePrice' | 'changeMargin' | 'changeLever', number | string, boolean, number | string]>([
  ['changePrice', '', true, 0],
  ['changePrice', '12.', false, 0],
  ['changePrice', -1, false, 0],
  ['changePrice', '12.3456', true, '12.34'],
  ['changePrice', '0.000004', false, '0.000004'],
  ['changePrice', 4e-7, true, '0.0000004'],
  ['changeMargin', '12.', false, 20],
  ['changeMargin', 50000, true, 10000],
  ['changeMargin', 33.339, true, 33.33],
  ['changeMargin', 'abc', true, 0],
  ['changeLever', 150, true, 100],
  ['changeLever', 0, false, 0],
])('%s(%j) answers %j and keeps %j', (operation, value, answer, kept) => {
  const ticket = ticketOf()
  expect(ticket[operation](value)).toBe(answer)
  const field = { changePrice: 'targetPrice', changeMargin: 'margin', changeLever: 'lever' } as const
  expect(ticket[field[operation]]).toBe(kept)
})

// At leverage 10 a loss of half the margin is a price move of 5%, and a profit of twice the margin
// one of 20%: 95 and 120 from 100, mirrored for a sale. The sign of the stop-loss makes no
// difference. Without leverage both prices stay at the opening price.
it.each([
  { isBuy: true, stopLoss: -0.5, prices: [95, 120] },
  { isBuy: true, stopLoss: 0.5, prices: [95, 120] },
  { isBuy: false, stopLoss: -0.5, prices: [105, 80] },
  { isBuy: true, stopLoss: -0.5, lever: 0, prices: [100, 100] },
  { isBuy: true, stopLoss: -0.5, isCross: true, prices: [0, 0] },
])('works out the trigger prices of $stopLoss', ({ isBuy, stopLoss, lever = 10, isCross, prices }) => {
  const ticket = ticketOf()
  ticket.update({ symbol: 'BTC2703', price: 100, prev: 90 })
  ticket.changeDirect(isBuy)
  ticket.changeLever(lever)
  if (isCross) ticket.switchTradeType()
  ticket.calculate(stopLoss, 2)
  expect([ticket.stopLossPrice, ticket.stopProfitPrice]).toEqual(prices)
})

it('takes over the fees whenever they change, to the cent', () => {
  const ticket = ticketOf()
  ticket.changeMargin(150)
  ticket.changeLever(20)
  expect(ticket.charge).toBe('0.00')
  // The rates are set on the product after the ticket was built. 150 times 20 is 3000, and 0.6 per
  // thousand of that is 1.80.
  ticket.link.charge = { chargeUnitList: [1, 0.6] }
  expect([ticket.charge, ticket.total]).toEqual(['1.80', 151.8])
  ticket.link.charge = { chargeUnitList: [1, 0.4] }
  expect(ticket.charge).toBe('1.20')
})

it('cycles its steps', () => {
  const ticket = ticketOf({ leverList: [5, 100] })
  ticket.switchLeverPrecision()
  expect(ticket).toMatchObject({ leverPrecision: 1, leverMin: 5, lever: 5 })
  // A step of 10 lies between the lowest leverage of 5 and the highest of 100, so it becomes the
  // new minimum and lifts the leverage from 5.
  ticket.switchLeverPrecision()
  expect(ticket).toMatchObject({ leverPrecision: 10, leverMin: 10, lever: 10 })
  expect(ticket.precisionRangeLeverage).toEqual(['10', '1'])
  ticket.nextLeveragePresision()
  expect(ticket.leverPrecision).toBe('1')
})

it('sends nothing for a guest, and has no margin without a wallet', () => {
  expect(ticketOf().order()).toBeUndefined()
  Store.setLogin(true)
  expect(ticketOf()).toMatchObject({ marginMaxLatest: 0, precisionRangeMargin: [0, 0] })
  Store.setLogin(false)
})

it('sends nothing, and says nothing, when its user leaves while the fees load', async () => {
  Store.setLogin(true)
  // `needFee` must pass this very object on; another kind of failure would become an error with a
  // text for the user.
  const failure = new LoginEnded()
  await expect(ticketOf({}, () => Promise.reject(failure)).order()).rejects.toBe(failure)
  Store.setLogin(false)
})

it('covers the form while an order waits for the fees, since it goes out as it was pressed', () => {
  Store.setLogin(true)
  // Never settles, so the order is still waiting when the loading flag is read.
  const fees = new Loader({ ask: () => new Promise(() => {}) })
  ticketOf({}, (options) => fees.need(options))
    .order()
    ?.catch(() => {})
  expect(Store.loading).toBe(true)
  Store.setLoading(false)
  Store.setLogin(false)
})

it('shows the market on the card', () => {
  const card = new Chart(ticketOf().link)
  const frame = { symbol: 'BTC2703', price: 98.769, prev: 100, volume: 1 }
  card.update({ ...frame, symbol: 'ETH2703' })
  expect(card).toMatchObject({ isFirstLoading: false, price: 0, crypto: 'BTC' })
  card.update(frame)
  // The rate comes from the uncut price: 98.769 is 1.231% below 100, while 98.76 would give 1.24%.
  // The direction is up because the card's price was 0 before.
  expect(card).toMatchObject({ price: '98.76', isUp: false, rate: '-1.23%', flux: true })
  // The price equals the one shown and only the volume differs, which clears the direction.
  card.update({ ...frame, price: 98.76, volume: 2 })
  expect(card.flux).toBeUndefined()
  // With a previous price of 0 the rate is measured from `close`; the next frame has neither and
  // reads +0.00%.
  card.update({ symbol: 'BTC2703', price: 101.2, prev: 0, close: 100 })
  expect(card).toMatchObject({ rate: '+1.20%', flux: true })
  card.update({ symbol: 'BTC2703', price: 101 })
  expect(card).toMatchObject({ rate: '+0.00%', flux: false })
})
