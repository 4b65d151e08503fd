import { makeAutoObservable } from 'mobx'
import { buildConfig, fullAddress } from './buildConfig'

/** The names are the captcha service's own. */
type CaptchaOptions = {
  captcha_id: string
  is_no_sense_mode: boolean
  use_default_fallback: boolean
  /** Milliseconds that the page may take to load. */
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
 * The captcha service's page inside the app. The page reads its options from its address. It sends `{ event:
 * "onLoad" }` when it has loaded and `{ event: "onSuccess", validate }` when the user has solved it.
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

  /** The app's id at the service, used until the server provides one. */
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

  /** Accepts a solved captcha only once: the page may be pressed again before it closes. */
  solve(validate: string) {
    if (!this.address) return
    this.close()
    this.onSuccess(validate)
  }
}

export const serviceCaptcha = new ServiceCaptcha()
