/*
 * Tests operations that are guarded by a code: when they may run, which code counts and where it
 * is sent. Most tests replace `Core.Req.connect` through `sentBy`, which records the requests and
 * answers them itself, so nothing reaches the exchange. The last test does without this and takes
 * real codes from the exchange for a password reset and a registration. The app is started for
 * each test but nobody is logged in, so a test that needs a user sets one.
 */
import { runInAction } from 'mobx'
import { Core } from '@/core/Core'
import type { ConnectOptions } from '@/core/net/Req'
import { captcha, endApp, startApp, trader } from '@/testing/startApp'
import { ComplexReq } from './ComplexReq'

let app: Awaited<ReturnType<typeof startApp>>
beforeEach(async () => {
  app = await startApp()
})
afterEach(async () => {
  jest.restoreAllMocks()
  await endApp(app)
})

/** The requests that the app sends while `work` runs. */
async function sentBy(work: () => Promise<unknown>, answer: object = { check: true }) {
  const sent: ConnectOptions[] = []
  // Every request gets the same `answer`. The default `{ check: true }` lets a code pass; `{
  // check: false }` makes its check fail.
  const connect = jest.spyOn(Core.Req, 'connect').mockImplementation(async (options) => {
    sent.push(options)
    return answer
  })
  // A rejection becomes a value, so a test can look at the reason and at the requests sent before
  // it.
  const outcome = await work().then(
    () => 'resolved',
    (reason) => reason,
  )
  connect.mockRestore()
  // Address and fields are merged into one object, so an expected request can be written flat.
  return { outcome, sent: sent.map(({ url, data }) => ({ url, ...data })) }
}
/**
 * Each call makes a new operation for which no code has been sent yet.
 */
const operation = (type = 'CHANGE_PHONE') => {
  const request = jest.fn(async () => ({ code: 200 }))
  return { request, complexReq: new ComplexReq({ type, request }) }
}

it('runs nothing before a code was sent and checked', async () => {
  const { request, complexReq } = operation()
  // Without a sent code `req` rejects with no reason, hence undefined; success would give
  // 'resolved'.
  expect((await sentBy(() => complexReq.req('123456', {}))).outcome).toBeUndefined()
  await sentBy(() => complexReq.submitVerify2('1234', { type: 1, account: 'a@b.c', vHash: 'h' }))
  const refused = await sentBy(() => complexReq.req('123456', {}), { check: false })
  expect(refused.outcome).toEqual(['error.verify_fail'])
  expect(request).not.toHaveBeenCalled()
  // The failed check didn't use up the sent code: the same operation can be tried again without a
  // new one.
  await sentBy(() => complexReq.req('123456', { a: 1 }))
  expect(request).toHaveBeenCalledWith({ a: 1 })
})

it('checks against the code that was sent last', async () => {
  const { complexReq } = operation('CHANGE_EMAIL')
  await sentBy(() => complexReq.submitVerify2('1', { type: 1, account: 'old@b.c' }))
  // Here `vType` replaces the operation's own type, and the check has to name that type and the
  // new address, or it would ask about a code that was never sent there.
  await sentBy(() => complexReq.submitVerify2('1', { type: 1, account: 'new@b.c', vType: 'CHANGE_EMAIL_V2' }))
  const { sent } = await sentBy(() => complexReq.req('9'))
  expect(sent).toEqual([
    { url: '/api/system/checkEmail', account: 'new@b.c', type: 'CHANGE_EMAIL_V2', code: '9' },
  ])
})

describe('where a code goes', () => {
  const user = { email: 'me@b.c', phone: '5511900', countryCode: 55 }
  const sms = { url: '/api/system/sendSMS', type: 'CHANGE_PHONE' }
  // Columns: title, signed-in profile, parameters, expected fields. A dialling code comes before
  // the number and a leading zero is dropped: '01' under 7 gives '701'. Without a code in the
  // parameters the user's own is taken, so '12' becomes '5512'. For a passkey `apiType` wins over
  // `vType`.
  it.each<[string, object | null, Parameters<ComplexReq['submitVerify2']>[1], object]>([
    [
      'a number as typed',
      null,
      { type: 2, account: '01', countryCode: 7 },
      { account: '701', countryCode: 7 },
    ],
    ['the user’s phone', user, { type: 2 }, { ...sms, account: '5511900', countryCode: 55 }],
    [
      'a number under the user’s code',
      user,
      { type: 2, account: '12' },
      { account: '5512', countryCode: 55 },
    ],
    ['the user’s e-mail', user, { type: 1 }, { url: '/api/system/sendEmail', account: 'me@b.c' }],
    ['a passkey', user, { type: 1, apiType: 'BIND_PASSKEY', vType: 'X' }, { type: 'BIND_PASSKEY' }],
  ])('%s', async (_, profile, params, expected) => {
    // Puts the profile straight into the session, inside an action because the session is MobX
    // state. With null there is no user whose address or code could fill a gap.
    runInAction(() => Object.assign(app.session, { user: profile && { ...profile, dispose() {} } }))
    const { sent } = await sentBy(() => operation().complexReq.submitVerify2_yidunCaptcha('', params))
    expect(sent).toEqual([expect.objectContaining(expected)])
  })

  // With nobody signed in, the first two lack an address or number and have no profile to supply
  // it; type 3 is no channel, though it has an account. Each must reject before a request goes
  // out.
  it.each([{ type: 1 }, { type: 2, countryCode: 7 }, { type: 3, account: 'a@b.c' }])(
    'nowhere for %j',
    async (params) => {
      const { outcome, sent } = await sentBy(() => operation().complexReq.submitVerify2('1', params))
      expect(sent).toEqual([])
      expect(outcome).not.toBe('resolved')
    },
  )
})

it('resets a password with a code, and registers by phone', async () => {
  const { exchange, session } = app
  const { codes } = exchange.users
  const { vHash, vCode } = captcha(exchange)
  const { account } = trader
  await session.forgotPassword.submitVerify2(vCode, { type: 1, account, vHash })
  // `req_v2` sends the code along with the new password, so there is no separate check before it.
  // Logging in with that password shows that the reset took effect.
  await session.forgotPassword.req_v2({ account, newPassword: 'New-1', verifyCode: codes.last(account)! })
  await session.login({ account, password: 'New-1' })
  session.logout()

  const phone = { account: '021999', countryCode: 55 }
  const proof = captcha(exchange, 'efgh5678')
  await session.register.submitVerify2(proof.vCode, { type: 2, ...phone, vHash: proof.vHash })
  const data = { ...phone, countryId: 31, password: 'Mine-7', ru: 'YV100001', f: 'app' }
  // The code is filed under the full number: 55 and '021999' without its zero make '5521999'.
  // `req` has it checked first and then registers.
  await session.register.req(codes.last('5521999')!, data)
  expect(exchange.users.all[1]).toMatchObject({ countryCode: '55', phone: '21999', invitedBy: 'YV100001' })
  // Registering also signs the new user in; the trader was logged out above, so this can't be the
  // old session.
  expect(session.user).not.toBeNull()
})
