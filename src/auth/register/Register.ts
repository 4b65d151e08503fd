/*
 * Keeps what the user types for a new account in one MobX store, shared by the registration page,
 * its form and the form's hook. Setters store single fields, and the derived values tell which
 * account and address the fields currently stand for.
 */
import { makeAutoObservable } from 'mobx'
import { convertToFilteredDotsUnderSixLengthNumberStringResult as sixDigits } from '@/core/texts/convertToFilteredDotsUnderSixLengthNumberStringResult'
import { isUserRegisterPassword } from '@/core/texts/isUserRegisterPassword'

/** The form of a new account. */
export class REG_VAR {
  static readonly _TAB = { PHONE: 0, EMAIL: 1 } as const

  tabIndex: number = REG_VAR._TAB.PHONE
  countryId: number | '' = ''
  countryCode: number | string = ''
  mobile = ''
  email = ''
  code = ''
  /** The referral code. */
  ru = ''
  password = ''
  passwordErr = ''

  constructor() {
    // With autoBind, setters and reset can be handed over bare as callbacks. The exception is
    // disabled: it stays a plain, unbound method, so call it on the store.
    makeAutoObservable(this, { disabled: false }, { autoBind: true })
  }

  get isPhone() {
    return this.tabIndex === REG_VAR._TAB.PHONE
  }

  /** The field of the chosen kind. */
  get account() {
    return this.isPhone ? this.mobile : this.email
  }

  /** Changes whenever a code would go to another address. */
  get address() {
    // For example "phone 55 11955550000". The kind and the dialling code are part of it, so
    // changing either changes the address.
    return this.isPhone ? `phone ${this.countryCode} ${this.mobile}` : `email ${this.email}`
  }

  disabled() {
    return (
      !!this.passwordErr || this.code.length < 6 || !isUserRegisterPassword(this.password) || !this.account
    )
  }

  setTabIndex(index: number) {
    this.tabIndex = index
  }

  changeCountryId(id: number) {
    this.countryId = id
  }

  changeCountryCode(code: number | string) {
    this.countryCode = code
  }

  changeMobile(mobile: string) {
    this.mobile = mobile
  }

  changeEmail(email: string) {
    this.email = email
  }

  changeCode(text: string) {
    const { success, newString } = sixDigits(text)
    // Refused input leaves the former code in place.
    if (success) this.code = newString
  }

  changeRu(ru: string) {
    this.ru = ru
  }

  changePassword(password: string) {
    this.password = password
  }

  changePasswordErr(message: string) {
    this.passwordErr = message
  }

  reset() {
    // The chosen kind and country are kept.
    Object.assign(this, { password: '', email: '', mobile: '', code: '', ru: '' })
  }
}

export const Register = new REG_VAR()
