import i18next from 'i18next'
import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { Platform } from 'react-native'
import type { ComplexReq, Input, Signature } from '@/account/ComplexReq'
import type { Passkey } from '@/account/user/answers'
import { OptionSheet } from '@/components/option-sheet/OptionSheet'
import { passkeyNames } from '@/components/option-sheet/passkeyNames'
import { Core } from '@/core/Core'
import { Loader } from '@/core/loading/Loader'
import { failureMessage } from '@/core/net/failureMessage'
import { isUnanswered } from '@/core/net/isUnanswered'
import { tellFailure } from '@/core/net/tellFailure'
import { Store } from '@/core/Store'
import { uuid } from '@/core/texts/uuid'
import { type Act, acts, beginAct, tellAct } from '@/core/toasts/tellAct'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { biometrics } from '@/platform/biometrics'
import { device } from '@/platform/device'
import { md5 } from '@/platform/md5'
import { secureStore } from '@/platform/secureStore'
import { confirmPresence } from './confirmPresence'
import { Login } from './login/Login'
import { loginNavigation } from './login/loginNavigation'
import type { PasskeyProof } from './verification/VerificationCall'

/** The name of an operation's count of attempts. */
export type PasskeyCounter = Extract<keyof BiometricsStore, `errorCount_${string}`>
type Done = () => void
type Failed = (failure: unknown) => void

const keychain = Platform.OS === 'android' ? 'yvBioSharedPrefs' : 'yvBioKeychain'
const maxAttempts = 3
/** The names of this device's passkey in the keychain. */
const items = { credentialId: 'deviceUuid', publicKey: 'publicKey' }

/** Those that move money. */
export const moneyActs: Partial<Record<PasskeyCounter, Act>> = {
  errorCount_withdraw: acts.withdraw,
  errorCount_transfer: acts.send,
}

const showToast = (key: string) => toastMsgShow(i18next.t(key))
const session = () => Core.Launcher.user
/** Shows the outcome of a change to the list of passkeys, and resolves with whether it was made. */
async function changeList(request: Promise<unknown>, texts: 'editName' | 'delete') {
  try {
    await request
    showToast(`security.passkey.${texts}Success`)
    return true
  } catch (failure) {
    if (isUnanswered(failure)) tellFailure(failure)
    else showToast(`security.passkey.${texts}Fail`)
    return false
  } finally {
    // After a failure too: without a readable answer the change may have gone through.
    OptionSheet.setPasskeyListReflash(true)
  }
}
/** An expired session leaves its stores in place. */
const signedInUser = () => (Store.login ? session().user : null)

/** The passkey of this device, the user's list of passkeys, and what can be signed with a finger or face. */
export class BiometricsStore {
  passkeyList: Passkey[] = []
  isPasskeyAvailable = false
  credentialId = ''
  publicKey = ''
  /** The device's name, which a new passkey gets. */
  name = ''
  credentialId_edit = ''
  name_edit = ''
  credentialId_delete = ''
  /** Whether the server lists this device's passkey. */
  isLocalDeviceHavePasskey = false
  /** The passkey page is open, and handles the verification sheet's request for support. */
  isForgotFundPw = false
  isShowForgotFundPw = false
  errorCount_changePassword = 0
  errorCount_updateWithdrawPwd = 0
  errorCount_updateEmail = 0
  errorCount_updatePhone = 0
  errorCount_withdraw = 0
  errorCount_transfer = 0
  errorCount_c2c = 0

  /** Loads `passkeyList`. */
  readonly passkeys = new Loader({
    ask: async () => (await session().user!.getPasskeyList()).data,
    take: (list) => {
      this.checkHaveLocalPasskey(list)
      this.passkeyList = list
    },
    isWanted: () => !!signedInUser(),
  })
  /** Loads this device's passkey. */
  private readonly credential = new Loader({
    ask: () =>
      Promise.all([items.credentialId, items.publicKey].map((name) => secureStore.get(keychain, name))),
    take: ([credentialId, publicKey]) => {
      this.credentialId = credentialId ?? ''
      this.publicKey = publicKey ?? ''
      // The list may have come before the credential.
      this.checkHaveLocalPasskey(this.passkeyList)
    },
  })

  constructor() {
    makeAutoObservable<this, 'credential'>(this, {
      passkeyList: observableRef,
      passkeys: false,
      credential: false,
      canSign: false,
    })
    reaction(
      () => Store.login,
      (isSignedIn) => isSignedIn || this.forgetList(),
    )
  }

  async initial() {
    this.name = device.name()
    await Promise.all([this.isBiometricAvailable(), this.credential.reload()])
  }

  /** Checks the sensor, which the user may switch off at any time. A failed check changes nothing. */
  async isBiometricAvailable() {
    const sensor = await biometrics.sensor().catch(() => undefined)
    if (sensor) this.setIsPasskeyAvailable(sensor.available)
    return sensor?.available
  }

  /** Whether the operation is confirmed with the passkey; otherwise it goes through the verification sheet. */
  canSign(counter: PasskeyCounter) {
    const hasPasskey = this.isPasskeyAvailable && !!this.credentialId && this.isLocalDeviceHavePasskey
    return hasPasskey && this[counter] < maxAttempts
  }

  /** A signature names the user, whose record may still be on its way. Resolves with whether it is there. */
  async needUser() {
    const { user } = session()
    try {
      if (user && !user.profile.isKnown) await user.profile.need({ animate: true })
      return true
    } catch (failure) {
      tellFailure(failure)
      return false
    }
  }

  setErrorCount(counter: PasskeyCounter, count: number) {
    this[counter] = count
  }

  setIsPasskeyAvailable(isAvailable: boolean) {
    this.isPasskeyAvailable = isAvailable
  }

  setIsLocalDeviceHavePasskey(isListed: boolean) {
    this.isLocalDeviceHavePasskey = isListed
  }

  setIsForgotFundPw(isOpen: boolean) {
    this.isForgotFundPw = isOpen
  }

  setIsShowForgotFundPw(isWanted: boolean) {
    this.isShowForgotFundPw = isWanted
  }

  setName_edit(name: string) {
    this.name_edit = name
  }

  getName_edit() {
    return this.name_edit
  }

  setCredentialId_edit(credentialId: string) {
    this.credentialId_edit = credentialId
  }

  getCredentialId_edit() {
    return this.credentialId_edit
  }

  setCredentialId_delete(credentialId: string) {
    this.credentialId_delete = credentialId
  }

  getCredentialId_delete() {
    return this.credentialId_delete
  }

  async syncPasskeyList() {
    await this.passkeys.reload()
    OptionSheet.setPasskeyListReflash(false)
  }

  checkHaveLocalPasskey(list: Passkey[]) {
    const { credentialId } = this
    this.isLocalDeviceHavePasskey =
      !!credentialId && list.some((entry) => entry.credentialId === credentialId)
  }

  /** Creates a passkey with what the verification sheet has collected. Resolves with whether it now exists. */
  async enableBiometricAuth({ account, oldWithdrawPw, verifyCode, googleCode }: PasskeyProof) {
    if (!(await confirmPresence())) return false
    try {
      await this.provideKeys()
    } catch {
      showToast('security.passkey.authenticationFailed')
      return false
    }
    const user = signedInUser()
    if (!user) return false
    const { credentialId, publicKey, name } = this
    const proof = { type: 'BIND_PASSKEY', verifyCode, account, withdrawPwd: md5(oldWithdrawPw), googleCode }
    try {
      await user.createPasskey({ credentialId, publicKey, name, ...proof })
    } catch (failure) {
      tellFailure(failure)
      OptionSheet.setPasskeyListReflash(true)
      return false
    }
    if (user === signedInUser()) this.changeLocal(true)
    OptionSheet.setPasskeyListReflash(true)
    showToast('security.passkey.createSuccess')
    return true
  }

  async updatePasskeyName(change: { credentialId: string; name: string }) {
    const user = signedInUser()
    if (user) await changeList(user.updatePasskeyName(change), 'editName')
  }

  /** The prompt only guards the action on this device; the server gets no signature. */
  async deletePasskey(passkey: { credentialId: string }) {
    const user = signedInUser()
    if (!user || !(await confirmPresence())) return
    if (await changeList(user.deletePasskey(passkey), 'delete')) this.changeLocal(false)
  }

  async signDataWithPrivateKey_Login(account: string, onKeyLost: () => void) {
    const { credentialId } = this
    const ts = Date.now()
    const text = `username=${account};credentialId=${credentialId};ts=${ts}`
    const credentialSignature = await this.sign(text, onKeyLost)
    if (!credentialSignature) return
    try {
      await session().login_passkey({ account, credentialId, ts, credentialSignature })
    } catch (failure) {
      return toastMsgShow(failureMessage(failure))
    }
    showToast('login.dialog')
    Login.saveLastSuccessLoginName() // Before the closing page empties the form.
    if (loginNavigation.canGoBack()) loginNavigation.goBack()
  }

  signDataWithPrivateKey_changePassword(newPassword: string, done: Done) {
    const request = session().user?.updateLoginPassword_passkey
    return this.operate('errorCount_changePassword', request, { newPassword }, done)
  }

  signDataWithPrivateKey_updateWithdrawPwd(newWithdrawPwd: string, done: Done) {
    const request = session().user?.updateFundPassword_passkey
    return this.operate('errorCount_updateWithdrawPwd', request, { newWithdrawPwd }, done)
  }

  signDataWithPrivateKey_updateMail(newEmail: string, verifyCode: string, done: Done) {
    const request = session().user?.updateEmail_passkey
    return this.operate('errorCount_updateEmail', request, { account: newEmail, newEmail, verifyCode }, done)
  }

  signDataWithPrivateKey_updatePhone(
    countryId: number | string,
    countryCode: number | string,
    phone: string,
    verifyCode: string,
    done: Done,
  ) {
    const newPhone = `${countryCode}${phone}`
    const fields = { account: newPhone, newPhone, countryId, verifyCode }
    return this.operate('errorCount_updatePhone', session().user?.updatePhoneNumber_passkey, fields, done)
  }

  signDataWithPrivateKey_withdrawCoin(
    money: number | string,
    currency: string,
    chain: string | undefined,
    address: string,
    addressTag: string | undefined,
    remark: string | undefined,
    done: Done,
    onFailure?: Failed,
    isStillTrue?: () => Promise<boolean>,
  ) {
    const fields = { currency, money, chain, address, addressTag, remark }
    const request = session().wallet?.withdrawCoin_passkey
    return this.operate('errorCount_withdraw', request, fields, done, onFailure, isStillTrue)
  }

  signDataWithPrivateKey_transferCoin(
    subName: string,
    currency: string,
    money: number | string,
    remark: string | undefined,
    done: Done,
    onFailure?: Failed,
    isStillTrue?: () => Promise<boolean>,
  ) {
    const fields = { currency, money, remark, subName }
    const request = session().wallet?.transferCoin_passkey
    return this.operate('errorCount_transfer', request, fields, done, onFailure, isStillTrue)
  }

  /** Signs for a web page of the exchange, and replies to it on both success and failure. */
  async signDataWithPrivateKey_c2c(page: { current: { postMessage(text: string): void } | null }) {
    const signed = await this.signAsUser('errorCount_c2c')
    if (signed) this.setErrorCount('errorCount_c2c', 0)
    const data = signed
      ? { result: 'success', ...signed }
      : { result: 'fail', credentialId: '', credentialSignature: '' }
    page.current?.postMessage(JSON.stringify({ cmd: 'passkey', data }))
  }

  /** `isStillTrue` is asked after the prompt, which covers the form: what stands there may have changed. */
  private async operate<Fields extends Input>(
    counter: PasskeyCounter,
    request: ComplexReq<NoInfer<Fields> & Signature> | undefined,
    fields: Fields,
    done: Done,
    onFailure: Failed = tellFailure,
    isStillTrue = async () => true,
  ) {
    if (!request) return
    const signed = await this.signAsUser(counter)
    if (!signed || !(await isStillTrue())) return
    const act = moneyActs[counter]
    beginAct(act)
    try {
      await request.req_v2({ ...fields, ...signed })
    } catch (failure) {
      // It may have gone through. Reloading the user's record also reloads the balances.
      if (isUnanswered(failure)) session().user?.keepUpdate()
      return onFailure(failure)
    }
    tellAct(act, i18next.t('common.1'))
    this.setErrorCount(counter, 0)
    done()
  }

  /** Counts an attempt. The server verifies exactly this text, so it can hold no time and no amount. */
  private async signAsUser(counter: PasskeyCounter): Promise<Signature | undefined> {
    const { credentialId } = this
    const { user } = session()
    if (!(await this.needUser())) return
    this.setErrorCount(counter, this[counter] + 1)
    const text = `credentialId=${credentialId};userId=${user?.userId}`
    const credentialSignature = await this.sign(text, () => {
      showToast('security.passkey.authenticationFailed')
      this.setErrorCount(counter, maxAttempts + 1)
    })
    return credentialSignature ? { credentialId, credentialSignature } : undefined
  }

  /** Null when the user dismisses the prompt, and when the key fails. */
  private async sign(text: string, onKeyLost: () => void) {
    try {
      return await biometrics.sign(text, i18next.t('security.passkey.enablePrompt'))
    } catch (failure) {
      // Some phones tell their key store too late that the finger was accepted. The key is fine, and the next try can work.
      if (`${failure}`.includes('Key user not authenticated')) {
        showToast('security.passkey.authenticationFailed')
        return null
      }
      // Android voids the key for good when a finger or face is added.
      if (Platform.OS === 'android') this.keepCredential('', '')
      onKeyLost()
      return null
    }
  }

  /** Reuses the stored credential, unless the device has lost its key and could no longer sign with it. */
  private async provideKeys() {
    if (this.credentialId && (await biometrics.hasKeys().catch(() => true))) return
    const publicKey = await biometrics.createKeys()
    this.keepCredential(uuid(), publicKey)
  }

  private keepCredential(credentialId: string, publicKey: string) {
    this.credential.know()
    Object.assign(this, { credentialId, publicKey })
    secureStore.set(keychain, items.credentialId, credentialId).catch(() => {})
    secureStore.set(keychain, items.publicKey, publicKey).catch(() => {})
  }

  /** A list that was asked for before the change would undo it. */
  private changeLocal(isListed: boolean) {
    this.passkeys.overtake()
    this.setIsLocalDeviceHavePasskey(isListed)
  }

  /** The next user must not see this one's passkeys, nor be asked to sign with them. */
  private forgetList() {
    this.passkeys.forget()
    this.passkeyList = []
    this.isLocalDeviceHavePasskey = false
  }
}

export const Biometrics = new BiometricsStore()
passkeyNames.store = Biometrics
