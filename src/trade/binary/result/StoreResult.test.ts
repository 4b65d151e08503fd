/*
 * Runs a new Result against a simulated exchange and checks which settled bets it announces. A bet
 * is announced when one poll sees it open and a later one sees it settled, so the tests place
 * bets, poll, end the round and poll again.
 */
import { Store } from '@/core/Store'
import { type OpenApp, openApp } from '@/testing/openApp'
import { soon } from '@/testing/soon'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { Result } from './StoreResult'

let app: OpenApp
let result: Result
beforeAll(async () => {
  app = await openApp()
  await soon(() => app.launcher.game.list.length)
})
beforeEach(() => {
  BinaryPanel.setChart('BTCUSDT_1')
  // The app and its user outlast each test, so the memory of open bets must start empty.
  result = new Result()
})
afterAll(() => app.end())

function bet(amount: number, buy: boolean) {
  app.exchange.market.setPrice('BTC', 87000)
  app.exchange.binary.place(app.user, 'BTCUSDT', 1, { amount, buy, digits: [] })
}

function rise() {
  app.exchange.market.setPrice('BTC', 87100.5)
  app.exchange.binary.endRound('BTCUSDT', 1)
}

async function win() {
  bet(10, true)
  await result.getData()
  rise()
}

it('sums a batch in decimals', async () => {
  for (const amount of [3, 3, 3, 3, 3]) bet(amount, true)
  bet(12, false)
  await result.getData()
  expect(result.isVisible).toBe(false)
  rise()
  await result.getData()
  // At a rate of 1.8 the five winning stakes of 3 pay 27 and the losing 12 pays nothing, so 27
  // less the stakes of 27 is exactly 0.
  expect(result).toMatchObject({ isVisible: true, income: 0, sumData: [{ amount: 27, endPrice: '87100.5' }] })
})

it('does not announce bets that are already settled when first seen', async () => {
  await result.getData()
  bet(10, true)
  rise()
  await result.getData()
  expect(result.isVisible).toBe(false)
})

it('announces a win once, also when an older answer comes late', async () => {
  bet(10, true)
  await result.getData()
  const held = app.exchange.faults.hold('/api/quiz/history')
  const late = result.getData()
  await held.arrived
  rise()
  await result.getData()
  expect(result).toMatchObject({ isVisible: true, income: 8 })
  result.setIsVisible(false)
  held.release()
  await late
  // Had the late answer been applied, the bet would count as open again and this poll would
  // announce it twice.
  await result.getData()
  expect(result.isVisible).toBe(false)
})

it('drops the answer for a product that has left the page', async () => {
  await win()
  const asked = result.getData()
  // The product changes while the answer is still on its way.
  BinaryPanel.setChart('ETHUSDT_1')
  await asked
  expect(result.isVisible).toBe(false)
})

it('keeps nothing for the next user', async () => {
  await win()
  await result.getData()
  expect(result.isVisible).toBe(true)
  Store.setLogin(false)
  expect(result).toMatchObject({ isVisible: false, sumData: [], dataLastTime: [] })
})
