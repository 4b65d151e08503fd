/*
 * Tests the signed-in user against an exchange that the tests control. Before each test the app is
 * started, the trader logs in and the record is awaited; app and user are then shared by the
 * helpers and replaced for the next test. The exchange's users can be read and altered directly,
 * and its faults refuse, lose or hold answers. Holding an answer fixes the order of events, so
 * that a test can look at what a screen or an order would see in between.
 */
import { createSign, generateKeyPairSync } from 'node:crypto'
import { autorun } from 'mobx'
import { Core } from '@/core/Core'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { md5 } from '@/platform/md5'
import { answered, passes, soon, stopClock } from '@/testing/soon'
import { captcha, endApp, restartApp, startApp, trader } from '@/testing/startApp'
import type { ComplexReq } from '../ComplexReq'
import { TradeSettings } from './TradeSettings'
import type { User } from './User'

let app: Awaited<ReturnType<typeof startApp>>
let user: User
beforeEach(async () => {
  app = await startApp()
  await app.session.login(trader)
  user = app.session.user!
  // The record may arrive after the login has resolved, so the tests wait until it is there.
  await passes(() => expect(user.email).toBe(trader.account))
})
// Undone here and not in the tests, so that a failing test doesn't leave its clock or spies to the
// next one.
afterEach(async () => {
  jest.useRealTimers()
  jest.restoreAllMocks()
  await endApp(app)
})

/**
 * The exchange's own entry for the trader, to check or change without the app's knowledge. A
 * function, because app is replaced before each test.
 */
const server = () => app.exchange.users.all[0]!
/**
 * Serves the given answer in place of the exchange's own. The code is 200 unless the answer brings
 * another, so this is often a success with chosen contents.
 */
const refuse = (path: string, answer: object) =>
  app.exchange.faults.refuse(path, { text: JSON.stringify({ code: 200, ...answer }) })

describe('the record', () => {
  it('shows what the last run kept, until the server has answered', async () => {
    // The app doesn't wait for its copy to be written, but the restart below depends on it.
    await passes(async () => expect(await Storage.getItem('_user_detail')).toContain(trader.account))
    // With the server's record refused, an address shown after the restart can only come from the
    // stored copy.
    app.exchange.faults.refuse('/api/user/detail')
    Object.assign(app, restartApp())
    await app.session.start()
    const restored = app.session.user!
    await passes(() => expect(restored.email).toBe(trader.account))

    app.exchange.faults.allow('/api/user/detail')
    server().email = 'moved@yavro.test'
    await restored.keepUpdate()
    // Recalling after the server has answered must not bring the older copy back.
    await restored.recall()
    expect(restored.email).toBe('moved@yavro.test')
  })

  it('tells who the user is, also when it is too old and the first answer is lost', async () => {
    const { userId } = user
    await answered()
    const { now } = Date
    // Two days ahead, the record's copy has expired, as it is kept for one day, while the id has
    // no time limit. The real now is taken out beforehand, since the mock would otherwise call
    // itself.
    jest.spyOn(Date, 'now').mockImplementation(() => now() + 2 * 86_400_000)
    app.exchange.faults.refuse('/api/user/detail')
    Object.assign(app, restartApp())
    await app.session.start()
    const restored = app.session.user!
    await passes(() => expect(restored.userId).toBe(userId))
    // Only the id is back: the address is still empty, and the profile doesn't count as known.
    expect([restored.email, restored.profile.isKnown]).toEqual([null, false])
  })

  it('accepts new fields, but never overwrites the store’s own members', () => {
    const { updateEmail } = user
    // JSON.parse makes __proto__ an ordinary key of the object, which a literal would not. The
    // other names, except vip, belong to members of the user and must be passed over.
    user.assign(
      JSON.parse('{"vip":3,"updateEmail":1,"keepUpdate":1,"req":1,"avatarSorce":"x","__proto__":{}}'),
    )
    // A field that the first record added can still be changed by the next: vip goes from 3 to 4.
    user.assign(JSON.parse('{"vip":4}'))
    expect(user).toMatchObject({ vip: 4, updateEmail })
    expect([typeof user.keepUpdate, user.avatarSorce]).toEqual(['function', undefined])
  })

  it('keeps security screens up to date', () => {
    const seen: unknown[] = []
    // An autorun runs at once and again after each batch of changes. The three fields must change
    // in one batch, or seen would hold states in between.
    const end = autorun(() => seen.push([user.pw_w, user.email, user.thirdPartyStatus.google]))
    user.assign({ pw_w: 0, email: 'x@y.z', googleUuid: 'g' })
    end()
    expect(seen).toEqual([
      [1, trader.account, false],
      [0, 'x@y.z', true],
    ])
  })

  it('ends the login when it is another user’s, who has signed in on a web page of the exchange', async () => {
    const next = app.exchange.users.create('Next-2026')
    // Another id than the one known from the login.
    refuse('/api/user/detail', { user: { userId: next.id, email: 'next@yavro.test' } })
    await user.keepUpdate()
    // The login has ended, and nothing of the other user's record was taken over.
    expect([Store.login, user.email]).toEqual([false, trader.account])
  })

  it('is asked for again after a change, and never written after the sign-out', async () => {
    const { connect } = Core.Req
    const answers: ((answer: object) => void)[] = []
    // Holds back only the requests for the record, keeping the function that answers each; other
    // requests go through the real connect.
    jest.spyOn(Core.Req, 'connect').mockImplementation((options) => {
      if (options.url !== '/api/user/detail') return connect.call(Core.Req, options) as never
      return new Promise((resolve) => answers.push(resolve as never))
    })
    // Three calls need two requests: the one under way may have been answered from before the
    // change, and a single further one serves those who asked meanwhile.
    const updates = [user.keepUpdate(), user.keepUpdate(), user.keepUpdate()]
    answers[0]!({ user: { email: 'before' } })
    await soon(() => answers[1])
    answers[1]!({ user: { email: 'after' } })
    await Promise.all(updates)
    expect([user.email, answers.length]).toEqual(['after', 2])

    const last = user.keepUpdate()
    user.dispose()
    // Removed while the third request is still open, so that a copy found afterwards could only
    // have been written by the late answer.
    await Storage.removeItem('_user_detail')
    answers[2]!({ user: { email: 'late' } })
    await last
    expect([user.email, await Storage.getItem('_user_detail')]).toEqual(['after', null])
  })

  it('is refreshed every ten seconds while the app is in the foreground, and at once when it returns', async () => {
    jest.useFakeTimers()
    const connect = jest.spyOn(Core.Req, 'connect').mockResolvedValue({ user: {} })
    const count = () => connect.mock.calls.filter(([{ url }]) => url === '/api/user/detail').length
    await user.keepUpdate(true)
    await jest.advanceTimersByTimeAsync(20000)
    // One request at once, then one each after 10 and 20 seconds.
    expect(count()).toBe(3)
    Store.setAppState('background')
    await jest.advanceTimersByTimeAsync(30000)
    expect(count()).toBe(3)
    Store.setAppState('active')
    await jest.advanceTimersByTimeAsync(20000)
    // The 30 seconds in the background added none. The return asks at once and is followed by two
    // more: 3 + 3 = 6.
    expect(count()).toBe(6)
    // A short absence leaves the running refresh alone, and starts no second one.
    Store.setAppState('inactive')
    Store.setAppState('active')
    await jest.advanceTimersByTimeAsync(20000)
    // The return asks once, and the refresh that kept running adds two: 6 + 3 = 9.
    expect(count()).toBe(9)
    user.dispose()
    await jest.advanceTimersByTimeAsync(30000)
    expect(count()).toBe(9)
  })

  it('takes a nickname and a picture', async () => {
    // The ampersand and the hash have a meaning in encoded forms and addresses, so the name
    // arrives whole only if they are escaped.
    await user.updateNickname('Ana & Co #1')
    expect(user.username).toBe('Ana & Co #1')
    await user.uploadAvatar(new File([new Uint8Array([1, 2])], 'me.png', { type: 'image/png' }))
    // AQI= is base64 for the bytes 1 and 2, so the picture has arrived unchanged.
    expect(user.avatarSorce).toBe('data:image/png;base64,AQI=')
    user.assign({ avatar: 'http://host/a.png' })
    expect(user.avatarSorce).toBe('https://host/a.png')
  })
})

describe('after a start whose first answers are lost', () => {
  const parts = ['profile', 'settings', 'identity', 'addresses'] as const
  // In the order of parts: each path fills the part at the same position.
  const paths = ['user/detail', 'setting/detail', 'lastKyc', 'withdraw-address/list']
  const known = () => parts.filter((part) => user[part].isKnown)

  it('knows nothing, and soon everything', async () => {
    // Both values differ from the defaults, -0.9 and true, so the check at the end can tell the
    // server's settings from those a new user starts with.
    await user.updateSetting({ ...new TradeSettings(), sl: 0.6, overnight: false })
    await user.addAddress({ address: '0xA1', remark: '', chain: 'ERC20', currency: 'USDT' })
    app.session.logout()
    await answered()
    for (const path of paths) app.exchange.faults.loseAnswer(path)
    // With the clock stopped no retry can come due before the test has seen that nothing is known.
    const clock = stopClock()
    await app.session.login(trader)
    user = app.session.user!
    await answered()
    expect([known(), user.pw_w, user.kycLevel]).toEqual([[], 0, 0])

    // Enough for the lost requests to be repeated.
    clock.advanceTimersByTime(3000)
    await answered()
    expect(known()).toEqual(parts)
    expect(user).toMatchObject({ pw_w: 1, kycLevel: 3, sl: 0.6, overnight: false })
    expect(user.addressList).toHaveLength(1)
  })

  it('takes a user who has never saved settings, nor had their identity checked, for known', async () => {
    refuse('setting/detail', {})
    refuse('lastKyc', { last: null })
    // An answer without data is still an answer: need must resolve afterwards, and neither part
    // may count as failed.
    await Promise.all([user.refreshSetting(), user.checkKYCStatus()])
    await Promise.all([user.settings.need(), user.identity.need()])
    expect([user.settings.hasFailed, user.identity.hasFailed]).toEqual([false, false])
  })
})

describe('trade settings', () => {
  it('are the saved ones for an order that follows at once, also when they could not be read back', async () => {
    const own = { ...new TradeSettings(), sl: 0.6 }
    // The save is held at the exchange, so the order asks while it is under way. It must wait and
    // get 0.6, not the -0.9 from before.
    const held = app.exchange.faults.hold('setting/update')
    const save = user.updateSetting(own)
    await held.arrived
    const order = user.settings.need().then(() => user.sl)
    held.release()
    expect([await save, await order]).toMatchObject([{ code: 200 }, 0.6])

    // Now the save succeeds but the reading after it is lost: the user still has 0.6 while the
    // server keeps 0.8, until need asks again.
    app.exchange.faults.loseAnswer('setting/detail')
    await user.updateSetting({ ...own, sl: 0.8 })
    await answered()
    expect(user.sl).toBe(0.6)
    await user.settings.need()
    expect(user.sl).toBe(0.8)
  })

  it('ask for a confirmation as soon as it is switched on, and until the server knows it is off', async () => {
    const ask = (isAsked: boolean) => user.updateSetting({ ...new TradeSettings(), confirmClose: isAsked })
    await ask(false)
    await passes(() => expect(user.confirmClose).toBe(false))
    for (const isAsked of [true, false]) {
      const saved = ask(isAsked)
      // True in both rounds, for different reasons: switching on holds at once, while switching
      // off counts only when the server's answer has been read.
      expect(user.confirmClose).toBe(true)
      await saved
      await user.settings.need()
    }
    expect(user.confirmClose).toBe(false)
  })

  it('hold for an order that follows at once, also while an earlier change is still being read back', async () => {
    await user.changeSettings(() => ({ spotConfirmPlace: false }))
    await passes(() => expect(user.spotConfirmPlace).toBe(false))
    // Holds the reading with which the first change begins, so that the second has to queue behind
    // it.
    const held = app.exchange.faults.hold('GET /api/user/setting/detail')
    void user.changeSettings(() => ({ confirmClose: false }))
    await held.arrived
    const change = user.changeSettings(() => ({ spotConfirmPlace: true, sl: 0.6 }))
    // Taken before anything is released: the confirmation holds without an answer from the server.
    const isAsked = user.spotConfirmPlace
    const order = user.settings.need().then(() => user.sl)
    held.release()
    expect([isAsked, await order]).toEqual([true, 0.6])
    await change
    // The second change was sent with the settings as the first had left them, so confirmClose is
    // still false.
    expect(user).toMatchObject({ spotConfirmPlace: true, confirmClose: false })
  })

  it('hold back an order that counts on a change which is refused, and only that one', async () => {
    const held = app.exchange.faults.hold('GET /api/user/setting/detail')
    const change = user.changeSettings(() => ({ sl: 0.6 }))
    // One order comes before the refusal is set up and one after it; both come while the change is
    // under way, so both must fail with it.
    const orders = [user.needSettings()]
    await held.arrived
    app.exchange.faults.refuse('setting/update', { text: '{"code":500,"message":"No"}' }, 1)
    orders.push(user.needSettings())
    held.release()
    const outcomes = await Promise.allSettled([change, ...orders])
    expect(outcomes.map(({ status }) => status)).toEqual(['rejected', 'rejected', 'rejected'])
    // With the failed change over, the next order goes ahead, with the stop-loss the server has
    // kept.
    await user.needSettings()
    expect(user.sl).toBe(-0.9)
  })

  it('are those of another device for an order that follows the return to the app', async () => {
    await user.settings.need()
    const elsewhere = { ...new TradeSettings(), sl: -0.6, confirmPlace: false }
    // Sent past the user's own methods, so that the user knows nothing of it, as with a change
    // made on another device.
    await Core.Req.connect({ url: '/api/user/setting/update', type: 'POST', data: elsewhere })
    // The return to the foreground starts the reading that need then waits for.
    for (const state of ['background', 'active']) Store.setAppState(state)
    await user.settings.need()
    expect(user).toMatchObject({ sl: -0.6, confirmPlace: false })
  })

  it('come back from the server after a save', async () => {
    const { tp, overnight, confirmPlace, confirmClose, gameTouch, gameConfirm, gameBill } = user
    const shared = { overnight, confirmPlace, confirmClose, gameTouch, gameConfirm, gameBill }
    // The values alternate between placing and closing, and between spot and perpetual, so that
    // mixed-up names would show.
    const spot = { spotConfirmPlace: false, spotConfirmClose: true }
    const perpetual = { perpetualConfirmPlace: true, perpetualConfirmClose: false }
    await user.updateSetting({ tp, sl: 0.7, ...shared, ...spot, ...perpetual })
    await passes(() => expect(user).toMatchObject({ tp: 10, sl: 0.7, ...spot, ...perpetual }))
  })

  // On the left what the server sends, on the right what the user then has. A ratio of 0 leaves
  // the present value, a 1 counts as true, and a confirmation sent as null or 0 is on.
  it.each([
    [
      { tp: 0, sl: 0 },
      { tp: 10, sl: -0.9 },
    ],
    [
      { confirmPlace: false, gameTouch: 1 },
      { confirmPlace: false, gameTouch: true, confirmClose: true },
    ],
    [
      { spotConfirmPlace: false, spotConfirmClose: null },
      { spotConfirmPlace: false, spotConfirmClose: true },
    ],
    [{ perpetualConfirmPlace: 0 }, { perpetualConfirmPlace: true }],
  ])('%j give %j', async (data, expected) => {
    refuse('/api/user/setting/detail', { data })
    await user.refreshSetting()
    expect(user).toMatchObject(expected)
  })
})

// Only a kyc3Status of 1 gives level 3; 2 gives level 1.
it.each([
  [{ kyc3Status: 1 }, { kycLevel: 3, isKyc: true }],
  [{ kyc3Status: 2 }, { kycLevel: 1, isKyc: true }],
])('an identity check of %j gives %j', async (last, expected) => {
  refuse('lastKyc', { last })
  expect(await user.checkKYCStatus()).toEqual(last)
  // An empty answer gives undefined but leaves the level and status of the check before it.
  refuse('lastKyc', { last: null })
  expect(await user.checkKYCStatus()).toBeUndefined()
  expect(user).toMatchObject({ ...expected, kycStatus: last })
})

it('keeps lists: addresses, alerts, devices, tasks', async () => {
  const address = { address: '0xA1', remark: 'Desk #1 & more', chain: 'ERC20', currency: 'USDT' }
  await user.addAddress(address)
  // addAddress resolves before the book has been read again, hence the repeated check.
  await passes(() => expect(user.addressList).toMatchObject([address]))
  // No address has the id 99; the refusal must reach the caller.
  await expect(user.deleteAddress(99)).rejects.toMatchObject({ code: 500 })
  await user.deleteAddress(user.addressList[0]!.id)
  await passes(() => expect(user.addressList).toEqual([]))

  const alert = { isOpen: true, model: 1, type: 'SPOT', rate: 'once', price: '65000', symbol: 'BTCUSDT_CC' }
  await user.addAlert(alert)
  await user.getAlertList()
  // The price was sent as text and comes back as a number.
  expect(user.alertList).toMatchObject([{ ...alert, price: 65000 }])
  await user.updateAlert({ id: user.alertList[0]!.id, isOpen: false })
  await user.getAlertList()
  expect(user.alertList[0]!.isOpen).toBe(false)
  await user.deleteAlertType({ type: 'SPOT' })
  // An answer without a list must leave an empty one, not undefined.
  refuse('alert/setting/list', {})
  await user.getAlertList()
  expect(user.alertList).toEqual([])

  const log = await user.getLoginLog()
  expect(log).toMatchObject({ page: 1, rows: 10, total: 1, data: [{ isCurrent: true }] })

  const tasks = await user.getTaskList()
  // A task with status 0 whose reward hasn't been taken; taking it turns the status to 1, as
  // checked below.
  const task = tasks.find(({ status }) => status === 0)!
  await user.takeReward(task.userActivityId as string)
  await user.postCheckIn()
  // The second check-in is refused, and the server's message is passed on.
  await expect(user.postCheckIn()).rejects.toMatchObject({ message: '重复签到' })
  expect((await user.getTaskList()).find(({ id }) => id === task.id)).toMatchObject({ status: 1 })
  refuse('activity/task', { data: null })
  expect(await user.getTaskList()).toEqual([])
  expect((await user.getNotifications()).data).toHaveLength(2)
})

describe('security', () => {
  const fund = 'Fund-2026'

  /** Sends a code and returns what its recipient would read. */
  async function codeFor(
    operation: ComplexReq,
    to: Parameters<ComplexReq['submitVerify2']>[1],
    name: string,
  ) {
    // Each code takes a captcha of its own, whose vHash must go along with the solution.
    const { vHash, vCode } = captcha(app.exchange)
    await operation.submitVerify2(vCode, { ...to, vHash })
    return app.exchange.users.codes.last(name)!
  }

  it('moves to another e-mail address and phone', async () => {
    const email = 'moved@yavro.test'
    const vType = 'CHANGE_EMAIL_V2'
    // The new address is proved first, with a code sent there. The change itself needs a second
    // code, sent to the present address.
    const proof = await codeFor(user.verifyEmail, { type: 1, account: email, vType }, email)
    await user.verifyEmail.req(proof)
    const verifyCode = await codeFor(user.updateEmail, { type: 1 }, trader.account)
    const change = { email, verifyCode, withdrawPwd: fund }
    // A wrong fund password doesn't use up the code: the same one succeeds below.
    await expect(user.updateEmail.req_v2({ ...change, withdrawPwd: 'wrong' })).rejects.toMatchObject({
      message: 'Fund password error',
    })
    expect(user.email).toBe(trader.account)
    await user.updateEmail.req_v2(change)
    await passes(() => expect(user.email).toBe(email))

    const phone = { countryCode: 7, phone: '0999888' }
    const to = { type: 2, account: phone.phone, countryCode: 7, vType: 'CHANGE_PHONE_V2' }
    // The code is filed under 70999888, with the zero, while the phone the user has after the
    // change is 7999888.
    await user.verifyPhone.req(await codeFor(user.verifyPhone, to, '70999888'))
    const code = await codeFor(user.updatePhoneNumber, { type: 2 }, '5511987654321')
    await user.updatePhoneNumber.req_v2({ ...phone, countryId: 3, verifyCode: code, withdrawPwd: fund })
    await passes(() => expect(user).toMatchObject({ phone: '7999888', countryCode: 7 }))
    // Finds a code only if codes now go to the new number.
    await codeFor(user.updatePhoneNumber, { type: 2 }, '7999888')
  })

  it('changes both passwords', async () => {
    // In these calls type 2 sends the code to the phone and type 1 to the e-mail address.
    const verifyCode = await codeFor(user.updateFundPassword, { type: 2 }, '5511987654321')
    const change = { type: 2, withdrawPw: 'Fund&New', oldWithdrawPw: fund, verifyCode }
    await user.updateFundPassword.req_v2(change)
    const code = await codeFor(user.updateLoginPassword, { type: 1 }, trader.account)
    await user.updateLoginPassword.req_v2({ type: 1, newPassword: 'Trade-2027', verifyCode: code })
    expect([server().fundPasswordDigest, server().passwordDigest]).toEqual(
      ['Fund&New', 'Trade-2027'].map(md5),
    )
  })

  it('takes a passkey’s signature in place of codes and passwords', async () => {
    const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 })
    const credentialId = 'device-1'
    const sign = (text: string) => createSign('sha256').update(text).sign(privateKey, 'base64')
    const to = { type: 1, vType: 'BIND_PASSKEY' }
    // createPasskey sends its data as given, so the fund password is digested here.
    await user.createPasskey({
      credentialId,
      publicKey: publicKey.export({ type: 'spki', format: 'der' }).toString('base64'),
      name: 'Phone',
      type: 'BIND_PASSKEY',
      verifyCode: await codeFor(user.updateFundPassword_passkey, to, trader.account),
      account: trader.account,
      withdrawPwd: md5(fund),
      googleCode: '',
    })
    await user.updatePasskeyName({ credentialId, name: 'Old phone' })
    expect((await user.getPasskeyList()).data).toMatchObject([{ credentialId, name: 'Old phone' }])

    // For a change the signed text names the credential and the user's id; for the login below it
    // names the username, the credential and the time.
    const credentialSignature = sign(`credentialId=${credentialId};userId=${user.userId}`)
    const signed = { credentialId, credentialSignature }
    await user.updateLoginPassword_passkey.req_v2({ newPassword: 'Trade-2027', ...signed })
    expect(server().passwordDigest).toBe(md5('Trade-2027'))

    app.session.logout()
    const ts = Date.now()
    const text = `username=${trader.account};credentialId=${credentialId};ts=${ts}`
    const account = trader.account
    // The record must arrive after this login although the app isn't active.
    Store.setAppState('inactive')
    await app.session.login_passkey({ account, credentialId, ts, credentialSignature: sign(text) })
    await passes(() => expect(app.session.user?.email).toBe(account))
    await app.session.user!.deletePasskey({ credentialId })
  })

  it('joins numbers as each path wants them', async () => {
    const connect = jest.spyOn(Core.Req, 'connect').mockResolvedValue({ code: 200 })
    const number = { account: '0012', countryCode: 7, countryId: 3 }
    expect(await user.changePhone.req_v2(number)).toEqual({ code: 200 })
    await user.setPhone.req_v2(number)
    await user.bindPhoneNumber.req_v2({ ...number, phone: '0012', verifyCode: '1' })
    // The refreshes after each change reach the mock as well; countryId picks out the three
    // changes.
    const sent = connect.mock.calls.map(([{ data }]) => data).filter((data) => data && 'countryId' in data)
    // The first two go through accountName, which drops the zeros: 7 and 0012 give 712.
    // bindPhoneNumber joins the two as they are.
    expect(sent).toMatchObject([
      { oldPhone: '5511987654321', newPhone: '712' },
      { phone: '712' },
      { account: '70012', type: 'BIND_PHONE' },
    ])
  })

  it('deletes the account', async () => {
    server().identityNumber = 'id'
    await expect(user.cancelUserStatus(server().identityNumber)).rejects.toMatchObject({
      message: 'Fund password error',
    })
    server().fundPasswordDigest = ''
    await user.cancelUserStatus(server().identityNumber)
    app.session.logout()
    // The same credentials worked before each test, so the refusal shows that the account is gone.
    await expect(app.session.login(trader)).rejects.toMatchObject({ code: 501 })
  })
})
