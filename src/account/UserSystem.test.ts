/*
 * Runs the account's sign-in, social links and captchas through a whole app that talks to a
 * simulated exchange. `startApp` gives each test a new pair of `session` and `exchange`; the test
 * acts on the first, and uses the second to read the codes that were sent, to change users, or to
 * hold and replace answers by path. `passes` waits for what the stores load on their own after a
 * sign-in.
 */
import { passes } from '@/testing/soon'
import { captcha, endApp, startApp, trader } from '@/testing/startApp'

let app: Awaited<ReturnType<typeof startApp>>
beforeEach(async () => {
  app = await startApp()
})
afterEach(async () => {
  jest.restoreAllMocks()
  await endApp(app)
})

it('signs in behind the service captcha', async () => {
  const { session, exchange } = app
  const NECaptchaValidate = exchange.users.codes.captchaToken()
  expect((await session.getYiDunCaptchaId()).data?.captchaId).toBeTruthy()
  expect((await session.checkYiDunCaptchaisAvailable()).brand?.nedun).toBe(false)
  await session.verifyYiDunCaptcha(NECaptchaValidate)
  await session.login_yidun({ ...trader, NECaptchaValidate })
  expect(session.user).not.toBeNull()
  // A code of 0 counts as a failed captcha. What is thrown is a plain array with a message key and
  // no Error, hence `toEqual` and not `toThrow`.
  exchange.faults.refuse('Nedun', { text: '{"code":0}' })
  await expect(session.getYiDunCaptchaId()).rejects.toEqual(['error.verify_fail'])
})

it('takes the answers that are late on a slow line, however often a screen asks', async () => {
  const { session, exchange } = app
  const late = ['user/asset/list', 'recharge/supports'].map((path) => exchange.faults.hold(path))
  await session.login(trader)
  const { wallet, payment } = session
  await Promise.all(late.map(({ arrived }) => arrived))
  // Any other answer is lost.
  for (const path of ['user/asset/list', 'recharge/supports']) exchange.faults.refuse(path)
  // The stores must stay the ones that sent the held requests. If a reload built new ones, the
  // late answers would be dropped and both lists would stay empty.
  session.reloadWallet()
  session.reloadPayment()
  for (const { release } of late) release()
  await passes(() => expect([wallet!.userAssetList, payment!.target]).not.toContainEqual([]))
  expect([session.wallet, session.payment]).toEqual([wallet, payment])
})

it('leaves it to the caller to read what became of a code or a social account', async () => {
  const { session } = app
  expect((await session.checkInvitationCode({ ru: 'YV100001' })).code).toBe(200)
  // The answer resolves although its code is 500, because these requests leave the code to the
  // caller.
  expect(await session.checkInvitationCode({ ru: '?' })).toMatchObject({
    code: 500,
    message: expect.any(String),
  })
  const address = await session.isTwitterBind({ envType: 'TEST' })
  expect(address).toMatch(/^redirect:http/)
  const oauthToken = address.split('oauth_token=')[1]!
  const linked = { envType: 'TEST', oauthToken, oauthVerifier: 'v' }
  expect((await session.twitterOauthCallback(linked)).data?.user_id).toContain(oauthToken)
  // The same token is refused the second time, again as a resolved answer.
  expect((await session.twitterOauthCallback(linked)).code).toBe(500)
})

it('links a social account to an account that exists', async () => {
  const { session, exchange } = app
  const third = { thirdUuid: 'g-7', thirdSource: 'GOOGLE', thirdTerminal: 'NATIVE', thirdToken: 'x' }
  const email = trader.account
  // The address already has an account, so the answer is 202 and nothing is linked yet. The link
  // needs a code sent to that address, which `bindThirdOTP` takes below.
  expect((await session.submitThird({ email, ...third })).code).toBe(202)
  expect((await session.isThirdUuidBind(third)).data?.code).not.toBe(101)
  const { vHash, vCode } = captcha(exchange)
  await session.bindThirdOTP.submitVerify2(vCode, { type: 1, account: email, vHash })
  const code = exchange.users.codes.last(email)!
  const answer = await session.bindThirdOTP.req(code, { account: email, email, phone: '', ...third })
  expect(answer?.code).toBe(200)
  expect((await session.isThirdUuidBind(third)).data).toMatchObject({ code: 101, email })
})

it('asks for the authenticator of the account that gets the code', async () => {
  const { session, exchange } = app
  exchange.users.all[0]!.authenticatorCode = '654321'
  const needs = async (asked: Parameters<typeof session.isVerifyGoogle>[0]) =>
    (await session.isVerifyGoogle(asked)).data
  expect(await needs({ account: '5511987654321' })).toBe(true)
  expect(await needs({ account: 'other@yavro.test' })).toBe(false)
  await session.login(trader)
  // The user's details arrive after the sign-in, and the next question is about the user's own
  // phone, so it has to be there first.
  await passes(() => expect(session.user?.phone).toBeTruthy())
  // With a `type` the given account is ignored: the same address gave false above.
  expect(await needs({ type: 2, account: 'other@yavro.test' })).toBe(true)
  expect(await session.getKycDomain()).toMatch(/^http/)
  expect((await session.getTaskList()).data.length).toBeGreaterThan(0)
  // An answer without a list is read as an empty one, so callers need no check for null.
  exchange.faults.refuse('activity/task', { text: '{"code":200,"data":null}' })
  expect((await session.getTaskList()).data).toEqual([])
})
