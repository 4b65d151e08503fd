/*
 * Drives LoginStore without a page, against the test exchange, with a spy for the toasts and a
 * fake navigation. A new store per test keeps typed text apart, but the remembered accounts live
 * in keyValueStore and have to be removed before each test.
 */
import Toast from 'react-native-toast-message'
import { Store } from '@/core/Store'
import { keyValueStore } from '@/platform/keyValueStore'
import { endApp, startApp, trader } from '@/testing/startApp'
import { LoginStore } from './Login'

let app: Awaited<ReturnType<typeof startApp>>
let toast: jest.SpyInstance
beforeEach(async () => {
  toast = jest.spyOn(Toast, 'show').mockImplementation(() => {})
  app = await startApp()
  for (const key of ['email', 'countryCode', 'phone']) await keyValueStore.removeItem(`@user:login:${key}`)
})
afterEach(async () => {
  await endApp(app)
})

/**
 * Returns the key itself, so expected toasts are written as translation keys.
 */
const text = (key: string) => key

/** A login page that empties the form as it closes. */
function openPage() {
  const login = new LoginStore()
  const goBack = jest.fn(() => login.reset())
  return { login, goBack, way: { canGoBack: () => true, goBack } }
}

it('signs in by phone, goes back, and offers the number again as it was typed', async () => {
  const { login, goBack, way } = openPage()
  login.changeEmail('other@yavro.test')
  login.changePassword(trader.password)
  // An e-mail address and a password don't count while the phone tab is chosen.
  expect(login.disabled()).toBe(true)
  login.changeMobile('011987654321')
  expect(login.disabled()).toBe(false)
  // Both ways must stop at the empty country code, with one toast each.
  for (const submit of [login.submit, login.submit_yidunCaptcha]) await submit(way, text)
  expect(toast.mock.calls).toMatchObject(Array(2).fill([{ text1: 'bottomSheet.areaTitle' }]))
  login.changeCountryCode('55')
  await login.submit(way, text)
  expect([Store.login, goBack.mock.calls.length, login.password]).toEqual([true, 1, ''])
  expect(toast).toHaveBeenCalledWith(expect.objectContaining({ text1: 'login.dialog' }))

  const next = new LoginStore()
  await next.restore()
  // A fresh store reads what was kept: restore makes the code a number, while the phone stays text
  // and so keeps its leading 0.
  expect([next.countryCode, next.mobile, next.email]).toEqual([55, '011987654321', ''])
})

it('stays with a refused e-mail sign-in, with the message of the server', async () => {
  const { login, goBack, way } = openPage()
  login.setTabIndex(1)
  login.changeEmail(trader.account)
  login.changePassword('wrong')
  await login.submit(way, text)
  expect([Store.login, goBack.mock.calls.length, login.password]).toEqual([false, 0, 'wrong'])
  expect(toast).toHaveBeenCalledWith(expect.objectContaining({ text1: 'Incorrect account or password' }))
  expect(await login.getLastSuccessEmail()).toBeNull()
})

it('never puts a remembered account over what somebody is typing', async () => {
  const { login } = openPage()
  login.addLastSuccessEmail('old@yavro.test')
  login.addLastSuccessPhone('11911111111')
  const restored = login.restore()
  // Typed before the first read has come back, so restore finds 'n' and leaves it, yet fills the
  // untouched phone.
  login.changeEmail('n')
  await restored
  expect([login.email, login.mobile]).toEqual(['n', '11911111111'])
})
