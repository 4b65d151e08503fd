/*
 * Plays sign-in, sign-out, restart and expiry through the real session against the test exchange,
 * and compares three places: the state in memory, the plain and secure stores on the device, and
 * the user's record at the server. Faults and a stopped clock put failures and late answers
 * exactly where they matter. Two rules run through all tests: nothing of one user may reach the
 * next, and an outcome that isn't known must neither sign somebody in nor forget a session that
 * may still be valid. Writes to the stores end later than the calls that cause them, hence the
 * many waits with `passes`.
 */
import CookieManager from '@preeternal/react-native-cookie-manager'
import { Core } from '@/core/Core'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { readPageToken } from '@/navigation/web/readPageToken'
import { keyValueStore } from '@/platform/keyValueStore'
import { secureStore } from '@/platform/secureStore'
import { answered, passes, stopClock } from '@/testing/soon'
import { captcha, endApp, restartApp, startApp, trader } from '@/testing/startApp'

let app: Awaited<ReturnType<typeof startApp>>
beforeEach(async () => {
  app = await startApp()
})
// Spies are removed before the app is ended, so that the ending runs on the real methods.
afterEach(async () => {
  jest.restoreAllMocks()
  await endApp(app)
})

const kept = (key: string) => Storage.getItem(key)
/**
 * Turns a failure into a value to compare, and gives 'resolved' when there was none, so a missing
 * failure can't go unnoticed.
 */
const rejection = (promise: Promise<unknown>) =>
  promise.then(
    () => 'resolved',
    (reason) => reason,
  )
/**
 * The new parts are copied into the same `app` object, so whatever a test reads through `app`
 * afterwards belongs to the restarted app. A store taken out before the restart is the old one.
 */
const restart = async () => {
  Object.assign(app, restartApp())
  await app.session.start()
}
/** Registers and signs in a second user. */
async function registerOther() {
  // Goes the whole way of a registration: the solved captcha lets the code be sent, the code is
  // read from the exchange instead of a mailbox, and `req` registers with it and signs in.
  const { exchange, session } = app
  const account = 'new@yavro.test'
  const { vHash, vCode } = captcha(exchange)
  await session.register.submitVerify2(vCode, { type: 1, account, vHash })
  const code = exchange.users.codes.last(account)!
  await session.register.req(code, { account, password: 'Pass-&-9', ru: '', f: '' })
}

it('keeps a session over a restart, with its token out of the plain store', async () => {
  await app.session.login(trader)
  const user = app.exchange.users.all[0]!
  expect([Store.login, Store.token]).toEqual([true, user.token])
  await passes(() => expect(app.secrets.get('_user_token')).toBe(user.token))
  expect(await kept('_user_token')).toBeNull()

  await restart()
  expect([Store.login, Store.token]).toEqual([true, user.token])
  await passes(() => expect(app.session.user?.email).toBe(trader.account))
})

it('takes the token of an earlier version out of the plain store', async () => {
  await app.session.login(trader)
  const token = Store.token!
  await passes(() => expect(app.secrets.size).toBe(1))
  // Puts the token where an earlier version left it: in the plain store only.
  app.secrets.clear()
  await Storage.setItem('_user_token', token)
  await restart()
  expect(Store.token).toBe(token)
  expect(app.secrets.get('_user_token')).toBe(token)
  // Read from the plain store directly, to show that the token was moved and not just copied.
  expect(await keyValueStore.getItem('_user_token')).toBeNull()
})

it('leaves nothing of one user to the next, even when the sign-out never reaches the server', async () => {
  await app.session.login(trader)
  await passes(async () => expect(await kept('_user_detail')).toContain(trader.account))
  // Taken before the sign-out, as the session's fields are null afterwards.
  const { user: old, wallet } = app.session
  const disposals = [old, wallet].map((store) => jest.spyOn(store!, 'dispose'))
  app.exchange.faults.refuse('/api/sso/user_logout')

  app.session.logout()
  // Checked without waiting: memory is cleared at once, whatever becomes of the request and the
  // writes to the device.
  expect([Store.login, Store.token, app.session.user, app.session.earn]).toEqual([false, null, null, null])
  for (const disposal of disposals) expect(disposal).toHaveBeenCalled()
  await passes(async () => {
    const keys = ['_user_status', '_user_detail', '_user_id']
    expect(await Promise.all(keys.map(kept))).toEqual(['false', null, null])
    expect(app.secrets.size).toBe(0)
  })
  await restart()
  expect(Store.login).toBe(false)

  await registerOther()
  // Read before the new user's details have come. Anything other than null here would be left over
  // from the trader.
  expect(app.session.user).toMatchObject({ email: null, phone: null, userId: null })
  await passes(() => expect(app.session.user?.email).toBe('new@yavro.test'))
  expect(app.session.user?.contractMoney).toBe(0)
})

describe('a sign-out that the server does not get', () => {
  const user = () => app.exchange.users.all[0]!
  const signOutOffline = async () => {
    await app.session.login(trader)
    user().pushToken = 'this phone'
    // Each request fails once, so the first attempt is lost and a repeated one gets through.
    for (const path of ['logout', 'fcmRegToken']) app.exchange.faults.refuse(path, { status: 502 }, 1)
    await app.session.unRegFcmTokenAndLogout()
    // Makes sure that the server really missed the sign-out, or the tests below would prove
    // nothing.
    expect(user().token).not.toBe('')
  }
  const isOverAtServer = () => expect(user()).toMatchObject({ token: '', pushToken: '' })

  it('is sent again', async () => {
    await signOutOffline()
    await passes(isOverAtServer)
  })

  it('is sent again after a restart', async () => {
    await signOutOffline()
    await restart()
    await passes(isOverAtServer)
    expect(Store.login).toBe(false)
  })

  it('is sent before the next login, and never after it', async () => {
    await signOutOffline()
    await registerOther()
    // Not wrapped in `passes`: the old session must already be over when the new login has come
    // through.
    isOverAtServer()
    await restart()
    await answered()
    // The second user is still signed in after a restart, so the pending sign-out wasn't sent in
    // that user's name.
    expect([Store.login, Store.token]).toEqual([true, app.exchange.users.all[1]!.token])
  })

  it('locks nobody out, and ends no later session', async () => {
    await app.session.login(trader)
    // Without a count the refusal lasts until it is lifted below, so the sign-out is still unsent
    // while the same user signs in again.
    app.exchange.faults.refuse('logout', { status: 502 })
    app.session.logout()
    await app.session.login(trader)
    // From here on a repeated sign-out would succeed. If one were still waiting, it could end the
    // new session at the restart.
    app.exchange.faults.allow('logout')
    await restart()
    await answered()
    expect([Store.login, Store.token]).toEqual([true, user().token])
  })

  it('leaves no token to the web pages', async () => {
    // Forgets the calls of earlier tests, so that the one expected below comes from this sign-out.
    jest.mocked(CookieManager.clearByName).mockClear()
    await signOutOffline()
    expect(CookieManager.clearByName).toHaveBeenCalledWith(expect.any(String), 'TOKEN', {
      iosCookieStore: 'webKit',
    })
    // Even when the cookie store still returns the token of the session that was signed out, it
    // must not be picked up again.
    jest.mocked(CookieManager.get).mockResolvedValueOnce({ TOKEN: { name: 'TOKEN', value: user().token } })
    expect(await readPageToken()).toBeUndefined()
  })
})

it('an expired session leaves nothing to the next user either', async () => {
  await app.session.login(trader)
  await passes(async () => expect(await kept('_user_detail')).toContain(trader.account))
  const expired = app.session.user
  Store.setLogin(false) // As a 401 does.
  const clear = jest.fn()
  // Replaces the spot orders with a spy: no `logout` runs in this test, so it is the next sign-in
  // that has to clear them.
  Object.assign(Core.Launcher.spot, { order: { clear } })
  await registerOther()
  expect(clear).toHaveBeenCalled()
  // A store of its own, and not the expired one refilled.
  expect(app.session.user).not.toBe(expired)
  expect(app.session.user?.email).toBeNull()
})

it('forgets the futures account at the sign-out, even while no contract has loaded', async () => {
  const { perpetual } = app.launcher
  await app.session.login(trader)
  await perpetual.updateAssets()
  // Shows that there was something to forget, before the sign-out resets it.
  expect([perpetual.hasFunds, perpetual.funds.accounts.USDT.accb]).toEqual([true, 5000])
  app.session.logout()
  expect([perpetual.hasFunds, perpetual.funds.accounts.USDT.accb]).toEqual([false, 0])
})

it('tells the private channel of a login that brings the same token again', async () => {
  await app.session.setLogin({ access_token: 'same' })
  const seen: (string | null)[] = []
  // Only records the values; the token in the store doesn't change until the spy is removed.
  const setToken = jest.spyOn(Store, 'setToken').mockImplementation((token) => seen.push(token))
  await app.session.setLogin({ access_token: 'same' })
  setToken.mockRestore()
  // The null in between makes the same token count as a change.
  expect(seen).toEqual([null, 'same'])
  // An answer without a token still signs in, and must not leave the previous token in place.
  await app.session.setLogin({})
  expect([Store.login, Store.token]).toEqual([true, null])
})

describe('a restore', () => {
  const unknown = { text: '{"code":200,"isLogin":false}' }
  // The last column is the status kept on the device. It stays 'true' when no usable answer came,
  // so that a later start can try again, and is 'false' when the server denies the session or
  // nobody was signed in.
  it.each<[string, () => unknown, string]>([
    ['the server is down', () => app.exchange.faults.refuse('isLogin', { status: 502 }), 'true'],
    ['the answer is no JSON', () => app.exchange.faults.refuse('isLogin', { text: '<html>' }), 'true'],
    ['there is no network', () => Core.Req.setDomain('http://127.0.0.1:1'), 'true'],
    ['the session is unknown', () => app.exchange.faults.refuse('isLogin', unknown), 'false'],
    ['the server refuses', () => app.exchange.faults.refuse('isLogin', { text: '{"code":401}' }), 'false'],
    ['the last user signed out', () => Storage.setItem('_user_status', 'false'), 'false'],
    ['nobody ever signed in', () => Storage.removeItem('_user_status'), 'false'],
  ])('stays signed out when %s', async (_, spoil, status) => {
    await app.session.login(trader)
    await spoil()
    await restart()
    expect([Store.login, app.session.user]).toEqual([false, null])
    await passes(async () => expect(await kept('_user_status')).toBe(status))
  })

  it('goes on until the server answers, and lets the user be a guest meanwhile', async () => {
    await app.session.login(trader)
    // Restarts without `start`, to see the state between recalling the session and asking the
    // server about it.
    Object.assign(app, restartApp())
    await app.session.recallSession()
    const state = () => [app.session.isConfirming, app.session.isRestoring, Store.login]
    expect(state()).toEqual([true, true, false])
    // Three attempts follow: the one in `start` and the one after 3000 ms are lost, and the one
    // after another 6000 ms is answered.
    app.exchange.faults.loseAnswer('isLogin', 2)
    const clock = stopClock()
    await app.session.start()
    // No longer confirming, so the app can be used by a guest, while the restore goes on in the
    // background.
    expect(state()).toEqual([false, true, false])
    for (const pause of [3000, 6000]) {
      clock.advanceTimersByTime(pause)
      await answered()
    }
    clock.useRealTimers()
    expect(state()).toEqual([false, false, true])
  })

  it('finds the token as soon as the secure store can be read', async () => {
    await app.session.login(trader)
    const { token } = Store
    await passes(() => expect(app.secrets.size).toBe(1))
    // Only the first read fails, as with a device that is still locked.
    jest.mocked(secureStore.get).mockRejectedValueOnce(new Error('locked'))
    const clock = stopClock()
    await restart()
    // Signed in, but without the token for now. The next read, 3000 ms later, finds it.
    expect([Store.login, Store.token]).toEqual([true, null])
    await clock.advanceTimersByTimeAsync(3000)
    clock.useRealTimers()
    expect(Store.token).toBe(token)
  })

  it('leaves a login alone that another tab has kept meanwhile', async () => {
    await Storage.setItem('_user_status', 'false')
    // Holds the answers back, so that the status below is written while the restore is still
    // running.
    app.exchange.faults.delay = 100
    const restored = restart()
    await Storage.setItem('_user_status', 'true')
    await restored
    await answered()
    // Fails if the restore ends by writing down the 'false' that it started with.
    expect(await kept('_user_status')).toBe('true')
  })

  it('that ends after a sign-in changes nothing', async () => {
    app.exchange.faults.refuse('isLogin', unknown)
    let answer = () => {}
    // Bound before the spy is set, so that the delayed request can still go to the real method.
    const connect = Core.Req.connect.bind(Core.Req)
    // Holds only the first request, the one of the restore, until `answer` is called. The login
    // after it passes through.
    jest.spyOn(Core.Req, 'connect').mockImplementationOnce(async (options) => {
      await new Promise<void>((resolve) => {
        answer = resolve
      })
      return connect(options)
    })
    const restored = app.session.start()
    await app.session.login(trader)
    // The restore now learns that its session is unknown, but the login has replaced that session,
    // so the answer must have no effect.
    answer()
    await restored
    expect([Store.login, await kept('_user_status')]).toEqual([true, 'true'])
  })
})

describe('a sign-in', () => {
  it('strips the zeros of a phone number', async () => {
    await app.session.login({ account: '011987654321', countryCode: 55, password: trader.password })
    // The leading 0 is dropped and the country code put in front: 011987654321 with 55 becomes
    // 5511987654321.
    await passes(() => expect(app.session.user?.phone).toBe('5511987654321'))
  })

  it.each([
    ['a wrong password', {}, { code: 501 }],
    ['an answer without user', { text: '{"code":200}' }, ['error.userInfo']],
    ['an answer with a token of its own', { text: '{"code":200,"token":"x","user":{}}' }, { token: 'x' }],
    ['an unreadable answer', { text: 'oops' }, { message: expect.any(String) }],
  ])('fails on %s', async (_, fault, reason) => {
    // The first case has no text and lets the exchange itself refuse a wrong password. The others
    // send the right one and spoil the answer.
    if ('text' in fault) app.exchange.faults.refuse('user_login_check', fault)
    const password = 'text' in fault ? trader.password : 'wrong'
    expect(await rejection(app.session.login({ ...trader, password }))).toMatchObject(reason)
    expect([Store.login, Store.loading, app.session.user]).toEqual([false, false, null])
    // The restart shows that the failed attempt left nothing on the device that a restore would
    // take for a session.
    await restart()
    expect(Store.login).toBe(false)
  })

  it('without a clear answer never opens one user with the keys of another', async () => {
    await app.session.login(trader)
    Object.assign(app, restartApp()) // The restore has not come through.
    // After a 504 nobody can tell whether the server has opened a new session. Both the login and
    // the token must therefore be gone after the restart.
    app.exchange.faults.refuse('user_login_check', { status: 504 })
    await rejection(app.session.login(trader))
    await restart()
    expect([Store.login, Store.token]).toEqual([false, null])
  })

  it('that times out late leaves the session of a second press alone', async () => {
    let second = Promise.resolve()
    // The first request rejects with undefined, which `rejection` passes on as it is.
    jest.spyOn(Core.Req, 'connect').mockImplementationOnce(() => second.then(() => Promise.reject()))
    const first = rejection(app.session.login(trader))
    second = app.session.login(trader)
    expect(await first).toBeUndefined()
    expect(Store.login).toBe(true)
  })

  it('waits for the sign-out before it', async () => {
    await app.session.login(trader)
    // Slows down the sign-out as well. If it reached the server after the login, it would end the
    // new session, and the restart would find nobody signed in.
    app.exchange.faults.delay = 30
    app.session.logout()
    await app.session.login(trader)
    app.exchange.faults.delay = 0
    await restart()
    expect(Store.login).toBe(true)
  })

  it('by a social account leaves the result to the caller', async () => {
    app.exchange.users.all[0]!.social.GOOGLE = 'g-1'
    const third = { thirdUuid: 'g-1', thirdSource: 'GOOGLE', thirdToken: 't' }
    // A refusal resolves with its code here instead of rejecting, so the caller has to look at
    // `code`.
    const refused = await app.session.loginThird({ ...third, username: 'other@yavro.test' })
    expect([refused.code, Store.login]).toEqual([500, false])
    const answer = await app.session.loginThird({ ...third, username: trader.account })
    expect([answer.code, Store.login]).toEqual([200, true])
  })

  it('succeeds on a device whose store is full, and signing out still holds', async () => {
    await app.session.login(trader)
    // Every write to the plain store fails from here on, so the sign-out can't be noted there, and
    // the server doesn't hear of it either.
    jest.spyOn(keyValueStore, 'setItem').mockRejectedValue(new Error('full'))
    app.exchange.faults.refuse('/api/sso/user_logout')
    app.session.logout()
    await restart()
    expect(Store.login).toBe(false)
    await app.session.login(trader)
    expect(Store.login).toBe(true)
  })
})

it('registers a device whose push token comes after the sign-in, also when the first try fails', async () => {
  await app.session.login(trader)
  app.exchange.faults.refuse('fcmRegToken', { status: 502 }, 1)
  // The clock stands still before the token is set, so the repeated try comes only when the test
  // moves the time.
  stopClock()
  Storage.setFcmToken('device-2')
  await answered()
  await jest.advanceTimersByTimeAsync(5000)
  await passes(() => expect(app.exchange.users.all[0]!.pushToken).toBe('device-2'))
  jest.useRealTimers()
  // Takes the push token back, so that the next test starts without one.
  Storage.setFcmToken('')
})

it('registers the device for pushes while its user is signed in', async () => {
  const user = app.exchange.users.all[0]!
  Storage.setFcmToken('device-1')
  stopClock()
  const register = jest.spyOn(app.session, 'regFcmToken')
  await app.session.login(trader)
  await jest.advanceTimersByTimeAsync(2000)
  // Waits for the registration itself to end, as moving the clock only starts it.
  await register.mock.results[0]!.value
  expect(user.pushToken).toBe('device-1')
  await app.session.unRegFcmTokenAndLogout()
  expect(user.pushToken).toBe('')
  await app.session.login(trader)
  // Signs out before the delayed registration is due. The 5000 ms below would be enough for it,
  // yet the count stays at the one call from the first sign-in.
  app.session.logout()
  await jest.advanceTimersByTimeAsync(5000)
  expect(register).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
  Storage.setFcmToken('')
})
