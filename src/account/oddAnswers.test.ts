/*
 * Feeds the app answers that are well-formed JSON with missing, empty or unreadable contents, and
 * checks what the stores make of them. The rule throughout is that an unreadable value never
 * passes for zero or for an empty list: the last good value stays, or the value remains unknown.
 * Every test starts with a signed-in user whose coins and balances have loaded, so there is
 * something to keep. The last group applies the same checks to what is written to storage and read
 * back at the next start.
 */
import { UnreadableAnswer } from '@/core/net/answers'
import { Storage } from '@/core/Storage'
import { answered, passes } from '@/testing/soon'
import { endApp, restartApp, startApp, trader } from '@/testing/startApp'

let app: Awaited<ReturnType<typeof startApp>>
// The coins are loaded before the login, and the wait for the balance of 25000 makes sure that
// later tests replace a reload and not the first load.
beforeEach(async () => {
  app = await startApp()
  await app.launcher.app.updateCurrency()
  await app.session.login(trader)
  await passes(() => expect(app.session.wallet?.toObj.USDT?.money).toBe(25000))
  await answered()
})
afterEach(() => endApp(app))

/**
 * Replaces one answer under a successful code, so that only the contents are at fault. The request
 * after it gets the exchange's real answer again.
 */
const answerOnce = (path: string, answer: object) =>
  app.exchange.faults.refuse(path, { text: JSON.stringify({ code: 200, ...answer }) }, 1)

it.each([
  ['none', null],
  ['only zeros', { USDT: 0, BTC: '0' }],
])(
  'has no total when the rates have %s, and asks again',
  async (_, data) => {
    const wallet = app.session.wallet!
    // Leaves USDT first, so that the switch back below asks for rates and meets the spoiled
    // answer.
    wallet.updateCrypto('BTC')
    await answered()
    answerOnce('currency/rates', { data })
    wallet.updateCrypto('USDT')
    await answered()
    // The 0 is only a placeholder here. `isTotalKnown` tells it from a real total of nothing.
    expect([wallet.isTotalKnown, wallet.totalCoin]).toEqual([false, 0])
    // The store has to ask again by itself, which takes longer than usual; the test's own limit is
    // raised to 8000 for that.
    await passes(() => expect(wallet.totalCoin).toBe('93314.5300'), 4500)
  },
  8000,
)

it('keeps its coins when an answer has none, and asks again', async () => {
  const coins = app.launcher.app
  const { list } = coins.currency
  answerOnce('currency/list', { data: [] })
  expect((await coins.updateCurrency()).status).toBe('none')
  // Compares by identity: the list must not even be replaced by an equal copy.
  expect(coins.currency.list).toBe(list)
})

// Null, a bare text and a row without money are dropped one by one, and the text '7.5' becomes a
// number. One bad row doesn't cost the others.
it('takes the good rows of the balances', async () => {
  const wallet = app.session.wallet!
  answerOnce('user/asset/list', {
    data: [null, 'x', { currency: '__proto__' }, { currency: 'USDT', money: '7.5' }],
  })
  await wallet.update(true)
  expect(wallet.userAssetList).toEqual([{ currency: 'USDT', money: 7.5 }])
  expect(wallet.toObj.USDT?.money).toBe(7.5)
})

it('never takes a balance that it cannot read for 0', async () => {
  const wallet = app.session.wallet!
  const total = wallet.totalCoin
  const [usdt, btc] = ['USDT', 'BTC'].map((currency) => ({ currency, money: null }))
  // With no readable row at all, the total stays as it was.
  answerOnce('user/asset/list', { data: [usdt, btc] })
  await wallet.update(true)
  expect(wallet.totalCoin).toBe(total)
  // Now BTC has a real 0 and is taken, while USDT is still unreadable and keeps its 25000. The
  // choice is made for each coin, not for the whole answer.
  answerOnce('user/asset/list', { data: [usdt, { ...btc, money: 0 }] })
  await wallet.update(true)
  expect([wallet.toObj.USDT?.money, wallet.toObj.BTC?.money]).toEqual([25000, 0])
})

// Null in place of the whole list counts as holding nothing, unlike null as the money within a
// row.
it('takes a missing list of balances for an empty one', async () => {
  const wallet = app.session.wallet!
  answerOnce('user/asset/list', { data: null })
  await wallet.update(true)
  expect([wallet.toObj.USDT?.money, wallet.totalCoin]).toEqual([0, '0.0000'])
})

it('knows no balance until it can read one, and the total of the others', async () => {
  const { exchange, session } = app
  const coins = [
    { currency: 'USDT', money: null },
    { currency: 'BTC', money: 1 },
  ]
  // These faults have no count, so they also spoil whatever is asked again while the test waits.
  const answers = {
    'asset/list': { data: coins },
    'user/detail': { user: { contractMoney: null, userId: 1 } },
  }
  // A new login creates new stores, so no earlier balance is left to fall back on.
  session.logout()
  for (const [path, answer] of Object.entries(answers))
    exchange.faults.refuse(path, { text: JSON.stringify({ code: 200, ...answer }) })
  await session.login(trader)
  await passes(() => expect([session.wallet?.toObj.BTC?.money, session.user?.userId]).toEqual([1, 1]))
  const { USDT, ETH } = session.wallet!.toObj
  // USDT was listed but unreadable and stays undefined. ETH wasn't listed, which means that the
  // account holds none.
  expect([USDT?.money, ETH?.money]).toEqual([undefined, 0])
  // One BTC is held, so the total is the price of one BTC; the unknown USDT is left out and
  // doesn't block it.
  await passes(() => expect(Number(session.wallet!.totalCoin)).toBe(exchange.content.dollars('BTC')))
  // Who has never used the margin account has nothing on it.
  expect(session.user).toMatchObject({ contractMoney: 0, contractLucky: 0, contractGame: 0 })
})

it('knows no balances before the coins', async () => {
  const { launcher, session } = app
  session.logout()
  // The coins must be gone from memory and from storage, and their request must fail, or the
  // wallet would find them again.
  launcher.app.setCurrency([])
  await Storage.removeItem('_currency_')
  app.exchange.faults.refuse('currency/list')
  await session.login(trader)
  // The rows of the balances do arrive. Without coins to match them with, the state is still
  // 'failed'.
  await passes(() => expect(session.wallet?.userAssetList).not.toEqual([]))
  expect(session.wallet?.balancesState).toBe('failed')
})

it('keeps the margin balance when an answer has none', async () => {
  const user = app.session.user!
  await passes(() => expect(user.contractMoney).toBe(5000))
  answerOnce('user/detail', { user: { contractMoney: null, username: 'New' } })
  await user.keepUpdate()
  // The name from the same answer is taken, so only the missing balance is passed over.
  expect([user.username, user.contractMoney]).toEqual(['New', 5000])
})

it('never takes earn orders that it cannot read for none', async () => {
  const unreadable = [{ id: 1, currency: 'USDT', purchasedAmount: null }]
  // The list has a row, but its amount is null. Dropping the row would look like an account
  // without orders, so the update rejects.
  answerOnce('order/current/list', { list: unreadable })
  await expect(app.session.earn!.updateEarnOrderCurrentList()).rejects.toThrow()
  answerOnce('order/history/page', { data: unreadable, total: 1 })
  const query = { pageNum: 1, pageSize: 20, type: 0, statusList: [0] }
  expect(await app.launcher.api.earn.fetchOrderHistoryPage(query)).not.toHaveProperty('data.length')
})

it('fails a daily profit without figures and keeps the last', async () => {
  const profit = app.session.dailyProfit!
  await profit.updateData()
  const before = profit.overviewData
  answerOnce('daily/profit', { data: null })
  await expect(profit.updateData()).rejects.toBeInstanceOf(UnreadableAnswer)
  // Compared by contents with the overview from before the failed update.
  expect(profit.overviewData).toEqual(before)
})

it('fails a text in place of referral figures, rows or settings', async () => {
  const [agent, user] = [app.session.agent!, app.session.user!]
  const { contRatio } = agent
  for (const path of ['home/account', 'team/list', 'setting/detail']) answerOnce(path, { data: 'text' })
  await expect(agent.account()).rejects.toBeInstanceOf(UnreadableAnswer)
  const query = { page: 1, rows: 20, dateGe: '2019-12-29', dateLe: '2030-01-01' }
  await expect(agent.getTeamList(query)).rejects.toBeInstanceOf(UnreadableAnswer)
  // Unlike the two calls above, this one resolves on an unreadable answer; the unchanged `tp`
  // shows that nothing was taken.
  await user.refreshSetting()
  expect([agent.contRatio, user.tp]).toEqual([contRatio, 10])
})

it('reads the settings again when the answer to a change is lost', async () => {
  const user = app.session.user!
  // The server makes the change and only its answer is lost, so the call rejects although `tp` is
  // 3 there. Reading the settings again brings both sides together.
  app.exchange.faults.loseAnswer('setting/update')
  await expect(user.changeSettings(() => ({ tp: 3 }))).rejects.toBeDefined()
  await passes(() => expect(user.tp).toBe(3))
})

describe('what is kept for the next start', () => {
  const coins = [{ code: 'USDT', scale: 1e9 }, { code: 'BTC', scale: '8' }, null]
  // The scale 1e9 is left out while its coin stays, the text '8' becomes 8, and the null row
  // disappears.
  const checkedCoins = [{ code: 'USDT' }, { code: 'BTC', scale: 8 }]

  it('is checked before it is written', async () => {
    answerOnce('currency/list', { data: coins })
    answerOnce('user/detail', { user: { avatar: { url: 1 }, username: 7 } })
    await app.launcher.app.updateCurrency()
    await app.session.user!.keepUpdate()
    expect(app.session.user).toMatchObject({ avatarSorce: undefined, username: '7' })
    expect(JSON.parse((await Storage.getItem('_currency_'))!)).toEqual(checkedCoins)
    // The picture's address is a number and is written as null; the name 7 is written as a text.
    expect(JSON.parse((await Storage.getItem('_user_detail'))!)).toEqual({ avatar: null, username: '7' })
  })

  it('is checked again when an earlier version wrote it', async () => {
    await Storage.setItem('_currency_', JSON.stringify(coins))
    await Storage.setItem('_user_detail', JSON.stringify({ avatar: 5, username: 'Kept' }))
    // With both requests refused, what the user and the coins show after the restart can only come
    // from storage.
    for (const path of ['currency/list', 'user/detail']) app.exchange.faults.refuse(path)
    Object.assign(app, restartApp())
    await Promise.all([app.launcher.app.start(), app.session.start()])
    await passes(() => expect(app.session.user).toMatchObject({ avatarSorce: undefined, username: 'Kept' }))
    expect(app.launcher.app.currency.list).toEqual(checkedCoins)
  })
})
