import { action, computed, computedStruct, makeObservable, observableRef } from 'mobx'
import type { Alert } from '@/core/net/api/userAnswers'
import type { Address, KycRecord, Task, UserDetail } from './answers'

export type { Address, Alert, KycRecord, Task }

/** The trade settings, named as the server names them. */
export class TradeSettings {
  /** Default take-profit of a margin order, as a ratio of its margin. */
  tp = 10
  /** The stop-loss ratio; its readers take the magnitude. */
  sl = -0.9
  overnight = true
  confirmPlace = true
  confirmClose = true
  gameTouch = false
  gameConfirm = true
  gameBill = true
  spotConfirmPlace = true
  spotConfirmClose = true
  perpetualConfirmPlace = true
  perpetualConfirmClose = true
}

/** What the server's record tells about a user, under the server's names. */
export class UserData extends TradeSettings {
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
  /** Non-zero once a login password, and a fund password, is set. */
  pw_l = 0
  pw_w = 0
  refer = ''
  countryCode: number | string = 64
  taskList?: Task[] = undefined
  /** The margin account's free balance, its bonus, and the demo account's balance. */
  contractMoney = 0
  contractLucky = 0
  contractGame = 0
  contractEagle = 0
  contractPrize = 0
  /** Non-zero once the nickname can't be changed any more. */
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
  /** What the server's record may write. */
  readonly #fields = new Set<string>()

  constructor() {
    super()
    const names = Object.keys(this)
    for (const name of names) this.#fields.add(name)
    makeObservable(this, {
      ...(Object.fromEntries(names.map((name) => [name, observableRef])) as Record<string, never>),
      thirdPartyStatus: computedStruct,
      hasBindThirdParty: computed,
      avatarSorce: computed,
      assign: action,
    })
  }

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

  /** Where a code went: 1 stands for the e-mail. */
  accountOn(channel: number | string) {
    return Number(channel) === 1 ? this.email : this.phone
  }

  /** Takes over every field of the record, new ones too, but never in place of a part of this store. */
  assign(record: UserDetail & Partial<TradeSettings>) {
    for (const [name, value] of Object.entries(record)) {
      if (!this.#fields.has(name) && name in this) continue
      this.#fields.add(name)
      Object.assign(this, { [name]: value })
    }
  }
}
