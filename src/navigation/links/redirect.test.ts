/*
 * Sends links through `redirect` and looks at the navigation that results, if there is one. One
 * app with margin and binary trading enabled serves all tests, first signed out, then signed in
 * for the nested group. The order matters: the last test makes requests fail and signs in again,
 * so cases that need complete lists belong before it.
 */
import { runInAction } from 'mobx'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { Lang } from '@/core/language/Lang'
import { Store } from '@/core/Store'
import * as cookies from '@/platform/cookies'
import { answered, soon } from '@/testing/soon'
import { trader } from '@/testing/startApp'
import { startMargin } from '@/testing/startMargin'
import { MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { redirect } from './redirect'

// Without cookies there is no page token, so the lottery link leads to the login until a test
// below supplies one.
jest.mock('@/platform/cookies', () => ({ readCookies: jest.fn(async () => ({})) }))

let app: Awaited<ReturnType<typeof startMargin>>
beforeAll(async () => {
  app = await startMargin()
  RemoteConfig.setMarginEnable(true)
  RemoteConfig.setBinaryEnable(true)
  // While the announcements are unknown, every id is let through; the case that refuses
  // announcement 1 needs them loaded.
  await app.launcher.app.updateNotices()
  // The options link finds its code in this list, so the list must have arrived.
  await soon(() => app.cfd.game.list.length)
})
afterAll(async () => {
  app.session.logout()
  // The engine's clocks run for as long as the process does.
  globalThis.requestAnimationFrame = () => 0
  await app.exchange.stop()
  // A frame requested before the replacement may still run once. This leaves time for it, and the
  // next one it asks for never comes.
  await new Promise((resolve) => setTimeout(resolve, 50))
})

const navigate = jest.fn()
/**
 * Gives the arguments of the first navigation that the link caused, or undefined if there was
 * none. The mock is shared, so without clearing it an earlier link's call would be returned.
 */
async function opened(...link: string[]) {
  navigate.mockClear()
  await redirect(navigate, ...(link as []))
  return navigate.mock.calls[0]
}

const nothing = undefined
const login = ['loginPage']

// Route names are matched in their exact case, so "MarketTab" opens nothing but "marketTab" does.
// Extra slashes don't hide a route: the withdrawal link still asks a stranger to sign in. A
// picture passes by its ending in either case, as "banner.PNG" does, but not with a scheme in
// front, even if it ends in ".png".
it.each([
  ['', nothing],
  ['//', nothing],
  ['?img=a.png', nothing],
  ['MarketTab', nothing],
  ['toString', nothing],
  ['marketTab/anything', ['marketTab', {}]],
  ['forgetPage', nothing],
  ['deleteAccountPage', nothing],
  ['c2cTradePage', nothing],
  ['//withdrawPage//USDT/', login],
  ['productPage/nothing', nothing],
  ['productPage/ETHUSDT', ['productPage', { chart: 'ETHUSDT' }]],
  ['optionsPage/BTCUSDT', ['optionsPage', { uid: 'BTCUSDT_1' }]],
  ['announcementDetail/9001', ['announcementDetail', { id: '9001' }]],
  ['announcementDetail/1', nothing],
  ['activityDetailPage/lotteryEvent', login],
  ['activityDetailPage/spring?img=banner.svg', nothing],
  ['activityDetailPage/spring?img=javascript:alert(1)//.png', nothing],
  ['activityDetailPage/spring?img=%20java%0Ascript:alert(1)//.png', nothing],
  ['activityDetailPage/spring?img=httpx:open', nothing],
  ['activityDetailPage/spring?img=banner.PNG', ['activityDetailPage', { url: 'banner.PNG' }]],
])('opens for a stranger, with "%s", %j', async (path, expected) => {
  const call = await opened(path)
  // A case names just the parameters it is about. One without any, such as the login, expects the
  // route alone.
  if (expected)
    expect(call).toEqual([expected[0], ...(expected[1] ? [expect.objectContaining(expected[1])] : [])])
  else expect(call).toBeUndefined()
})

it('gives the product to the page that it opens', async () => {
  await opened('productPage/SOLUSDT')
  expect(MarginPanel.chart).toBe('SOLUSDT')
  // The panel is global, so the chart would otherwise stay set for the tests that follow.
  MarginPanel.unsetChart()
})

it('takes pictures and links in the language of the app', async () => {
  // Entries are separated by semicolons, one for each language. Chinese takes the second;
  // Portuguese finds none of its own here and gets the first. The button's text is passed on
  // whole.
  const link = ['activityDetailPage/x', 'a.png;b.png', 'Go;去', 'about;faqPage'] as const
  const inLanguage = async (language: string) => {
    runInAction(() => Object.assign(Lang, { language }))
    return (await opened(...link))?.[1]
  }
  expect(await inLanguage('zh-CN')).toMatchObject({ url: 'b.png', btnText: 'Go;去', btnLink: 'faqPage' })
  expect(await inLanguage('pt-BR')).toMatchObject({ url: 'a.png', btnLink: 'about' })
})

describe('signed in', () => {
  beforeAll(async () => {
    await app.session.login(trader)
    const { wallet, payment } = app.session
    // Until both have arrived, an unknown coin is given the benefit of the doubt, and the refusals
    // below would fail.
    await soon(() => payment?.quotas.length && wallet?.toCrypto.some(({ rechargeAble }) => rechargeAble))
  })

  // The transfer page gets USDT whatever coin the link names. A payment link opens only if its
  // provider is the first that the exchange offers for that coin and currency.
  it.each([
    ['withdrawPage/USDT', ['withdrawPage', { coin: 'USDT' }]],
    ['withdrawPage/NONE', nothing],
    ['transferPage/BTC', ['transferPage', { coin: 'USDT' }]],
    ['buyPage/BTC', ['buyPage', { coin: 'BTC' }]],
    ['currencyPage/BTC', ['currencyPage', { coin: 'BTC' }]],
    ['currencyPage/NONE', nothing],
    ['PaymentMethod/BTC/USD/banxa', ['PaymentMethod', { coin: 'BTC', fait: 'USD', code: 'banxa' }]],
    ['PaymentMethod/BTC/USD/other', nothing],
  ])('opens with "%s" %j', async (path, expected) => {
    expect(await opened(path)).toEqual(expected)
  })

  it('opens nothing when the payment providers can not be asked', async () => {
    // The failed request is caught and counts as no provider, which can't equal the link's code.
    app.exchange.faults.refuse('payments', { status: 500 })
    expect(await opened('PaymentMethod/BTC/USD/banxa')).toBeUndefined()
  })

  it('takes the token of the web pages along', async () => {
    jest.mocked(cookies.readCookies).mockResolvedValue({ TOKEN: 'secret' })
    expect((await opened('activityDetailPage/lotteryEvent'))?.[1]).toMatchObject({ token: 'secret' })
    expect(Store.login).toBe(true)
  })

  it('lets the page find out what is not known yet', async () => {
    // The refusals must come before the new login, so that it can't learn which coins can be
    // deposited or bought.
    for (const path of ['recharge-currency', 'recharge/supports']) app.exchange.faults.refuse(path)
    app.session.logout()
    await app.session.login(trader)
    await answered()
    for (const path of ['withdrawPage/BTC', 'buyPage/BTC', 'currencyPage/BTC'])
      expect(await opened(path)).toEqual([path.split('/')[0], { coin: 'BTC' }])
    // The list of coins itself did arrive, so a coin that isn't in it is still refused.
    expect(await opened('currencyPage/NONE')).toBeUndefined()
  })
})
