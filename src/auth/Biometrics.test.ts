/*
 * Drives the shared `Biometrics` store against an emulated exchange, sensor and keychain, and
 * judges it by three things: the toast shown, the exchange's own records and whether `done` was
 * called. Most tests begin with `givePasskey`, while those about creation go through `create`.
 * Faults are set on the exchange by path, so that an answer can be refused, lost or held back at a
 * chosen moment. The store outlives each test, so what one leaves behind must be reset before the
 * next.
 */
import Toast from 'react-native-toast-message'
import { OptionSheet } from '@/components/option-sheet/OptionSheet'
import { passkeyNames } from '@/components/option-sheet/passkeyNames'
import { initI18n } from '@/core/language/initI18n'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { biometrics } from '@/platform/biometrics'
import { md5 } from '@/platform/md5'
import { secureStore } from '@/platform/secureStore'
import { emulateSensor, givePasskey } from '@/testing/emulateSensor'
import { answered, soon, stopClock } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'
import { Biometrics, BiometricsStore } from './Biometrics'

let app: Awaited<ReturnType<typeof startApp>>
let sensor: ReturnType<typeof emulateSensor>
let toast: jest.SpyInstance
/**
 * A function, because `app` is replaced before each test and a stored record would belong to an
 * earlier exchange.
 */
const books = () => app.exchange.users.all[0]!
const lastToast = () => toast.mock.lastCall?.[0].text1
const done = jest.fn()

// The sensor is emulated before `initial`, which asks it whether passkeys are available. The count
// is reset because attempts without success would add up across tests to the limit of three. The
// last wait is for the user's id, which signatures contain and which may arrive after `login`
// resolves.
beforeEach(async () => {
  toast = jest.spyOn(Toast, 'show').mockImplementation(() => {})
  done.mockClear()
  await initI18n('en-US')
  app = await startApp()
  Storage.setPlatformOs('Android')
  sensor = emulateSensor()
  await Biometrics.initial()
  Biometrics.setErrorCount('errorCount_changePassword', 0)
  await app.session.login(trader)
  await soon(() => app.session.user?.userId)
})
afterEach(() => endApp(app))

/**
 * The code is sent for the same type and account that `enableBiometricAuth` passes on with it. A
 * refusal resolves with false and does not throw, so tests can compare the result directly.
 */
function create(oldWithdrawPw = 'Fund-2026') {
  const verifyCode = app.exchange.users.codes.send('BIND_PASSKEY', trader.account)
  const names = { apiType: 'BIND_PASSKEY', type: 'BIND_PASSKEY' } as const
  return Biometrics.enableBiometricAuth({
    ...names,
    account: trader.account,
    oldWithdrawPw,
    verifyCode,
    googleCode: '',
  })
}
const changePassword = () => Biometrics.signDataWithPrivateKey_changePassword('Other-2026', done)

it('creates a passkey that signs in', async () => {
  expect(await create()).toBe(true)
  expect(lastToast()).toBe('Passkey Created')
  expect(books().passkeys[0]?.publicKey).toBe(Biometrics.publicKey)
  expect(app.secrets.get('deviceUuid')).toBe(books().passkeys[0]?.credentialId)

  // Logging out forgets the list of passkeys but not the credential, which `initial` then reads
  // from the keychain again. Signing in needs no list, only the credential and its key.
  app.session.logout()
  await Biometrics.initial()
  // Here `done` is passed as the callback for a lost key, so unlike in the other operations a call
  // to it means failure.
  await Biometrics.signDataWithPrivateKey_Login(trader.account, done)
  expect([lastToast(), Store.login]).toEqual(['Login successful', true])
  expect(done).not.toHaveBeenCalled()
})

it('keeps a new passkey over a list that was asked for before it', async () => {
  // The list is asked for first and answered last. `create` overtakes that request, so the late
  // answer must not reset `isLocalDeviceHavePasskey`, without which `canSign` is false.
  const held = app.exchange.faults.hold('fido/list')
  const list = Biometrics.syncPasskeyList()
  await held.arrived
  await create()
  held.release()
  await list
  expect(Biometrics.canSign('errorCount_withdraw')).toBe(true)
})

it('is refused with a key that is not the registered one', async () => {
  await givePasskey(books(), app.secrets)
  const registered = books().passkeys[0]!
  await givePasskey(app.exchange.users.create('Other-1'), app.secrets)
  // The credential must still be the registered one; otherwise the refusal could be due to an
  // unknown credential and would prove nothing about the signature.
  expect(Biometrics.credentialId).toBe(registered.credentialId)
  app.session.logout()
  await Biometrics.signDataWithPrivateKey_Login(trader.account, done)
  expect([lastToast(), Store.login]).toEqual(['Passkey signature error', false])
})

it('keeps its credential over a refused creation, but not over the loss of its key', async () => {
  expect(await create('wrong')).toBe(false)
  expect(lastToast()).toBe('Fund password error')
  // The keys are made before the request, so a credential exists even though the exchange refused
  // it. The next attempt finds its key present and registers the same credential.
  const first = Biometrics.credentialId
  await create()
  expect(books().passkeys[0]?.credentialId).toBe(first)

  // Without its key the credential is useless, so `provideKeys` makes a new pair under a new id.
  // The password change then shows that the exchange knows the new key.
  sensor.key = undefined
  await create()
  expect(Biometrics.credentialId).not.toBe(first)
  await changePassword()
  expect(books().passwordDigest).toBe(md5('Other-2026'))
})

it.each([
  [{ isAvailable: false }, 'This device does not support passkey authentication'],
  [{ isConfirmed: false }, 'Passkey authentication failed'],
])('neither creates nor removes with a sensor that is %j', async (state, message) => {
  // One passkey exists beforehand, so the final length of 1 shows both that none was added and
  // that none was removed.
  await givePasskey(books(), app.secrets)
  Object.assign(sensor, state)
  expect(await create()).toBe(false)
  await Biometrics.deletePasskey({ credentialId: Biometrics.credentialId })
  expect(toast.mock.calls.slice(-2).map(([{ text1 }]) => text1)).toEqual([message, message])
  expect(books().passkeys).toHaveLength(1)
})

it('calls a new name or a removal failed only after a refusal', async () => {
  await givePasskey(books(), app.secrets)
  const { credentialId } = Biometrics
  const { faults } = app.exchange
  const changes = [
    [
      'fido/update',
      () => Biometrics.updatePasskeyName({ credentialId, name: 'Mine' }),
      /name change failed$/,
    ],
    ['fido/delete', () => Biometrics.deletePasskey({ credentialId }), /removal failed$/],
  ] as const
  // Each change is first refused and then loses its answer. Only the refusal may be called a
  // failure, since a lost answer leaves the outcome open.
  for (const [path, change, refused] of changes) {
    faults.refuse(path, { text: '{"code":500,"message":"No"}' }, 1)
    await change()
    expect(lastToast()).toMatch(refused)
    faults.loseAnswer(path)
    await change()
    expect(lastToast()).toMatch(/^Network anomaly/)
  }
  // The last removal did go through, although its toast spoke only of the network.
  expect(books().passkeys).toEqual([])
})

it('waits for the record of the user whom the signature names', async () => {
  await givePasskey(books(), app.secrets)
  app.session.logout()
  const held = app.exchange.faults.hold('user/detail')
  await app.session.login(trader)
  await Biometrics.syncPasskeyList()
  await held.arrived
  // The release comes while `changePassword` is already waiting in `needUser`. Without that wait,
  // the signed text could lack the user's id and the exchange would not accept it.
  setTimeout(held.release, 100)
  await changePassword()
  expect(books().passwordDigest).toBe(md5('Other-2026'))
})

it('signs changes of the account and transfers of coins', async () => {
  await givePasskey(books(), app.secrets)
  const { users } = app.exchange
  const friend = Object.assign(users.create('Other-1'), { nickname: 'Friend' })
  const mailCode = users.codes.send('CHANGE_EMAIL_V2', 'new@yavro.test')
  // The code belongs to the joined number: 64 and 21555666 give 6421555666, which
  // `signDataWithPrivateKey_updatePhone` sends as the account.
  const phoneCode = users.codes.send('CHANGE_PHONE_V2', '6421555666', '64')
  await Biometrics.signDataWithPrivateKey_transferCoin(friend.nickname, 'USDT', '12', '', done)
  await Biometrics.signDataWithPrivateKey_updateWithdrawPwd('Fund-2027', done)
  await Biometrics.signDataWithPrivateKey_updateMail('new@yavro.test', mailCode, done)
  await Biometrics.signDataWithPrivateKey_updatePhone(5, 64, '21555666', phoneCode, done)
  expect(toast.mock.calls.slice(-4).map(([{ text1 }]) => text1)).toEqual(
    Array(4).fill('Action completed successfully'),
  )
  expect(books()).toMatchObject({
    fundPasswordDigest: md5('Fund-2027'),
    email: 'new@yavro.test',
    phone: '21555666',
  })
  expect(done).toHaveBeenCalledTimes(4)
})

it('sends the user to the sheet after three attempts without success', async () => {
  await givePasskey(books(), app.secrets)
  // The count rises before signing and returns to 0 only after an accepted request. The lost
  // answer makes it 1, the first dismissed prompt 2, which is still below 3, and the second 3,
  // which ends signing for this operation alone.
  app.exchange.faults.loseAnswer('changePassword')
  await changePassword()
  expect(lastToast()).toMatch(/^Network anomaly/)
  sensor.isConfirmed = false
  await changePassword()
  expect(Biometrics.canSign('errorCount_changePassword')).toBe(true)
  await changePassword()
  expect(Biometrics.canSign('errorCount_changePassword')).toBe(false)
  expect(Biometrics.canSign('errorCount_withdraw')).toBe(true)
  expect(done).not.toHaveBeenCalled()
})

it('knows this device’s passkey after a lost list and an unreadable keychain', async () => {
  await givePasskey(books(), app.secrets)
  const restarted = new BiometricsStore()
  app.exchange.faults.loseAnswer('fido/list')
  jest.mocked(secureStore.get).mockRejectedValueOnce(new Error('locked'))
  // The clock stops before the loads begin, so that their retries wait for it. Advancing it by
  // 3000 ms is enough for both to succeed, and whichever ends last compares the credential with
  // the list.
  const clock = stopClock()
  await Promise.all([restarted.initial(), restarted.syncPasskeyList()])
  expect([restarted.canSign('errorCount_withdraw'), restarted.passkeys.isKnown]).toEqual([false, false])
  clock.advanceTimersByTime(3000)
  await answered()
  clock.useRealTimers()
  expect(restarted.canSign('errorCount_withdraw')).toBe(true)
})

it('gives up the credential of an Android key that fails', async () => {
  await givePasskey(books(), app.secrets)
  sensor.key = undefined
  await changePassword()
  // The attempt first raises the count from 0 to 1; the lost key then sets it to 4, one above the
  // limit, so no further attempt is offered.
  expect([lastToast(), Biometrics.errorCount_changePassword]).toEqual(['Passkey authentication failed', 4])
  expect([Biometrics.credentialId, app.secrets.get('deviceUuid')]).toEqual(['', ''])
  await Biometrics.signDataWithPrivateKey_Login(trader.account, done)
  // This one call comes from the sign-in, which reports the lost key through `done`; the failed
  // password change never reached it.
  expect(done).toHaveBeenCalledTimes(1)
})

it('keeps an Android key that was told too late of the finger', async () => {
  await givePasskey(books(), app.secrets)
  // `sign` recognises this case by the words `Key user not authenticated` within the message. Any
  // other text would make it drop the credential, and the second attempt would fail.
  const late = new Error(
    'Failed to generate signature: android.security.KeyStoreException: Key user not authenticated',
  )
  jest.mocked(biometrics.sign).mockRejectedValueOnce(late)
  await changePassword()
  expect(lastToast()).toBe('Passkey authentication failed')
  await changePassword()
  expect(books().passwordDigest).toBe(md5('Other-2026'))
})

it('reloads the list when the answer to a removal is lost', async () => {
  await givePasskey(books(), app.secrets)
  app.exchange.faults.loseAnswer('fido/delete')
  await Biometrics.deletePasskey({ credentialId: Biometrics.credentialId })
  expect([books().passkeys, OptionSheet.passkeyListReflash]).toEqual([[], true])
  // Reloading also sets the flag back to false, so that it does not stay raised in the shared
  // `OptionSheet`.
  await Biometrics.syncPasskeyList()
})

it('renames and removes, and leaves no list for the next user', async () => {
  await givePasskey(books(), app.secrets)
  const { credentialId } = Biometrics
  // As the rename form of the option sheet reaches it.
  await passkeyNames.store?.updatePasskeyName({ credentialId, name: 'Work phone' })
  // Renaming leaves `passkeyList` as it was and only raises the flag; the new name appears after
  // the reload.
  expect(OptionSheet.passkeyListReflash).toBe(true)
  await Biometrics.syncPasskeyList()
  expect([Biometrics.passkeyList[0]?.name, OptionSheet.passkeyListReflash]).toEqual(['Work phone', false])

  await Biometrics.deletePasskey({ credentialId })
  expect([books().passkeys, Biometrics.isLocalDeviceHavePasskey]).toEqual([[], false])
  // A second passkey gives the logout something to forget. The store reacts to `Store.login`
  // turning false, without being called.
  await givePasskey(books(), app.secrets)
  app.session.logout()
  expect([Biometrics.passkeyList, Biometrics.canSign('errorCount_withdraw')]).toEqual([[], false])
})
