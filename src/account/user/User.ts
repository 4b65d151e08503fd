import { action, computed, computedStruct, makeObservable, observableRef } from 'mobx'
import { Lifetime } from '@/core/loading/Lifetime'
import { Loader } from '@/core/loading/Loader'
import * as is from '@/core/net/answers'
import { api } from '@/core/net/api/api'
import type { CallOptions, NewAlert } from '@/core/net/api/areas'
import type { Alert } from '@/core/net/api/userAnswers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import { md5 } from '@/platform/md5'
import type { Address, KycRecord, Task, UserDetail } from './answers'
import * as answers from './answers'
import { ProfileSync } from './ProfileSync'
import { SecurityChanges } from './SecurityChanges'
import { SettingsSync } from './SettingsSync'
import { TradeSettings } from './TradeSettings'

const paths = apiPaths.user
const { alert } = api.user
const defaults = new TradeSettings()

/** A picture to upload: a file of the phone, or the browser's own file object. */
type Picture = { uri: string; type: string; name: string } | Blob

type NewAddress = Omit<Address, 'id'>
type NewPasskey = {
  credentialId: string
  publicKey: string
  name: string
  type: string
  verifyCode?: string
  account?: string | null
  /** The fund password's digest. */
  withdrawPwd?: string
  googleCode?: string
}

/** Loads anew, for a caller that shows the failure itself. */
async function reloaded<Answer>(loader: Loader<Answer>): Promise<Answer> {
  await loader.reload()
  if (loader.hasFailed || !loader.isKnown) throw loader.failure
  return loader.value as Answer
}

/** The signed-in user: the server's record under the server's names, trade settings, lists and security. */
export class User implements TradeSettings {
  userId: number | string | null = null
  /** The name the user signs in with. */
  account: string | null = null
  email: string | null = null
  phone: string | null = null
  principal: number | string = 0
  facebookUuid: string | null = null
  twitterUuid: string | null = null
  googleUuid: string | null = null
  username = ''
  googleEnable: unknown = null
  googleValid: unknown = null
  unread = 0
  /** Not 0 when the login password (`pw_l`) or the fund password (`pw_w`) is set. */
  pw_l = 0
  pw_w = 0
  refer = ''
  countryCode: number | string = 64
  taskList?: Task[] = undefined
  /** The margin account's free balance, its bonus, and the demo account's balance; undefined while unknown. */
  contractMoney: number | undefined = undefined
  contractLucky: number | undefined = undefined
  contractGame: number | undefined = undefined
  contractEagle = 0
  contractPrize = 0
  /** Not 0 when the nickname can't be changed any more. */
  usernameNo = 0
  identityNumber: string | null = null
  identityNumberValid = false
  identityPhoneValid = false
  localCurrency = 'USD'
  avatar: string | null = null
  type = 1
  kyc = 0
  kycStatus: KycRecord = {}
  isKyc = false
  kycLevel = 0
  addressList: Address[] = []
  bindEmail = false
  bindGoogle = false
  bindPassword = false
  bindPhone = false
  alertList: Alert[] = []

  tp = defaults.tp
  sl = defaults.sl
  overnight = defaults.overnight
  confirmPlace = defaults.confirmPlace
  confirmClose = defaults.confirmClose
  gameTouch = defaults.gameTouch
  gameConfirm = defaults.gameConfirm
  gameBill = defaults.gameBill
  spotConfirmPlace = defaults.spotConfirmPlace
  spotConfirmClose = defaults.spotConfirmClose
  perpetualConfirmPlace = defaults.perpetualConfirmPlace
  perpetualConfirmClose = defaults.perpetualConfirmClose

  /** The names of the fields above. They are observable and `assign` may write them, unlike the members below. */
  readonly #fields = new Set(Object.keys(this))

  readonly req: Req
  private readonly life = new Lifetime()
  private readonly profileSync = new ProfileSync(this, this.life)
  private readonly settingsSync = new SettingsSync(this, this.life)
  private readonly whileSignedIn = { life: this.life, isWanted: () => Store.login }
  private alertCall: CallOptions = []

  // Each loads some of the fields above, and says whether they are known.
  readonly profile = this.profileSync.record
  readonly settings = this.settingsSync.settings
  /** The last identity check. A user who has never had one keeps the start values. */
  readonly identity = new Loader({
    ask: async () =>
      (await this.req.connect({ url: paths.kycStatus, answer: answers.lastIdentityCheck })).last,
    take: (last) => {
      if (!last) return
      this.kycStatus = last
      this.kycLevel = last.kyc3Status === 1 ? 3 : 1
      this.isKyc = true
    },
    ...this.whileSignedIn,
  })
  readonly addresses = new Loader({
    ask: () => this.req.connect({ url: paths.addressList, answer: is.data(is.list(answers.address)) }),
    take: ({ data }) => {
      this.addressList = data
    },
    ...this.whileSignedIn,
  })
  readonly alerts = new Loader({
    // Another host or a cancel signal holds for one request, and not for its repeats.
    ask: () => alert.fetchList(...(this.alertCall.splice(0) as CallOptions)),
    take: ({ list }) => {
      this.alertList = list
    },
    ...this.whileSignedIn,
  })
  readonly tasks = new Loader({
    ask: (isRepeat) =>
      this.req.connect({ url: paths.taskList, animate: !isRepeat, answer: is.data(is.list(answers.task)) }),
    take: ({ data }) => {
      this.taskList = data
    },
    ...this.whileSignedIn,
  })

  private readonly securityChanges = new SecurityChanges(this)

  readonly bindPhoneNumber = this.securityChanges.bindPhoneNumber
  readonly updatePhoneNumber = this.securityChanges.updatePhoneNumber
  readonly updatePhoneNumber_passkey = this.securityChanges.updatePhoneNumber_passkey
  readonly setEmail = this.securityChanges.setEmail
  readonly updateEmail = this.securityChanges.updateEmail
  readonly updateEmail_passkey = this.securityChanges.updateEmail_passkey
  readonly setFundPassword = this.securityChanges.setFundPassword
  readonly updateFundPassword = this.securityChanges.updateFundPassword
  readonly updateFundPassword_passkey = this.securityChanges.updateFundPassword_passkey
  readonly setLoginPassword = this.securityChanges.setLoginPassword
  readonly updateLoginPassword = this.securityChanges.updateLoginPassword
  readonly updateLoginPassword_passkey = this.securityChanges.updateLoginPassword_passkey
  readonly setPhone = this.securityChanges.setPhone
  readonly changePhone = this.securityChanges.changePhone
  readonly verifyPhone = this.securityChanges.verifyPhone
  readonly verifyEmail = this.securityChanges.verifyEmail

  constructor(req: Req) {
    this.req = req
    makeObservable(this, {
      ...Object.fromEntries(Array.from(this.#fields, (name) => [name, observableRef])),
      thirdPartyStatus: computedStruct,
      hasBindThirdParty: computed,
      avatarSorce: computed,
      assign: action,
    })
    this.keepUpdate(true)
    for (const part of [this.identity, this.addresses, this.settings]) part.load()
  }

  /** Stops its timers; late responses are ignored. */
  dispose() {
    this.life.end()
  }

  // The record

  get thirdPartyStatus() {
    const { facebookUuid, googleUuid, twitterUuid } = this
    return { facebook: !!facebookUuid, google: !!googleUuid, twitter: !!twitterUuid }
  }

  get hasBindThirdParty() {
    return Object.values(this.thirdPartyStatus).some(Boolean)
  }

  get avatarSorce() {
    return this.avatar?.replace(/^http:/i, 'https:') || undefined
  }

  /** The address to which codes of a channel go: 1 is the e-mail, any other the phone. */
  accountOn(channel: number | string) {
    return Number(channel) === 1 ? this.email : this.phone
  }

  /** Copies every field of the record, also unknown ones, but never over a method or helper of this store. */
  assign(record: UserDetail & Partial<TradeSettings>) {
    for (const [name, value] of Object.entries(record)) {
      if (!this.#fields.has(name) && name in this) continue
      this.#fields.add(name)
      Object.assign(this, { [name]: value })
    }
  }

  /** Refreshes the record once, or every ten seconds while the app is in the foreground. */
  keepUpdate(periodic = false): Promise<void> {
    return this.profileSync.update(periodic)
  }

  /** Shows the record stored by the last run until the server responds. */
  recall(): Promise<void> {
    return this.profileSync.recall()
  }

  getUserDetailInfo() {
    return this.req.connect({
      url: paths.getDetail,
      timeout: 10,
      answer: is.record({ user: answers.userDetail }),
    })
  }

  async checkKYCStatus(): Promise<KycRecord | undefined> {
    await this.identity.reload()
    return this.identity.hasFailed ? undefined : this.identity.value
  }

  /** Where and when the user signed in, a page at a time. */
  async getLoginLog(query: { page?: number; rows?: number } = {}) {
    const asked = { page: 1, rows: 10, ...query }
    const { page, rows, total, data } = await this.req.connect({
      url: paths.loginHistory,
      data: asked,
      answer: answers.loginPage,
      timeout: 10,
    })
    return { page, rows, total, data }
  }

  async uploadAvatar(image: Picture): Promise<void> {
    await this.req.connect({
      url: paths.uploadAvatar,
      type: 'POST',
      data: { image },
      file: true,
      animate: true,
    })
    await this.keepUpdate(true)
  }

  async updateNickname(username: string): Promise<void> {
    await this.req.connect({ url: paths.updateNickname, type: 'POST', data: { username }, animate: true })
    await this.keepUpdate(true)
  }

  // Trade settings

  /** Empty while the user has never saved any. */
  async getSetting(): Promise<Partial<TradeSettings>> {
    const answer = is.data(is.orEmpty(answers.tradeSettings))
    return (await this.req.connect({ url: paths.getSetting, answer })).data
  }

  refreshSetting(): Promise<void> {
    return this.settings.reload()
  }

  /** Resolves when an order can go out with the user's settings. */
  needSettings(): Promise<void> {
    return this.settingsSync.need()
  }

  /** Saves all settings. */
  updateSetting(settings: Partial<TradeSettings>) {
    return this.settingsSync.save(settings)
  }

  /** Saves some settings and leaves the others as the server has them. */
  changeSettings(change: (current: TradeSettings) => Partial<TradeSettings>) {
    return this.settingsSync.change(change)
  }

  // Address book, passkeys, price alerts, messages and tasks

  async addAddress({ address, remark, chain, currency, withdrawTag }: NewAddress): Promise<void> {
    await this.changeAddresses(paths.addAddress, { address, remark, chain, currency, withdrawTag })
  }

  async deleteAddress(id: number | string): Promise<void> {
    await this.changeAddresses(`${paths.deleteAddress}${id}`)
  }

  getPasskeyList() {
    return this.req.connect({ url: paths.passkeyList, answer: is.data(is.list(answers.passkey)) })
  }

  createPasskey(data: NewPasskey) {
    return this.post(paths.createPasskey, data)
  }

  updatePasskeyName({ credentialId, name }: { credentialId: string; name: string }) {
    return this.post(paths.updatePasskeyName, { credentialId, name })
  }

  deletePasskey({ credentialId }: { credentialId: string }) {
    return this.post(paths.deletePasskey, { credentialId })
  }

  getAlertList(...options: CallOptions) {
    this.alertCall = options
    return reloaded(this.alerts)
  }

  addAlert(data: NewAlert, ...options: CallOptions) {
    return alert.addItem(data, ...options)
  }

  updateAlert(data: { id: number | string; isOpen: boolean }, ...options: CallOptions) {
    return alert.updateItem(data, ...options)
  }

  deleteAlert(data: { id: number | string }, ...options: CallOptions) {
    return alert.deleteItem(data, ...options)
  }

  deleteAlertType(data: { type: string }, ...options: CallOptions) {
    return alert.deleteType(data, ...options)
  }

  deleteAlertAll(...options: CallOptions) {
    return alert.deleteAll(...options)
  }

  /** Messages to the user. A refusal resolves too. */
  getNotifications(animate = true) {
    const data = { action: 'more', size: 50, _: new Date().toISOString() }
    const answer = is.record({ ...is.envelope, data: is.maybe(is.rows(answers.message)) })
    return this.req.connect({ url: paths.kefu, data, animate, ignore: true, answer })
  }

  async getTaskList(): Promise<Task[]> {
    return (await reloaded(this.tasks)).data
  }

  async postCheckIn(): Promise<void> {
    await this.req.connect({ url: paths.checkIn, type: 'POST', animate: true })
  }

  takeReward(userActivityId: number | string) {
    return this.req.connect({
      url: paths.takeReward,
      type: 'POST',
      data: { userActivityId },
      animate: true,
      answer: is.reply,
    })
  }

  /** Deletes the account. */
  async cancelUserStatus(identityNumber = '', googleCode = '', withdrawPwd = ''): Promise<string> {
    const data = { type: 'CANCEL_STATUS', identityNumber, googleCode, withdrawPwd: md5(withdrawPwd) }
    await this.req.connect({ url: paths.cancelUserStatus, type: 'POST', data, animate: true })
    return '取消註冊帳號成功'
  }

  updateAddressList(): Promise<void> {
    return this.addresses.reload()
  }

  /** Reloads the list after a failure too: without a readable answer the change may have gone through. */
  private changeAddresses(url: string, data?: Fields) {
    return this.post(url, data).finally(() => void this.updateAddressList())
  }

  private post(url: string, data?: Fields) {
    return this.req.connect({ url, type: 'POST', data, timeout: 10, answer: is.reply })
  }
}
