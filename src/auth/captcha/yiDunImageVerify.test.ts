/*
 * Tests the service captcha's store against the exchange of a started test app: which captcha is
 * active, what the service's page is told, and which caller hears of the outcome. A test sets a
 * request, opens the captcha and hands over a token in place of the user. The store and
 * `serviceCaptcha` are shared by all tests, so the hooks reset the app's id and close the captcha
 * around each one.
 */
import { runInAction } from 'mobx'
import { initI18n } from '@/core/language/initI18n'
import { Lang } from '@/core/language/Lang'
import { Store } from '@/core/Store'
import { serviceCaptcha } from '@/platform/serviceCaptcha'
import { soon } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'
import { yiDunImageVerify } from './yiDunImageVerify'

const initial = '/api/trade/commodity/initial'
const page = process.env.EXPO_PUBLIC_CAPTCHA_URL

let app: Awaited<ReturnType<typeof startApp>>
beforeEach(async () => {
  app = await startApp()
  // Without an id the store falls back on the default one until the server has given another.
  yiDunImageVerify.setYiDuncaptchaId('')
  // Connects the store to `serviceCaptcha`; without it a solved captcha would have no effect here.
  yiDunImageVerify.registerCallBack()
})
afterEach(async () => {
  // The first test empties this variable, and restoring it here works even if that test fails.
  process.env.EXPO_PUBLIC_CAPTCHA_URL = page
  serviceCaptcha.close()
  await endApp(app)
})

/** The user solves the captcha and waits until the overlay is gone. */
const solve = async (token = app.exchange.users.codes.captchaToken()) => {
  // The token is checked and used after `solve` has returned, hence the wait.
  serviceCaptcha.solve(token)
  await soon(() => !Store.loading)
}

it('follows the server, and keeps its last setting when it does not respond', async () => {
  // Each answer is followed by the expected `isNedun`. The brand decides only with the number 200
  // as code. The string '200' doesn't match, so the last row turns the captcha on again after the
  // third has turned it off.
  const answers: [object, boolean][] = [
    [{ code: 200, brand: { nedun: true } }, true],
    [{ code: 500, brand: { nedun: false } }, true],
    [{ code: 200, brand: { nedun: false } }, false],
    [{ code: '200' }, true],
  ]
  for (const [answer, expected] of answers) {
    app.exchange.faults.refuse(initial, { text: JSON.stringify(answer) })
    await yiDunImageVerify.checkYiDunState()
    expect([answer, yiDunImageVerify.isNedun]).toEqual([answer, expected])
  }
  process.env.EXPO_PUBLIC_CAPTCHA_URL = ''
  // The last answer left this captcha wanted, so it is the missing page address alone that turns
  // it off.
  expect(yiDunImageVerify.isNedun).toBe(false)
})

it.each([
  ['en-US', 'en-US'],
  ['zh-CN', 'zh-CN'],
  ['pt-BR', 'pt'],
])('speaks %s, and names the app by the id of the server', async (language, expected) => {
  runInAction(() => Object.assign(Lang, { language }))
  // Awaited so that the server's id is known before the page's address is built from it.
  await yiDunImageVerify.checkYiDunState()
  yiDunImageVerify.showYiDunVerify()
  const fields = new URLSearchParams(serviceCaptcha.address.split('?')[1])
  expect([fields.get('language_type'), fields.get('captcha_id')]).toEqual([expected, 'dev-captcha'])
})

it('signs in with the token', async () => {
  const report = jest.fn()
  // A sign-in passes no operation; its `vType` is what leads the store to the login call.
  yiDunImageVerify.initialAndVisible_yidunCaptcha(null, { ...trader, vType: 'USER_LOGIN' }, report)
  yiDunImageVerify.showYiDunVerify()
  const token = app.exchange.users.codes.captchaToken()
  await solve(token)
  await soon(() => report.mock.calls.length)
  expect([report.mock.calls[0][0], Store.login]).toEqual(['success', true])
  // The sign-in has used up the token.
  expect(app.exchange.users.codes.isCaptchaToken(token)).toBe(false)
})

it('sends a code to whom the newest caller names, and does not report unsolved or refused captchas', async () => {
  const reports: string[] = []
  const ask = (email: string) => {
    // The address goes into each line, so the list shows which caller was told.
    const report = (outcome: string, detail: unknown) => reports.push(`${email} ${outcome} ${detail}`)
    yiDunImageVerify.initialAndVisible_yidunCaptcha(app.session.register, { email, vType: '' }, report)
    yiDunImageVerify.showYiDunVerify()
  }
  ask('first@yavro.test')
  serviceCaptcha.close()
  ask('second@yavro.test')
  await solve('forged')
  // The first captcha was closed unsolved and the second got a token that the server refuses.
  // Neither counts as an outcome, as the user can simply start again.
  expect(reports).toEqual([])

  ask(trader.account)
  await solve()
  await soon(() => reports.length)
  // Here the token was accepted and the code request itself failed, which is reported.
  expect(reports).toEqual([`${trader.account} error This account already exists`])

  ask('third@yavro.test')
  await solve()
  // The error from before is still in the list, so the new report is the second.
  await soon(() => reports.length > 1)
  expect(reports[1]).toMatch(/^third@yavro.test success/)
  expect(app.exchange.users.codes.last('third@yavro.test')).toMatch(/^\d{6}$/)
  expect(app.exchange.users.codes.last('first@yavro.test')).toBeUndefined()
})

it('tells the caller when the check of the token gets no answer', async () => {
  await initI18n('en-US')
  const report = jest.fn()
  yiDunImageVerify.initialAndVisible_yidunCaptcha(app.session.register, { email: 'ana@yavro.test' }, report)
  yiDunImageVerify.showYiDunVerify()
  // Only the check of the token loses its answer, and `Infinity` keeps that up for any number of
  // tries.
  app.exchange.faults.loseAnswer('Nedun/validate', Infinity)
  await solve()
  await soon(() => report.mock.calls.length)
  // Unlike a refused token, a missing answer is reported. The text is matched in English, which is
  // why the test sets the language first.
  expect(report.mock.calls).toEqual([['error', expect.stringMatching(/network/i)]])
  expect(app.exchange.users.codes.last('ana@yavro.test')).toBeUndefined()
})
