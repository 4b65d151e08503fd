import { makeAutoObservable } from 'mobx'
import { buildConfig, fullAddress } from './buildConfig'

/** The names are the captcha service's own. */
export type CaptchaOptions = {
  captcha_id: string
  is_no_sense_mode: boolean
  use_default_fallback: boolean
  /** Milliseconds that the page may take to stand. */
  timeout: number
  failed_max_retry_count: number
  language_type: string
  styleConfig: {
    radius: number
    capBarTextColor: string
    capBarTextSize: number
    capBarTextWeight: string
  }
}

const query = (fields: object) =>
  Object.entries(fields)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&')

/**
 * The captcha service: a page of its own inside the app. The page finds its options in its address; it sends
 * `{ event: "onLoad" }` when it stands and `{ event: "onSuccess", validate }` when the user has solved it.
 */
class ServiceCaptcha {
  options?: CaptchaOptions
  /** The page on screen, if any. */
  address = ''
  onSuccess: (validate: string) => void = () => {}

  constructor() {
    makeAutoObservable(
      this,
      { options: false, onSuccess: false, isAvailable: false, defaultId: false },
      { autoBind: true },
    )
  }

  /** A build without the page's address has no service captcha. */
  get isAvailable() {
    return !!buildConfig.CAPTCHA_URL
  }

  /** The app's id at the service, for as long as the server has named none. */
  get defaultId() {
    return process.env.EXPO_PUBLIC_CAPTCHA_ID || ''
  }

  init(options: CaptchaOptions) {
    this.options = options
  }

  showCaptcha() {
    const { styleConfig, ...rest } = this.options ?? {}
    this.address = `${fullAddress(buildConfig.CAPTCHA_URL)}?${query({ ...rest, ...styleConfig })}`
  }

  close() {
    this.address = ''
  }

  /** Takes a solved captcha, once: a page may be pressed again before it goes. */
  solve(validate: string) {
    if (!this.address) return
    this.close()
    this.onSuccess(validate)
  }
}

export const serviceCaptcha = new ServiceCaptcha()
