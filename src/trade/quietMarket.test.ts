// Loaded later, it would replace the fake clock's frames with its own, one every millisecond.
import 'react-native-worklets'
import { press, settle, wait } from '@/testing/drill/stage'
import { showOrderSheet } from '@/testing/drill/tradePanel'
import { type } from '@/testing/marginSheet'
import { type OpenApp, openApp } from '@/testing/openApp'
import { soon, stopClock } from '@/testing/soon'
import { watchSockets } from '@/testing/watchSockets'
import { Modal } from './sheet/panels/Panel'

const { TYPE_SPOT, TYPE_MARGIN, TYPE_BINARY, TYPE_PERPETUAL } = Modal
const questions = ['confirmPlace', 'gameConfirm', 'spotConfirmPlace', 'perpetualConfirmPlace']

let app: OpenApp
const spotOrders = () => app.exchange.spot.received(app.user)
const marginTrades = () => app.exchange.margin.positions(app.user, false)
const bets = () => app.exchange.binary.betsOf(app.user)
const perpetuals = () => app.exchange.perpetual.account(app.user).holdings

beforeAll(async () => {
  stopClock()
  watchSockets()
  app = await openApp()
  await soon(() => app.launcher.game.list.length)
  await app.session.user!.changeSettings(() => Object.fromEntries(questions.map((name) => [name, false])))
  app.exchange.perpetual.account(app.user).isAccepted = true
  await app.launcher.perpetual.updateAgreement()
})
afterAll(() => app.end())

// Nothing is traded: the only prices are those that the exchange tells when a product is opened.
it.each([
  ['spot', TYPE_SPOT, 'SOLUSDT_CC', 'Total', '100', 'Buy', spotOrders],
  ['margin', TYPE_MARGIN, 'SOLUSDT', 'Margin', '50', 'Buy', marginTrades],
  ['Flarion', TYPE_BINARY, 'BTCUSDT_1', 'Invest (USDT)', '10', 'Up', bets],
  ['perpetual', TYPE_PERPETUAL, 'BTC-USDT', 'Amount', '0.1', 'Buy', perpetuals],
] as const)('takes a %s order on a product that has stood still for a minute', async (...row) => {
  const [, kind, code, field, amount, button, booked] = row
  await showOrderSheet(kind, code)
  const sent = jest.spyOn(WebSocket.prototype, 'send').mockClear()
  for (let time = 0; time < 60; time += 2) await wait()
  // The three quote channels ask for nothing meanwhile. The private one has other commands.
  const commands = sent.mock.calls.map(([text]) => String(text)).filter((text) => text.includes('cmid'))
  expect(commands).toEqual(Array(15).fill('{"cmid":3000}'))
  type(field, amount)
  await press(button)
  await settle()
  expect(booked()).toHaveLength(1)
})
