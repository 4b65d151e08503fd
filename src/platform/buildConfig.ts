import { ownOrigin } from './ownOrigin'

/**
 * The settings a build is made with, from `.env.local` or the environment. The bundler puts the values in place of
 * each full `process.env.EXPO_PUBLIC_…` expression, so every key is spelled out. All of them can be read in the
 * finished app.
 */
export const buildConfig = {
  /** Base address of the REST API, captcha pictures, cookies and referral links. */
  get DOMAIN() {
    return (process.env.EXPO_PUBLIC_DOMAIN || ownOrigin()).replace(/\/$/, '')
  },
  /** Base address of the exchange's single web pages. */
  get SINGLE_PAGE_DOMAIN() {
    return (process.env.EXPO_PUBLIC_SINGLE_PAGE_DOMAIN || this.DOMAIN).replace(/\/$/, '')
  },
  /** Host of the private perpetual channel; "ws://" in front is for a server on this machine. */
  get PERPETUAL_MSSAGER_DOMAIN() {
    return process.env.EXPO_PUBLIC_PERPETUAL_MSSAGER_DOMAIN || this.DOMAIN.replace(/^http:/, 'ws:')
  },
  /** "TEST" selects the test keys of the remote switches. */
  get PKG_ENV_TYPE() {
    return process.env.EXPO_PUBLIC_PKG_ENV_TYPE || 'PROD'
  },
  get ENV_TYPE() {
    return process.env.EXPO_PUBLIC_ENV_TYPE || ''
  },
  get APP_VERSION() {
    return process.env.EXPO_PUBLIC_APP_VERSION || '1.0.0'
  },
  /** The build edition. */
  get APP_TYPE() {
    return process.env.EXPO_PUBLIC_APP_TYPE || ''
  },
  /** Google's client id of the server, for the Google sign-in. */
  get SERVER_CLIENT_ID() {
    return process.env.EXPO_PUBLIC_SERVER_CLIENT_ID || ''
  },
  /** Google's client id of the iPhone app. */
  get GOOGLE_IOS_CLIENT_ID() {
    return process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID || ''
  },
  /** Whether iPhones offer Sign in with Apple. */
  get APPLE_SIGN_IN() {
    return process.env.EXPO_PUBLIC_APPLE_SIGN_IN === 'true'
  },
  /** Address, or path on `DOMAIN`, of the page that simulates Google and Apple sign-in in the browser. */
  get SOCIAL_SIGN_IN_URL() {
    return process.env.EXPO_PUBLIC_SOCIAL_SIGN_IN_URL || ''
  },
  /** Default referral code. */
  get RU() {
    return process.env.EXPO_PUBLIC_RU || ''
  },
  /** The source that is sent with registrations. */
  get F() {
    return process.env.EXPO_PUBLIC_F || ''
  },
  get DEFAULT_COLOR_THEME() {
    return process.env.EXPO_PUBLIC_DEFAULT_COLOR_THEME || '0'
  },
  /** Phrase that signs the addresses of the quote and private channels. */
  get SOCKET_SIGN_PHRASE() {
    return process.env.EXPO_PUBLIC_SOCKET_SIGN_PHRASE || ''
  },
  /** Key that signs registrations. */
  get REGISTER_SIGN_KEY() {
    return process.env.EXPO_PUBLIC_REGISTER_SIGN_KEY || ''
  },
  /** Our account with the support chat. */
  get SUPPORT_ENTERPRISE_ID() {
    return process.env.EXPO_PUBLIC_SUPPORT_ENTERPRISE_ID || '3a7c91f0b2e84d6a9c05e17b4f28d3a6'
  },
  /** The web site of the issuer of USDT. */
  get USDT_SITE_URL() {
    return process.env.EXPO_PUBLIC_USDT_SITE_URL || 'https://tether.to'
  },
  /** Base address of the coin logos. */
  get LOGO_DOMAIN() {
    return (process.env.EXPO_PUBLIC_LOGO_DOMAIN || this.DOMAIN).replace(/\/$/, '')
  },
  /** Address, or path on `DOMAIN`, of the remote switches; without it there are none. */
  get REMOTE_FLAGS_URL() {
    return process.env.EXPO_PUBLIC_REMOTE_FLAGS_URL || ''
  },
  /** Address, or path on `DOMAIN`, that takes the app's events; without it none are sent. */
  get EVENT_LOG_URL() {
    return process.env.EXPO_PUBLIC_EVENT_LOG_URL || ''
  },
  /** Address, or path on `DOMAIN`, of the service captcha's page; without it there is no service captcha. */
  get CAPTCHA_URL() {
    return process.env.EXPO_PUBLIC_CAPTCHA_URL || ''
  },
}

/** A setting that may be a path on `DOMAIN` as a full address. */
export const fullAddress = (setting: string) =>
  setting.startsWith('/') ? buildConfig.DOMAIN + setting : setting
