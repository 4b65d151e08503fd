/*
 * Checks what `MyWebview` gives to the page it shows: signatures, the login token, the language
 * and the support address. `MockPage` takes the place of the real web view and keeps its latest
 * props in `view`. The tests then play the page: they call `view.onMessage` and
 * `view.onNavigation`, or run `view.beforeLoad` in a bare script context, and read the app's
 * answers from `posted`. A test has to render before it uses `ask` or `load`, since both work on
 * `view`.
 */
import { runInNewContext } from 'node:vm'
import { act, render } from '@testing-library/react-native'
import { runInAction } from 'mobx'
import { useImperativeHandle } from 'react'
import { Biometrics } from '@/auth/Biometrics'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { initI18n } from '@/core/language/initI18n'
import { Store } from '@/core/Store'
import type { WebPageProps } from '@/platform/WebPage'
import { startApp } from '@/testing/startApp'
import { MyWebview } from './MyWebview'
import { ActivityDetail } from './pages/ActivityDetail'
import { SupportPage } from './pages/SupportPage'

const posted: string[] = []
let view: WebPageProps
/**
 * Fills the ref that `MyWebview` passes down; with an empty one, `handleMessage` would return
 * before it answers anything.
 */
function MockPage(props: WebPageProps) {
  view = props
  useImperativeHandle(props.ref, () => ({ postMessage: (text) => posted.push(text), goBack() {} }))
  return null
}
jest.mock('@/platform/WebPage', () => ({ WebPage: (props: WebPageProps) => <MockPage {...props} /> }))

/**
 * `foreign` has our host name in its query only, so a check that merely searched the address for
 * the name would let it through.
 */
const { c2c, foreign } = { c2c: 'https://yavro.test/c2c/?1', foreign: 'https://evil.test/?yavro.test' }
let app: Awaited<ReturnType<typeof startApp>>
beforeAll(async () => {
  process.env.EXPO_PUBLIC_DOMAIN = 'https://yavro.test'
  process.env.EXPO_PUBLIC_SINGLE_PAGE_DOMAIN = 'https://pages.yavro.test'
  await initI18n('en-US')
  app = await startApp()
  // `answerPasskey` needs all three, or it answers "fail" even to a page of ours.
  runInAction(() =>
    Object.assign(Biometrics, {
      isPasskeyAvailable: true,
      isLocalDeviceHavePasskey: true,
      credentialId: 'id',
    }),
  )
  // `SupportPage` renders no web view without this address.
  RemoteConfig.setCsDomain('https://chat.test/')
})
afterAll(() => app.exchange.stop())

const sign = jest.spyOn(Biometrics, 'signDataWithPrivateKey_c2c')
beforeEach(() => {
  posted.length = 0
  // Set up again for each test, because one of them swaps in a signing that takes its time.
  sign.mockReset().mockImplementation(async ({ current }) => current?.postMessage('signature'))
})
/**
 * Without `from`, `handleMessage` takes the view's `source` as the sender.
 */
const ask = (message: unknown, from?: string) => act(() => view.onMessage(JSON.stringify(message), from))
const pages = {
  own: <MyWebview source={c2c} />,
  chosen: <MyWebview source="https://prize.test/" />,
  activity: <ActivityDetail route={{ params: { url: foreign } }} />,
  support: <SupportPage />,
}

// The host has to match as a whole. One address only begins with our host, and another carries it
// as the user name before the "@", where the real host comes after. `about:blank` has an empty
// host, which `ownHosts` filters out of its list.
it.each<[keyof typeof pages, string | undefined, boolean]>([
  ['own', undefined, true],
  ['own', c2c, true],
  ['own', 'https://pages.yavro.test/any', true],
  ['own', foreign, false],
  ['own', 'https://yavro.test.evil.test/', false],
  ['own', 'https://yavro.test@evil.test/', false],
  ['own', 'about:blank', false],
  ['chosen', 'https://prize.test/next', true],
  ['activity', undefined, false],
  ['activity', foreign, false],
  ['activity', 'https://pages.yavro.test/any', true],
  ['support', 'https://chat.test/', false],
])('in the view "%s" a page at %s gets a signature: %s', (name, from, isSigned) => {
  render(pages[name])
  ask({ cmd: 'passkey' }, from)
  expect(sign).toHaveBeenCalledTimes(isSigned ? 1 : 0)
  if (isSigned) expect(posted).toEqual(['signature'])
  else expect(JSON.parse(posted[0]!).data.result).toBe('fail')
})

it('keeps a signature from the page that has taken the place of the one that asked', () => {
  render(pages.own)
  // The view moves on between the question and the answer, as it may while the user is still
  // confirming.
  sign.mockImplementation(async ({ current }) => {
    view.onNavigation?.({ address: foreign, canGoBack: true })
    current?.postMessage('signature')
  })
  ask({ cmd: 'passkey' })
  expect(posted).toEqual([])
})

it('hands on only the messages that it does not answer itself', () => {
  const onPageMessage = jest.fn()
  render(<MyWebview source={c2c} webViewProps={{ onPageMessage }} />)
  act(() => view.onMessage('TOKEN=1'))
  // The first two are valid JSON but no objects, `c2c` is dropped, and in the last `cmd` wins over
  // `type`.
  for (const message of [null, 7, { type: 'c2c' }, { cmd: 'passkeyState', type: 'historyChange' }])
    ask(message)
  expect(posted).toEqual(['{"cmd":"passkeyState","data":{"state":"available"}}'])
  expect(onPageMessage).not.toHaveBeenCalled()
  ask({ type: 'historyChange' })
  expect(onPageMessage).toHaveBeenCalledWith({ type: 'historyChange' })
})

/** What the script does in a page of that host. */
function load(host?: string) {
  const kept: Record<string, string> = {}
  const document = { cookie: '' }
  const window = { postMessage() {} }
  const localStorage = { setItem: (name: string, value: string) => Object.assign(kept, { [name]: value }) }
  // Without a host the script finds no `location` at all, which its `typeof` check has to survive.
  const location = host && { location: { host } }
  runInNewContext(view.beforeLoad, { document, window, localStorage, ...location })
  return { cookie: document.cookie, ...kept } as Record<string, string>
}

it('gives the login token to the pages of the exchange alone, and no value can add to the script', () => {
  // The quote, the line separator and the closing tag must all reach the cookie as plain text.
  const token = '");document.cookie="stolen\u2028</script>'
  const script = 'localStorage.setItem("own", "1")'
  render(<MyWebview source={c2c} token={token} webViewProps={{ beforeLoadScript: script }} />)
  const given = { lang: 'en-US', own: '1', csUrl: expect.stringMatching(/^https:\/\/chat\.test\/\?eid=/) }
  for (const host of ['yavro.test', 'pages.yavro.test'])
    expect(load(host)).toEqual({ cookie: `TOKEN=${token};Path=/`, ...given })
  for (const host of ['evil.test', undefined]) expect(load(host)).toEqual({ cookie: '', ...given })
})

it('tells the support chat who the user is, and nothing of one who has been signed out', () => {
  runInAction(() => Object.assign(app.session, { user: { username: 'Ann', userId: 7 } }))
  const metadata = () => {
    render(pages.own)
    return JSON.parse(load().csUrl!.split('&metadata=')[1]!)
  }
  act(() => Store.setLogin(true))
  expect(metadata()).toEqual({ name: 'Ann', userId: '7' })
  // The user's record stays in place; only the login flag changes, and the name and id become
  // empty texts.
  act(() => Store.setLogin(false))
  expect(metadata()).toEqual({ name: '', userId: '' })
})
