import { makeAutoObservable } from 'mobx'
import type { Credentials } from '@/account/session/loginFields'
import { Core } from '@/core/Core'
import { fbLogEvent, logEvent } from '@/core/device/logEvent'
import { failureMessage } from '@/core/net/failureMessage'
import { Storage } from '@/core/Storage'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { keyValueStore } from '@/platform/keyValueStore'
import { yiDunImageVerify } from '../captcha/yiDunImageVerify'
import { asksForCountry } from '../country/asksForCountry'

type Navigation = { canGoBack(): boolean; goBack(): void }
type Translate = (key: string) => string

const keys = {
  email: '@user:login:email',
  countryCode: '@user:login:countryCode',
  phone: '@user:login:phone',
}
/** Best effort: the sign-in neither waits for this nor fails with it. */
const keep = (key: string, text: string) => {
  keyValueStore.setItem(key, text).catch(() => {})
}

/** The password sign-in form, and the accounts that last signed in with it on this device. */
export class LoginStore {
  /** 0 a phone, 1 an e-mail address. */
  tabIndex = 0
  /** The dialling code, without its plus; empty until the countries have come. */
  countryCode: number | string = ''
  mobile = ''
  email = ''
  password = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setTabIndex(index: number) {
    this.tabIndex = index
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

  changePassword(password: string) {
    this.password = password
  }

  disabled() {
    const { account, password } = this.credentials
    return !account || !password
  }

  /** Empties what was typed. */
  reset() {
    Object.assign(this, { email: '', password: '', mobile: '' })
  }

  async submit(navigation: Navigation, t: Translate) {
    const { credentials } = this
    if (asksForCountry(credentials.countryCode, t)) return
    logEvent('login')
    try {
      await Core.Launcher.user.login(credentials)
    } catch (failure) {
      this.refuse(failureMessage(failure))
      return
    }
    this.welcome(credentials, navigation, t)
  }

  /** Signs in once the captcha is solved. Nothing is reported if the user closes it. */
  submit_yidunCaptcha(navigation: Navigation, t: Translate) {
    const { credentials } = this
    if (asksForCountry(credentials.countryCode, t)) return
    const params = { ...credentials, vType: 'USER_LOGIN' as const }
    yiDunImageVerify.initialAndVisible_yidunCaptcha(null, params, (report, detail) => {
      if (report === 'success') this.welcome(credentials, navigation, t)
      else if (report === 'error') this.refuse(String(detail))
    })
    yiDunImageVerify.showYiDunVerify()
  }

  saveLastSuccessLoginName() {
    this.remember(this.credentials)
  }

  /** Fills in the remembered accounts, but never over what the user has typed meanwhile. */
  async restore() {
    const email = await this.getLastSuccessEmail()
    if (email && !this.email) this.changeEmail(email)
    const code = await this.getLastSuccessCountryCode()
    if (code) this.changeCountryCode(Number(code))
    const phone = await this.getLastSuccessPhone()
    if (phone && !this.mobile) this.changeMobile(phone)
  }

  getLastSuccessEmail = () => keyValueStore.getItem(keys.email)
  getLastSuccessCountryCode = () => keyValueStore.getItem(keys.countryCode)
  getLastSuccessPhone = () => keyValueStore.getItem(keys.phone)
  addLastSuccessEmail = (email: string) => keep(keys.email, email)
  addLastSuccessCountryCode = (code: string) => keep(keys.countryCode, code)
  addLastSuccessPhone = (phone: string) => keep(keys.phone, phone)

  private get credentials(): Credentials {
    const { email, mobile, countryCode, password } = this
    return this.tabIndex === 0 ? { account: mobile, password, countryCode } : { account: email, password }
  }

  private welcome(credentials: Credentials, navigation: Navigation, t: Translate) {
    toastMsgShow(t('login.dialog'))
    // The closing page empties the form, but it stays if another screen has come over it.
    if (navigation.canGoBack()) navigation.goBack()
    else this.changePassword('')
    logEvent('loginOk')
    fbLogEvent(`fb_${Storage.getPlatformOs().toLowerCase()}_login_success`)
    // The form may be empty by now, so these are the credentials that were sent.
    this.remember(credentials)
  }

  private refuse(message: string) {
    toastMsgShow(message)
    logEvent('loginFail')
  }

  private remember({ account, countryCode }: Credentials) {
    if (countryCode === undefined) return this.addLastSuccessEmail(account)
    this.addLastSuccessCountryCode(String(countryCode))
    this.addLastSuccessPhone(account)
  }
}

export const Login = new LoginStore()
