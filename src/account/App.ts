import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import { getIdentity } from '@/core/net/getIdentity'
import { countryAnswer } from './content/answers'
import { Feeds } from './content/Feeds'
import { LOGO_TYPES } from './content/LOGO_TYPES'

const ENV_SWITCH_TYPES = Object.freeze({ DEV: 'DEV', TEST: 'TEST', PROD: 'PROD' })
type Flags = { prod: boolean; test: boolean; dev: boolean }
const flagOf: Record<string, keyof Flags> = { DEV: 'dev', TEST: 'test', PROD: 'prod' }

export type { Country } from './content/answers'

/** What every screen shares and nobody has to sign in for: coins, announcements, feeds, switches. */
export class App extends Feeds {
  private env = ''
  private readonly switches = new Map<string, Flags>()

  /** A new one at every read: a captcha picture is asked for with it. */
  get vHash() {
    return getIdentity(8)
  }

  get LOGO_TYPES() {
    return LOGO_TYPES
  }

  get ENV_SWITCH_TYPES() {
    return ENV_SWITCH_TYPES
  }

  /** The countries, and which of them the server takes the user to be in. */
  async getCountryList() {
    const request = { url: apiPaths.common.getCountryList, timeout: 10, answer: countryAnswer }
    const { countryCode, data } = await this.req.connect(request)
    const country = data.find((candidate) => candidate.countryCode === countryCode)
    if (!country) throw new Error(`No country has the code ${countryCode}`)
    return { countryCode, id: country.id, data }
  }

  /** Checks in for a reward task, at the path that the task names. */
  checkin(path: string) {
    return this.req.connect({ url: path, answer: is.reply })
  }

  /** Tells in which environment the app was built to run. */
  setEnv(env: string) {
    this.env = env
  }

  /** Says in which environments a feature is on. */
  supportEnv(name: string, { prod, test, dev }: { [Flag in keyof Flags]?: unknown }) {
    this.switches.set(name, { prod: prod === true, test: test === true, dev: dev === true })
  }

  checkEnv(name: string): boolean {
    const flag = flagOf[this.env]
    return (flag && this.switches.get(name)?.[flag]) ?? false
  }
}
