/*
 * Plays the betting game against a test exchange: rounds, bets and payouts, quotes, stake limits,
 * contract changes and the logout. The tests share one signed-in user and one tracker,
 * `BTCUSDT_1`, and depend on their order: the price of 87000.3 that the first one leaves behind is
 * what later ones expect, and the last one signs the user out.
 */
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { background } from '@/core/timing/background'
import { answered, soon } from '@/testing/soon'
import { endApp, trader } from '@/testing/startApp'
import { startMargin } from '@/testing/startMargin'
import type { Issues } from './Issues'

let app: Awaited<ReturnType<typeof startMargin>>
let tracker: Issues
beforeAll(async () => {
  app = await startMargin()
  await app.session.login(trader)
  await soon(() => app.cfd.game.list.length && app.session.wallet?.toObj.USDT?.money === 25000)
  tracker = app.cfd.game.history.BTCUSDT_1!
})
afterAll(() => endApp(app))

const desk = () => app.exchange.binary
const user = () => app.exchange.users.all[0]!

it.each([1, 2])('follows a round of %i min, bets on it and sees the bets settled', async (interval) => {
  const { game } = app.cfd
  const { market } = app.exchange
  const rounds = game.history[`BTCUSDT_${interval}`]!
  const before = user().spot.free('USDT')
  const release = game.hold()
  rounds.active()
  await soon(() => rounds.current)
  expect(rounds.current!.presellEndTime).toBeGreaterThan(Date.now())
  expect(rounds.current!.commodityName).toBe('BTC;BTC')

  market.setPrice('BTC', 87000)
  await rounds.order(true, '10')
  // Both bets win at 87000.3: the first because the price rose from 87000, this one because the
  // last digit, 3, is among its three, even though it was placed with `false`.
  await rounds.order(false, 20, [1, 3, 5])
  const { endTime } = rounds.current!
  const card = () => game.position.find((round) => round.endTime === endTime && round.interval === interval)
  await soon(() => card()?.list.length === 2)
  await soon(() => app.session.wallet!.toObj.USDT!.money === before.minus(30).toNumber())
  expect(card()).toMatchObject({ period: 60 * interval })

  market.setPrice('BTC', 87000.3)
  desk().tick(endTime)
  await soon(() => card()!.list.every(({ result }) => result === 1))
  // Three digits pay 5.994 times the stake, a plain bet 1.8 times.
  expect(new Set(card()!.list.map(({ income }) => income))).toEqual(new Set([119.88, 18]))
  // Payouts of 18 and 119.88 less the stakes of 30 leave 107.88.
  expect(user().spot.free('USDT').minus(before).toNumber()).toBe(107.88)
  await soon(() => rounds.record.find((round) => round.endTime === endTime)?.endPrice === '87000.3')
  rounds.inactive()
  release()
})

it('lists a new bet, but starts no poll that no screen holds', async () => {
  const { game } = app.cfd
  const later = jest.spyOn(background, 'later')
  await tracker.order(true, 33)
  await soon(() => game.position.some(({ list }) => list.some(({ amount }) => amount === 33)))
  await answered()
  // 2000 is the period of the bet poll in `Game`, so a timer with it would mean that the order had
  // begun polling.
  expect(later).not.toHaveBeenCalledWith(expect.anything(), 2000)
  later.mockRestore()
})

it('shows the price as it moves, and as it moved before', async () => {
  app.cfd.startChart('BTCUSDT')
  await soon(() => tracker.price === 87000.3)
  expect(tracker.gap).toMatch(/^[+-]\d+\.\d\d$/)
  desk().tick(desk().ticksOf('BTCUSDT').at(-1)!.time + 1999)
  await tracker.updateHistory()
  expect(tracker.history.at(-1)).toMatchObject({ price: 87000.3 })
})

it.each([0.5, 501, '', 'abc', Number.NaN, null])('refuses a stake of %j and says why', async (stake) => {
  const before = desk().betsOf(user()).length
  await expect(tracker.order(true, stake)).rejects.toHaveProperty(
    'message',
    expect.stringContaining('1 - 500'),
  )
  expect(desk().betsOf(user())).toHaveLength(before)
})

// Money is rounded down to a whole stake and kept within 1 and 500: 7.9 gives 7, 25000 gives 500,
// and 0.5 still gives 1.
it('offers whole stakes up to what the user has', () => {
  const limits = [
    { money: 25000, max: 500 },
    { money: 7.9, max: 7 },
    { money: 0.5, max: 1 },
  ]
  const coin = Core.Launcher.user.wallet!.toObj.USDT!
  for (const { money, max } of limits) {
    coin.update({ currency: 'USDT', money })
    expect(tracker.sliderRange).toEqual({ min: 1, max })
  }
})

it('begins anew with a new contract only, whose price may have come before the list of products', async () => {
  const { game } = app.cfd
  const { list, history } = game
  await game.start()
  // An equal answer makes `offer` return early, so even the array stays the same object.
  expect(game.list).toBe(list)
  desk().rollOver('CL', 'BTCUSDT')
  await game.start()
  // BTCUSDT keeps its tracker, while CL gets a new one for its new contract. No further quote is
  // needed: the last one is applied again when the list changes.
  expect([game.history.BTCUSDT_1, game.history.CL_1!.price]).toEqual([tracker, tracker.price])
  // `history` is the map from before the change, which still holds the old CL tracker.
  expect(history.CL_1!.price).toBe(0)
})

it('forgets the user at the logout, whatever the exchange still answers', async () => {
  const { game } = app.cfd
  app.exchange.faults.delay = 40
  game.refreshPosition()
  Store.setLogin(false)
  expect(game.position).toEqual([])
  game.refreshPosition()
  // Long enough for an answer delayed by 40 ms to arrive and be dropped.
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(game.position).toEqual([])
  expect(tracker.sliderRange.max).toBe(500)
})
