/*
 * Holds the account typed on the forgotten-password page, shared by the page, its form and the
 * hook. Switching tabs keeps both accounts; isPhone picks which one counts.
 */
import { makeAutoObservable } from 'mobx'

/** The account whose password is forgotten. */
export class ForgetStore {
  /** 0 a phone, 1 an e-mail address. */
  tabIndex = 0
  countryCode: number | string = ''
  countryId: number | '' = ''
  mobile = ''
  email = ''

  constructor() {
    // autoBind lets a setter be passed as a bare callback; disabled is left out of that, so call
    // it on the store.
    makeAutoObservable(this, { disabled: false }, { autoBind: true })
  }

  get isPhone() {
    return this.tabIndex === 0
  }

  disabled() {
    return !(this.isPhone ? this.mobile : this.email)
  }

  setTabIndex(index: number) {
    this.tabIndex = index
  }

  changeCountryCode(code: number | string) {
    this.countryCode = code
  }

  changeCountryId(id: number) {
    this.countryId = id
  }

  changeMobile(mobile: string) {
    this.mobile = mobile
  }

  changeEmail(email: string) {
    this.email = email
  }

  reset() {
    Object.assign(this, { countryCode: '', countryId: '', mobile: '', email: '' })
  }
}

export const Forget = new ForgetStore()
