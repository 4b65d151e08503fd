/*
 * Runs the market lists, the favourites and the home rankings against the test exchange that
 * `startApp` provides. Prices are set on the exchange and published as frames, and the tests poll
 * with `soon` until rows or subscriptions have caught up. Switches, stars, stored tab and engines
 * live in modules that all tests share, so a test that stars a product takes the star away again,
 * and lists are hidden at the end to release their subscriptions.
 */
import type { Exchange } from '@exchange/Exchange'
import { runInAction } from 'mobx'
import { AppState } from 'react-native'
import { Core } from '@/core/Core'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { Lang } from '@/core/language/Lang'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { QuoteSubscription } from '@/core/sockets/QuoteSubscription'
import { soon } from '@/testing/soon'
import { startApp } from '@/testing/startApp'
import { Binary } from './Binary'
import { Favor } from './Favor'
import { HomeList } from './home/HomeList'
import { ProductList } from './list/ProductList'
import { Margin } from './Margin'
import { PageController } from './PageController'
import { Perpetual } from './Perpetual'
import type { MarketRow } from './rows/MarketRow'
import { Spot } from './Spot'
import { HOME_TAB_INDEX, TAB_INDEX } from './TAB_INDEX'

const { FAVORITE, MARGIN, BINARY, SPOT, PERPETUAL } = TAB_INDEX
let exchange: Exchange

/**
 * Spot has no switch here, which is why its rows survive `switchAll(false)` below.
 */
const switchAll = (isOn: boolean) => {
  RemoteConfig.setMarginEnable(isOn)
  RemoteConfig.setBinaryEnable(isOn)
  RemoteConfig.setPerpetualEnable(isOn)
  RemoteConfig.setFuturesEnable(isOn)
}

beforeAll(async () => {
  exchange = (await startApp()).exchange
  // The address exists only once `startApp` has resolved, and it has to be set before the
  // subscriptions below.
  process.env.EXPO_PUBLIC_DOMAIN = exchange.url
  // Here the sockets let the frames of all products pass.
  Storage.setCurrentPage('assetsTab')
  Store.addSpotGroup('defSpotFavor', ['BTCUSDT_CC', 'ETHUSDT_CC'])
  await Lang.setup()
  switchAll(true)
  QuoteSubscription.subscribeMargin()
  QuoteSubscription.subscribeSpotPerp()
  // Rows read before the engines and the game list have arrived would be missing, so no test
  // starts earlier.
  await soon(() => Store.cfd && Store.spot && Store.perpetual && Core.Launcher.game.list.length)
})
afterAll(async () => {
  // The engines' clocks run for as long as the process does.
  globalThis.requestAnimationFrame = () => 0
  await exchange.stop()
  await new Promise((resolve) => setTimeout(resolve, 50))
})
// One test switches products off and leaves them so; each test starts with all of them on again.
beforeEach(() => switchAll(true))

const names = (rows: MarketRow[]) => rows.map(({ extra }) => extra.chartKey)

/** The exchange's prices arrive in the lists while one of them is in view. */
async function quote(asset: string, price: number) {
  // This changes the price on the exchange only; the lists learn of it from the frames published
  // next. Nothing here waits for their arrival, so callers follow up with `soon`.
  exchange.market.setPrice(asset, price)
  exchange.quotes.publish([...exchange.market.instruments.values()], Date.now())
}

describe('a row', () => {
  let hide: (() => void)[]
  beforeAll(async () => {
    // `show` returns the function that ends the view. No list is opened for BINARY, whose tab
    // follows the margin code, as the subscription test below expects.
    hide = [MARGIN, SPOT, PERPETUAL].map((tabindex) =>
      new ProductList(new PageController({ tabindex }), `row${tabindex}`).show(),
    )
    // An empty list gives an undefined `row`, which counts as not quoted yet, so this also waits
    // for the rows themselves.
    await soon(() => [Margin, Spot, Perpetual].every(({ latestAllData: [row] }) => row?.isQuoted))
    await quote('BTC', 87123.4)
    await soon(() =>
      [Margin, Spot, Perpetual].every(({ latestAllData }) => Number(priceOf(latestAllData)) === 87123.4),
    )
  })
  afterAll(() => {
    for (const end of hide) end()
  })
  // The prefix fits BTCUSDT, BTCUSDT_CC and BTC-USDT alike. The constant may stand below
  // `beforeAll`, since the hook runs only after the whole describe body has been evaluated.
  const priceOf = (rows: MarketRow[]) => rows.find(({ extra }) => extra.chartKey.startsWith('BTC'))?.price

  // The rows are given as functions because this table is built while tests are collected, before
  // any hook has loaded a product.
  it.each<[string, () => MarketRow[], object]>([
    [
      'BTCUSDT',
      () => Margin.latestAllData,
      {
        type: 'margin',
        subType: '数字货币',
        linkId: 'BTCUSDT',
        favorKey: '@favor:margin',
        name: ['BTC', 'USDT', '/{0}'],
      },
    ],
    [
      'CL2703',
      () => Margin.latestData.data.deriv!,
      { linkId: 'CL', linkCode: 'CL2703', name: ['Crude Oil', 'USDT', '/{0}'] },
    ],
    [
      'BTCUSDT_1',
      () => Binary.latestAllData,
      { linkId: 'BTCUSDT', favorCode: 'BTCUSDT1', name: ['BTC', 1, '-{0}m'], price: '87,123.4' },
    ],
    [
      'BTCUSDT_2',
      () => Binary.latestAllData,
      { linkId: 'BTCUSDT2', linkCode: 'BTCUSDT_2', favorCode: 'BTCUSDT2' },
    ],
    [
      'BTCUSDT_CC',
      () => Spot.latestData.data.Gray!,
      { subType: 'Gray', name: ['BTC', 'USDT', '/{0}'], price: '87,123.4' },
    ],
    [
      'BTC-USDT',
      () => Perpetual.latestAllData,
      { check: true, name: ['BTC', 'USDT', '/{0}'], price: '87,123.4' },
    ],
  ])('names and prices %s', (code, rows, facts) => {
    // Only the listed facts are compared. A code without a row gives undefined, which fails the
    // match.
    expect(rows().find(({ extra }) => extra.chartKey === code)?.extra).toMatchObject(facts)
  })

  it('speaks the language of the app', async () => {
    // A function, so that each expectation reads the row again after the change of language.
    const gold = () => Margin.latestData.data.deriv!.find(({ id }) => id === 'GC')!.extra.name[0]
    await Lang.setLanguage('zh-CN')
    expect(gold()).toBe('黄金')
    await Lang.setLanguage('en-US')
    expect(gold()).toBe('Gold')
  })

  it('goes with its product when that is switched off', () => {
    RemoteConfig.setFuturesEnable(false)
    // Only the group of futures goes; the other margin groups stay, and a code that is gone is
    // answered with an empty object, not undefined.
    expect(Object.keys(Margin.latestData.data)).toEqual(['数字货币', 'ustock'])
    expect(Margin.findByCode('AAPL').code).toBe('AAPL')
    expect(Margin.findByCode('CL2703')).toEqual({})
    switchAll(false)
    expect([Margin, Binary, Perpetual].map(({ latestAllData }) => latestAllData)).toEqual([[], [], []])
    expect(Spot.latestAllData).toHaveLength(13)
  })

  it('goes on to the next month with its future, and keeps its star', () => {
    const { total, data } = Core.Launcher.cfd
    // The starred month is not the one on show. `pairFacts` takes a kept code as a month of the
    // future when only digits follow the id: CL2702 is "CL" and "2702", so the row of CL2703 has
    // the star.
    Favor.toggleMarketFavor('@favor:margin', 'CL2702')
    expect(names(Margin.latestData.favor)).toEqual(['CL2703'])
    total.CL!.setConfig({ contractCode: 'CL2704' })
    data.create(['CL'])
    expect(names(Margin.latestData.favor)).toEqual(['CL2704'])
    Favor.toggleMarketFavor('@favor:margin', 'CL2701')
    // `favorCode` is the kept code that the row matched, which can differ from the code it shows.
    // No month may stay behind: any kept CL month would star the row again.
    Favor.toggleMarketFavor('@favor:margin', Margin.latestData.favor[0]!.extra.favorCode)
    expect(Margin.latestData.favor).toEqual([])
  })
})

/** The app's subscriptions, sampled with one product of each kind. */
const held = () =>
  Object.entries({ margin: 'BTCUSDT', spot: 'BTCUSDT_CC', perpetual: 'BTC-USDT' })
    .filter(([, code]) => exchange.quotes.subscriptions.some(({ rows }) => rows.includes(code)))
    .map(([kind]) => kind)
    .join()

describe('a list of products', () => {
  const star = (kind: string, code: string) => Favor.toggleMarketFavor(`@favor:${kind}`, code)

  it('follows only what it shows', async () => {
    const list = new ProductList(new PageController(), 'market')
    // Lists of earlier tests may still be letting go of their codes; an empty answer means that
    // none of the sampled codes is followed.
    await soon(() => held() === '')
    const hide = list.show()
    await soon(() => held() === 'margin')
    for (const [tab, kinds] of [
      [SPOT, 'spot'],
      [PERPETUAL, 'perpetual'],
      [FAVORITE, 'spot'],
      [BINARY, 'margin'],
    ] as const) {
      list.changeTab(tab)
      await soon(() => held() === kinds)
    }
    hide()
    await soon(() => held() === '')
    list.changeTab(SPOT)
    // There is no change to poll for when nothing should happen, so a fixed wait gives a wrong
    // subscription time to show up.
    await new Promise((resolve) => setTimeout(resolve, 50))
    expect(held()).toBe('')
  })

  it('pauses while the app is in the background', async () => {
    const listen = jest.spyOn(AppState, 'addEventListener')
    const hide = new ProductList(new PageController({ tabindex: SPOT }), 'market').show()
    // The last registered listener is the one that `show` has just added; calling it stands in for
    // the phone's report.
    const tell = listen.mock.lastCall![1]
    // A phone can report "active" for an app that was never in the background.
    for (const state of ['active', 'background'] as const) tell(state)
    await soon(() => held() === '')
    tell('active')
    await soon(() => held() === 'spot')
    hide()
    await soon(() => held() === '')
  })

  it('tells the sockets its tab each time it comes into view', () => {
    const list = new ProductList(new PageController({ tabindex: PERPETUAL }), 'market')
    // Opens the list and hides it at once. The home list then stores its own tab, so the second
    // `show` has to store PERPETUAL again although the list's tab never changed.
    list.show()()
    new HomeList().handleTabChange(HOME_TAB_INDEX.LOSERS)
    expect(Storage.getMarketTab()).toBe(HOME_TAB_INDEX.LOSERS)
    const hide = list.show()
    expect(Storage.getMarketTab()).toBe(PERPETUAL)
    hide()
  })

  it('shows all favourites when those of the open group are gone', async () => {
    star('margin', 'BTCUSDT')
    star('spot', 'ETHUSDT_CC')
    const list = new ProductList(new PageController({ tabindex: FAVORITE }), 'market')
    const hide = list.show()
    expect(Favor.tabKeys).toEqual(['all', 'margin', 'spot'])
    // Index 2 of the keys above is "spot".
    list.changeGroup(2)
    expect(list.rows.at(0)?.extra).toMatchObject({ chartKey: 'ETHUSDT_CC', isFavorAll: false })
    await soon(() => held() === 'spot')
    // This was the only spot star, so its group disappears and the index goes from 2 back to 0,
    // where the margin star is the one row left.
    list.toggleRow('@favor:spot', 'ETHUSDT_CC')
    expect([list.page.favorSubIndex, list.rows.length]).toEqual([0, 1])
    expect(list.rows.at(0)?.extra).toMatchObject({ chartKey: 'BTCUSDT', isFavorAll: true })
    await soon(() => held() === 'margin')
    // Futures join while the list is open.
    star('perpetual', 'ETH-USDT')
    await soon(() => held() === 'margin,perpetual')
    // With both remaining stars gone, the list turns to offering suggestions.
    star('margin', 'BTCUSDT')
    star('perpetual', 'ETH-USDT')
    expect(list.isOffering).toBe(true)
    hide()
  })
})

it('suggests favourites to a user who has some only when no engine can still show them', () => {
  // No product has this code, so the user has a favourite but no row for it. That counts as
  // nothing to show only while the perpetual engine is there to tell.
  Favor.toggleMarketFavor('@favor:perpetual', 'DELISTED')
  expect(Favor.hasDefFavor).toBe(true)
  runInAction(() => Object.assign(Store, { perpetual: false }))
  expect(Favor.hasDefFavor).toBe(false)
  // Brings back the engine and removes the star, since later tests share both.
  Store.initPerpetual()
  Favor.toggleMarketFavor('@favor:perpetual', 'DELISTED')
})

it('drops no frames of the market tab when the home list follows the remote switches', () => {
  const home = new HomeList()
  home.handleTabChange(HOME_TAB_INDEX.FAVORITE)
  // Has to come after `handleTabChange`, which stores the home list's own tab.
  Storage.setMarketTab(PERPETUAL)
  home.handleSwitches(true)
  expect([home.getIsGainersTab(), Storage.getMarketTab()]).toEqual([true, PERPETUAL])
})

it('ranks the open margin products on the home tab', async () => {
  const home = new HomeList()
  home.handleTabChange(HOME_TAB_INDEX.GAINERS)
  const hide = home.show()
  // The arrays are taken once and read again after each quote, so they have to stay current by
  // themselves.
  const [favorites, gainers, losers, volume] = home.getData()
  await soon(() => gainers!.length === 5)
  // The frames after a change of tab would be left to the new tab.
  Storage.setIsTabChange(false)
  // Far-off prices make the order certain: LTC leads gainers and volume, XRP leads the losers.
  await quote('LTC', 900)
  await quote('XRP', 0.01)
  const first = (rows = gainers) => rows!.at(0)?.extra.chartKey
  await soon(() => first() === 'LTCUSDT' && first(losers) === 'XRPUSDT' && first(volume) === 'LTCUSDT')
  // A holiday that spans the present closes the product. The config is changed in place, so
  // `isOpenNow` may still hold an answer for the same object for 1000 ms; the wait of 1100 ms
  // outlasts it.
  Object.assign(Core.Launcher.cfd.total.LTCUSDT!.config, { holiday: '2020-01-01,2999-01-01' })
  await new Promise((resolve) => setTimeout(resolve, 1100))
  await quote('LTC', 901)
  await soon(() => first() !== 'LTCUSDT')
  expect(names([0, 1, 2, 3, 4].map((place) => volume!.at(place)!))).not.toContain('LTCUSDT')
  // Holds only because the tests above took back their stars.
  expect(favorites).toHaveLength(0)
  hide()
})
