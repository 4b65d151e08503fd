import { randomBytes, randomInt } from 'node:crypto'
import { Refusal } from './http'

type Sent = { code: string; until: number; countryCode: string; isChecked: boolean }
type Proof = { vHash?: string; vCode?: string; NECaptchaValidate?: string }

export const wrongCode = 'The code is incorrect, please try again'

const lifetime = 600000
const digits = (count: number) => String(randomInt(10 ** count)).padStart(count, '0')

/** The codes that go out by e-mail and SMS, and the captchas that must be solved to get one. */
export class Codes {
  private readonly sent = new Map<string, Sent>()
  private readonly latest = new Map<string, string>()
  private readonly pictures = new Map<string, string>()
  private readonly tokens = new Set<string>()

  /** Creates a code for one kind of operation. A phone number matches with or without leading zeros. */
  send(type: string, account: string, countryCode = '') {
    const code = digits(6)
    const sent = { code, until: Date.now() + lifetime, countryCode, isChecked: false }
    const number = account.slice(countryCode.length).replace(/^0+/, '')
    for (const name of [account, countryCode ? countryCode + number : account]) {
      this.sent.set(`${type} ${name}`, sent)
      this.latest.set(name, code)
    }
    return code
  }

  /** The last code sent to an account. */
  last(account: string) {
    return this.latest.get(account)
  }

  /** Expires every code that has been sent. */
  expire() {
    for (const sent of this.sent.values()) sent.until = 0
  }

  check(type: string, account: string, code: string) {
    const sent = this.valid(type, account)
    if (sent?.code !== code) return false
    sent.isChecked = true
    return true
  }

  /** Uses up a code that came with an operation; it may have gone to any of the accounts. */
  spend(type: string, accounts: string[], code: string | undefined) {
    const account = accounts.find((name) => code && this.valid(type, name)?.code === code)
    if (account === undefined) throw new Refusal(wrongCode)
    return this.use(type, account)
  }

  /** Uses up a code that was checked before the operation. */
  spendChecked(type: string, account: string, refusal = 'Please verify the code first') {
    if (!this.valid(type, account)?.isChecked) throw new Refusal(refusal)
    return this.use(type, account)
  }

  /** The digits in the picture for a hash. */
  picture(vHash: string) {
    const known = this.pictures.get(vHash) ?? digits(4)
    this.pictures.set(vHash, known)
    return known
  }

  /** The token that the captcha service issues for a solved captcha. */
  captchaToken() {
    const token = randomBytes(12).toString('hex')
    this.tokens.add(token)
    return token
  }

  isCaptchaToken(token: string) {
    return this.tokens.has(token)
  }

  /** Each captcha is good for one code, whether solved or not. */
  spendCaptcha({ vHash = '', vCode = '', NECaptchaValidate }: Proof) {
    const isSolved = NECaptchaValidate
      ? this.tokens.delete(NECaptchaValidate)
      : vCode !== '' && this.pictures.get(vHash) === vCode
    this.pictures.delete(vHash)
    if (!isSolved) throw new Refusal('Captcha error')
  }

  private valid(type: string, account: string) {
    const sent = this.sent.get(`${type} ${account}`)
    return sent && sent.until > Date.now() ? sent : undefined
  }

  private use(type: string, account: string) {
    const sent = this.sent.get(`${type} ${account}`)!
    for (const [key, other] of this.sent) if (other === sent) this.sent.delete(key)
    return sent
  }
}
