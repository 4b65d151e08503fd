/*
 * Checks the wallet inside a whole app that is started anew for each test, against an exchange
 * whose users, prices and faults the tests read and change directly. The setup logs a trader in
 * and waits until balances and permissions have reached the coin records. The wallet loads in the
 * background, so what depends on an answer is awaited with `passes`. Faults hold, refuse or
 * replace the answers of a path, and `opened` adds further wallets that start with whatever is
 * stored by then.
 */
import { renderHook } from '@testing-library/react-native'
import { runInAction } from 'mobx'
import { Core } from '@/core/Core'
import { networkStatus } from '@/core/net/networkStatus'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { keyValueStore } from '@/platform/keyValueStore'
import { answered, passes } from '@/testing/soon'
import { captcha, endApp, startApp, trader } from '@/testing/startApp'
import type { ComplexReq } from '../ComplexReq'
import type { Page } from './answers'
import { useYavroLauncher } from './useYavroLauncher'
import { Wallet } from './Wallet'

let app: Awaited<ReturnType<typeof startApp>>
let wallet: Wallet
beforeEach(async () => {
  // Must come before the app starts, as a new wallet reads its choices from storage: a 'USD' left
  // by one test would replace the default 'CNY' in the next.
  for (const key of ['_currency_', '_yv_fiat', '_yv_crypto']) await keyValueStore.removeItem(key)
  app = await startApp()
  await app.launcher.app.updateCurrency()
  await app.session.login(trader)
  wallet = app.session.wallet!
  // `isUser` comes from the balance list and `transferAble` from a permission request, so both
  // answers are in before a test begins.
  await passes(() => expect(wallet.toObj.BTC).toMatchObject({ isUser: true, transferAble: true }))
})
/**
 * The session knows nothing of these wallets, so they are collected here to be disposed of after
 * the test.
 */
const others: Wallet[] = []
/** Another wallet of the same user, as at the next start. */
function opened() {
  const other = new Wallet(Core.Req)
  others.push(other)
  return other
}
afterEach(async () => {
  // `splice(0)` empties the list while handing over its wallets, so the next test starts with
  // none. Disposing of them stops their reload every minute.
  for (const other of others.splice(0)) other.dispose()
  jest.restoreAllMocks()
  await endApp(app)
})

const user = () => app.exchange.users.all[0]!
/**
 * Reads the exchange's own books, not the wallet, so a transfer can be checked without waiting for
 * the wallet to reload.
 */
const money = (coin: string) => user().spot.free(coin).toNumber()

describe('balances and worth', () => {
  it('provides coins, balances and their sum in USDT', async () => {
    expect(wallet.toFiat.map(({ code }) => code)).toEqual(['CNY', 'USD'])
    expect(wallet.getCryptoWithCode('ETH')).toMatchObject({ money: 4, withdrawAble: true, buyAble: false })
    // The total stays 0 until the rates are in, so a real price is awaited before the sum is
    // compared.
    await passes(() => expect(wallet.toObj.USDT!.rate.BTC).toBeGreaterThan(1))
    const { content } = app.exchange
    const coins = ['USDT', 'BTC', 'ETH', 'SOL', 'XRP']
    const worth = coins.reduce((sum, coin) => sum + money(coin) * content.dollars(coin), 0)
    // Four decimals can be off by up to 0.0001 from the exact sum; three digits here tolerate
    // 0.0005.
    expect(Number(wallet.totalCoin)).toBeCloseTo(worth, 3)
    expect(wallet.totalCoin).toMatch(/\.\d{4}$/)
  })

  it('loads again what changed while it was loading', async () => {
    // This request leaves before the deposit and is still open at the second `update`. That call
    // has to lead to a newer answer, or ETH could stay at 4 instead of 4 + 1 = 5.
    const old = app.exchange.faults.hold('user/asset/list')
    wallet.update()
    await old.arrived
    user().spot.add('ETH', 1)
    wallet.update()
    old.release()
    await passes(() => expect(wallet.toObj.ETH!.money).toBe(5))
  })

  it('has nothing more of a coin that the balance list leaves out', async () => {
    const text = JSON.stringify({ code: 200, data: [{ currency: 'USDT', money: 5 }] })
    app.exchange.faults.refuse('user/asset/list', { text }, 1)
    // With `true` no further load is scheduled, and the pending one is cancelled, so a later full
    // list can't overwrite the result. BTC falls from 0.5 to 0, and the total is 5 USDT at a price
    // of 1.
    await wallet.update(true)
    expect([wallet.toObj.BTC!.money, wallet.totalCoin]).toEqual([0, '5.0000'])
  })

  it('follows the user to another fiat currency and remembers it', async () => {
    await passes(() => expect(wallet.chippayFiatRate.cnyusdt).toBeCloseTo(7.07))
    await wallet.updateFiat('USD')
    const dollar = wallet.toFiat.find(({ code }) => code === 'USD')!
    await passes(() => expect(dollar.rate.USDT).toBe(1))
    await passes(async () => expect(await Storage.getItem('_yv_fiat')).toBe('USD'))
    // The new wallet starts with CNY and changes to USD when its read from storage has finished.
    const next = opened()
    await passes(() => expect(next.fiat).toBe('USD'))
  })

  it('shows the same value after switching to another coin and back', async () => {
    await passes(() => expect(wallet.toObj.USDT!.rate.BTC).toBeGreaterThan(1))
    // Keeps the text shown now; after the way back it has to be exactly the same.
    const { totalCoin } = wallet
    const bitcoins = Number(totalCoin) / Number(wallet.toObj.USDT!.rate.BTC)
    wallet.updateCrypto('BTC')
    // Switching drops the old prices, so the total is 0 until new ones come. The bound would catch
    // the USDT amount being shown as a number of bitcoins.
    expect(Number(wallet.totalCoin)).toBeLessThanOrEqual(bitcoins)
    await passes(() => expect(Number(wallet.totalCoin)).toBeCloseTo(bitcoins, 5))
    wallet.updateCrypto('USDT')
    await passes(() => expect(wallet.totalCoin).toBe(totalCoin))
  })

  it('prices coins for screens, USDT in yuan as the provider pays it', async () => {
    const yuan = wallet.toFiat.find(({ code }) => code === 'CNY')!
    // The server's rate and the provider's price differ on purpose, so the expectations below can
    // tell which of them was used.
    await passes(() => expect([yuan.rate.USDT, wallet.chippayFiatRate.cnyusdt]).toEqual([7.12, 7.07]))
    const { result, rerender } = renderHook(useYavroLauncher)
    const { getWalletFiatRateWithChippay: price, getWalletFiatRate } = result.current
    // The provider's 7.07 applies to USDT in CNY alone: BTC takes the server's rate, and EUR,
    // which has no record, gives undefined.
    expect([price(), price('CNY', 'BTC'), getWalletFiatRate(), price('EUR')]).toEqual([
      7.07,
      yuan.rate.BTC,
      7.12,
      undefined,
    ])
    app.session.logout()
    rerender({})
    // Read from `result.current` again, because the functions taken out above belong to the render
    // before the logout.
    expect(result.current.getWalletFiatRateWithChippay()).toBeUndefined()
  })

  it('takes fiat prices from the spot market once there are any', async () => {
    await wallet.updateFiat('USD')
    const dollar = wallet.toFiat.find(({ code }) => code === 'USD')!
    // The server's answer replaces the whole `rate` of the chosen currency, so it has to be in
    // before spot prices are merged over it.
    await passes(() => expect(dollar.rate.ETH).toBeGreaterThan(1))
    const { ETH } = dollar.rate
    // In USD one USDT counts as 1, so the `when` set up here depends on spot prices alone. It
    // fires once, as soon as there are any.
    await wallet.updateFiatRate()
    runInAction(() => {
      const rows = [
        { code: 'X', baseCurrency: 'SOL', price: '120.5' },
        { code: 'Y', baseCurrency: 'ETH', price: 0 }, // Not quoted yet.
        { code: 'Z', baseCurrency: 'SOL', currency: 'BTC', price: '0.0014' },
        { code: 'V', baseCurrency: 'SOL', currency: 'BUSD', price: '119' },
        { code: 'W', baseCurrency: 'XRP', currency: 'USDC', price: '0.5' },
      ]
      Store.dataSpot = { spot: rows }
    })
    // SOL keeps 120.5 although rows quoted in BTC and BUSD follow it, the USDC row counts for XRP,
    // and the price of 0 leaves ETH at the server's rate.
    expect(dollar.rate).toMatchObject({ SOL: '120.5', XRP: '0.5', ETH })
    // The store is shared by the tests, so the prices are taken out again.
    runInAction(() => {
      Store.dataSpot = {}
    })
  })

  it('asks for nothing once it is disposed of', async () => {
    const connect = jest.spyOn(Core.Req, 'connect')
    const dropped = new Wallet(Core.Req)
    dropped.dispose()
    // The constructor has already begun to read storage. The pause gives that start time to reach
    // its own `update`, which must not send anything either.
    await new Promise((resolve) => setTimeout(resolve, 50))
    await dropped.update()
    expect(connect).not.toHaveBeenCalled()
    expect(dropped.toCrypto).toEqual([])
  })
})

describe('answers that are lost or late', () => {
  // Goes offline first, so that coming back is a real change, which makes unfinished loads ask
  // again.
  function networkReturns() {
    networkStatus.setIsConnect(false)
    networkStatus.setIsConnect(true)
  }

  // Each row gives the path to refuse, how to read the result, and its value before and after. An
  // unknown balance is undefined, as 0 would mean that the user has none; an unknown CNY price
  // reads as 0.
  it.each<[string, (wallet: Wallet) => unknown, unknown, unknown]>([
    ['user/asset/list', ({ toObj }) => toObj.BTC!.money, undefined, 0.5],
    ['home/currency/rates', ({ totalCoin, isTotalKnown }) => isTotalKnown && totalCoin, false, '93314.5300'],
    ['otc365ExchangeRate', ({ chippayFiatRate }) => chippayFiatRate.cnyusdt, 0, 7.07],
    [
      'recharge-currency',
      ({ permissions, toObj }) => permissions.recharge.isKnown && toObj.BTC!.rechargeAble,
      false,
      true,
    ],
    [
      'withdraw-currency',
      ({ permissions, toObj }) => permissions.withdraw.isKnown && toObj.BTC!.withdrawAble,
      false,
      true,
    ],
  ])('asks for %s until it has come', async (path, read, before, after) => {
    app.exchange.faults.refuse(path)
    const other = opened()
    // Rates and permissions are requested only after the coin records are created, so the list is
    // awaited before the refused answers are.
    await passes(() => expect(other.toCrypto).not.toEqual([]))
    await answered()
    expect(read(other)).toBe(before)
    app.exchange.faults.allow(path)
    networkReturns()
    await passes(() => expect(read(other)).toBe(after))
  })

  it('asks the payment provider seldom while that fails', async () => {
    app.exchange.faults.refuse('otc365ExchangeRate')
    const other = opened()
    await passes(() => expect(other.toCrypto).not.toEqual([]))
    await answered()
    // The spy starts after the first failure, so it counts the one request of `updateFiatRate` and
    // would show any repeat within the next 1.6 seconds.
    const asked = jest.spyOn(app.exchange.faults, 'refusalFor')
    other.updateFiatRate()
    await new Promise((resolve) => setTimeout(resolve, 1600))
    expect(asked.mock.calls.filter(([path]) => path.includes('otc365ExchangeRate'))).toHaveLength(1)
  })

  it('shows its balances as soon as there is a coin list, whatever is stored', async () => {
    const { launcher, exchange } = app
    // Nothing, unreadable JSON and an empty list: none of them gives the wallet a coin to start
    // with.
    for (const stored of [null, '{"broken', '[]']) {
      if (stored) await Storage.setItem('_currency_', stored)
      else await keyValueStore.removeItem('_currency_')
      // Empties the app's own list as well, so that the coins can only come from the held request.
      launcher.app.setCurrency([])
      const coins = exchange.faults.hold('currency/list')
      const other = opened()
      await coins.arrived
      await passes(() => expect(other.userAssetList).not.toEqual([]))
      // The balances have arrived, but without records no coin can show them, so the state must
      // not be 'loaded' yet.
      expect(other.balancesState).toBe('loading')
      coins.release()
      // Creating the records applies the balances that are already there. The short limit rules
      // out waiting for the reload a minute later.
      await passes(() => expect(other.toObj.BTC?.money).toBe(0.5), 500)
    }
  })
})

describe('coins that leave', () => {
  /** Sends a code to the user's phone and confirms the operation with it. */
  async function confirmed(operation: ComplexReq, fields: object) {
    // The user's details load separately, and the code can be looked up only by the phone number
    // it went to.
    await passes(() => expect(app.session.user!.phone).toBe(user().fullPhone))
    const { vHash, vCode } = captcha(app.exchange)
    await operation.submitVerify2(vCode, { type: 2, vHash })
    const verifyCode = app.exchange.users.codes.last(user().fullPhone)
    return operation.req_v2({ ...fields, type: 2, verifyCode, withdrawPwd: 'Fund-2026' })
  }
  // `&` and `%` have a meaning in encoded requests; the history has to return them unchanged.
  const withdrawal = { currency: 'USDT', money: '150.5', chain: 'TRX', address: 'T9&x', remark: '50% & more' }

  it('withdraws to an address and records it', async () => {
    await confirmed(wallet.withdrawCoin, withdrawal)
    // 25000 - 150.5.
    expect(money('USDT')).toBe(24849.5)
    const { data } = await wallet.getSpotWalletWithdrawHistory()
    expect(data[0]).toMatchObject({ srcMoney: 150.5, bankCard: 'T9&x', userRemark: '50% & more' })
  })

  it('sends nothing without a fund password, and moves nothing with a wrong one', async () => {
    const connect = jest.spyOn(Core.Req, 'connect')
    await expect(wallet.withdrawCoin.req_v2({ ...withdrawal, type: 1, verifyCode: '1' })).rejects.toThrow()
    // The missing password is noticed before any request. A wrong one, below, is sent and refused
    // by the exchange, with the balance still at 25000.
    expect(connect).not.toHaveBeenCalled()
    const wrong = { ...withdrawal, type: 1, withdrawPwd: 'x', verifyCode: '1' }
    await expect(wallet.withdrawCoin.req_v2(wrong)).rejects.toMatchObject({ message: 'Fund password error' })
    expect(money('USDT')).toBe(25000)
  })

  it('sends to another user', async () => {
    const friend = app.exchange.users.create('x')
    friend.nickname = 'Friend'
    await confirmed(wallet.transferCoin, { currency: 'USDT', money: '20', subName: 'Friend', remark: 'hi' })
    expect([money('USDT'), friend.spot.free('USDT').toNumber()]).toEqual([24980, 20])
    const { data } = await wallet.getExchangeHistory({ currency: 'USDT,BTC' })
    expect(data[0]).toMatchObject({ money: 20, type: 200, userRemark: 'hi' })
  })

  it('moves between spot and margin', async () => {
    await wallet.transferFromSpotToContract('1000')
    // 25000 - 1000 in spot, 5000 + 1000 in margin. The wallet's own record follows later, as the
    // transfer doesn't wait for the reload it starts.
    expect([money('USDT'), user().margin.free('USDT').toNumber()]).toEqual([24000, 6000])
    await passes(() => expect(wallet.toObj.USDT!.money).toBe(24000))
    await wallet.transferFromContractToSpot('500')
    // Only 6000 - 500 = 5500 is left in margin, so this move fails.
    await expect(wallet.transferFromContractToSpot('99999')).rejects.toHaveProperty('message')
    const { data } = await wallet.getContractFundTransferHistory()
    expect(data.slice(0, 2).map(({ type }) => type)).toEqual([200, 100])
  })
})

it('pages histories to their end', async () => {
  const all = async (load: (page: number) => Promise<Page>) => {
    // A set, so that a row delivered on two pages counts once and the number falls short of
    // `total`.
    const ids = new Set<unknown>()
    for (let page = 1; ; page += 1) {
      const { data, total } = await load(page)
      if (!data.length) return [ids.size, total]
      for (const { id } of data) ids.add(id)
    }
  }
  const window = { timeGe: '2020-01-01 00:00:00', timeLe: '2099-01-01 23:59:59' }
  for (const load of [
    (page: number) => wallet.getSpotWalletDepositHistory({ page }),
    (page: number) => wallet.getSpotFundHistory({ page, ...window }),
    (page: number) => wallet.getDepositWithdrawHistory({ page, rows: 5, srcCurrency: 'BTC' }),
    (page: number) => wallet.getSpotFundsHistory({ page, type: 7 }),
  ]) {
    const [count, total] = await all(load)
    // More rows than the first page holds prove that later pages were really read.
    expect(count).toBeGreaterThan((await load(1)).data.length)
    expect(count).toBe(total)
  }
})

it('never reports demo money as real', async () => {
  await passes(() => expect(wallet.money).toBe(5000))
  Store.setIsDemo(true)
  // The free balance and the available amount follow the demo account with its 100000. The
  // transferable amount and the separate totals stay at the live 5000.
  expect(wallet.money).toBe(100000)
  expect(wallet.getAvailableContractMoney()).toBe(100000)
  expect(wallet.getContractTransferAmount()).toBe(5000)
  expect(wallet.getContractTotalSeparately()).toMatchObject({ contractTotal: 5000 })
  Store.setIsDemo(false)
})

it('keeps known chains while it reloads them', async () => {
  const usdt = wallet.toObj.USDT!
  // No chains are known yet, so this call waits for the answer.
  await usdt.updateChains()
  expect(usdt.chain.map(({ mainnet }) => mainnet)).toEqual(['TRX', 'ETH'])
  app.exchange.faults.refuse('/api/setting/chains')
  // With chains known, the promise resolves at once and the failed reload is swallowed. BTC has
  // none, so its caller gets the error.
  await expect(usdt.updateChains()).resolves.toBeUndefined()
  await expect(wallet.toObj.BTC!.updateChains()).rejects.toHaveProperty('message')
  const { data } = await usdt.getAddress({ currency: 'USDT', chain: 'TRX', snapshotContentContainer: true })
  expect(data.address).toMatch(/^T\w{33}$/)
})
