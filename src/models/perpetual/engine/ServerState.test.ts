/*
 * Checks on a whole opened app that late or older answers don't overwrite newer state. The cases
 * share one app, signed in and started once, so each builds on the state that the one before has
 * left. An answer is held back, something newer happens, and the values seen after its release are
 * collected.
 */
import { autorun } from 'mobx'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { type OpenApp, openApp } from '@/testing/openApp'
import { answered, soon } from '@/testing/soon'

const [btc, eth] = ['BTC-USDT', 'ETH-USDT'] as const

let app: OpenApp
const perpetual = () => app.launcher.perpetual
const use = (code: string) => perpetual().setConfigData({ code, editMode: PERPETURL.EDIT_MODE_TYPES.OPEN })
const markPrice = (code: string) => perpetual().deal[code]!.flagPrice

beforeAll(async () => {
  app = await openApp({ page: 'perpetualPage' })
  await perpetual().startInfo('test')
  await perpetual().updateAgreement()
})
afterAll(() => app.end())

async function moveMarkPrice() {
  const { exchange } = app
  exchange.market.setPrice('BTC', 91_000)
  exchange.tick()
  await soon(() => markPrice(btc) === exchange.perpetual.contract(btc).mark.toFixed(1))
}

/** Every value that a screen would have shown meanwhile. */
async function shownWhile(read: () => unknown, act: () => void) {
  const shown = new Set()
  // Runs at once and again on each change, so the set holds the value from before the act too, and
  // even one that is soon corrected.
  const end = autorun(() => shown.add(read()))
  act()
  await answered()
  end()
  return [...shown]
}

it.each<[string, string, () => unknown, () => unknown, () => unknown]>([
  ['the mark price of a frame', 'commonInfo/btc-usdt', () => use(btc), moveMarkPrice, () => markPrice(btc)],
  [
    'an agreement that the user has accepted',
    'getAgreement',
    () => perpetual().updateAgreement(),
    () => perpetual().setAccept(),
    () => perpetual().isAccept,
  ],
  ['another contract in use', 'commonInfo/btc-usdt', () => use(btc), () => use(eth), () => markPrice(eth)],
])('an answer from before does not overwrite %s', async (_, path, ask, change, read) => {
  const held = app.exchange.faults.hold(path)
  ask()
  // The request must have arrived before the change, or its answer wouldn't be the older one.
  await held.arrived
  await change()
  // One value means that the late answer changed nothing, not even briefly.
  expect(await shownWhile(read, held.release)).toHaveLength(1)
})

it('takes no price from the details of a contract, which may be older than the last frame', async () => {
  const text = JSON.stringify({ code: 200, data: { symbol: 'btc-usdt', flagPrice: '1' } })
  app.exchange.faults.refuse('contractDetail/btc-usdt', { text }, 1)
  const shown = await shownWhile(
    () => perpetual().total[btc]!.live.flagPrice,
    () => use(btc),
  )
  expect(shown).not.toContain('1')
})
