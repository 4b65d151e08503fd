import { Core } from '@/core/Core'
import type { Reply } from '@/core/net/answers'

/** The fields of an operation; each operation knows its own. */
export type Input = Record<string, unknown>
type Answer = Reply | undefined

/** What the verification sheet adds to an operation's fields; `type` is the code's channel. */
export type Codes = { type: number; verifyCode: string; googleCode?: string }
/** What a passkey adds in their place. */
export type Signature = { credentialId: string; credentialSignature: string }

// Methods, so that the verification sheet can hold any operation as a plain `ComplexReq`.
type Options<Fields> = {
  /** The code's purpose, as sent to the server. */
  type?: string
  request(data: Fields): Promise<Answer>
  /** Runs after a success, and must resolve or reject the operation itself. */
  after?(step: {
    data: Fields
    result: Answer
    resolve: (value?: Answer) => void
    reject: (reason: unknown) => void
  }): void
}

/** The code's recipient, and the captcha solution. */
export type CodeRequest = {
  /** 1 e-mail, 2 SMS. */
  type: number
  account?: string
  countryCode?: number | string
  vHash?: string
  /** Replaces the operation's own type for this code. */
  vType?: string
  apiType?: string
  NECaptchaValidate?: string
}

/**
 * A sensitive operation, guarded by a code that goes to the user's e-mail or phone. `req` has the code checked first,
 * `req_v2` sends it along with the operation.
 */
export class ComplexReq<Fields extends Input = Input> {
  readonly type?: string
  private verify?: (code: string) => Promise<unknown>
  /** The dialling code of the user's own phone; valid while the number is unchanged. */
  private own?: { phone: string | null; countryCode: number | string }

  constructor(private readonly options: Options<Fields>) {
    this.type = options.type
  }

  submitVerify2(vCode: string, { apiType: _, NECaptchaValidate: __, ...params }: CodeRequest) {
    return this.sendCode(vCode, params)
  }

  submitVerify2_yidunCaptcha(vCode: string, params: CodeRequest) {
    return this.sendCode(vCode, params)
  }

  async req(code: string, data?: Fields): Promise<Answer> {
    if (!this.verify) return Promise.reject()
    await this.verify(code)
    return this.req_v2(data)
  }

  async req_v2(data = {} as Fields): Promise<Answer> {
    const { request, after } = this.options
    const result = await request(data)
    return after ? new Promise((resolve, reject) => after({ data, result, resolve, reject })) : result
  }

  private async sendCode(vCode: string, params: CodeRequest) {
    const { apiType, vType, vHash, NECaptchaValidate } = params
    const type = apiType === 'BIND_PASSKEY' ? apiType : vType || this.type
    const proof = { type, vHash, vCode, NECaptchaValidate }
    const [answer, verify] = await this.sendBy(params, proof)
    this.verify = verify
    return answer
  }

  private sendBy({ type, account, ...params }: CodeRequest, proof: { type?: string; vCode: string }) {
    const session = Core.Launcher.user
    if (type === 1) return session.sendEmail({ ...proof, account: account || undefined })
    if (type !== 2) return Promise.reject(new Error(`No channel ${type} for codes`))
    const countryCode = params.countryCode || this.ownCountryCode()
    return session.sendSMS({
      ...proof,
      countryCode,
      account: account ? `${countryCode ?? ''}${account}` : undefined,
    })
  }

  private ownCountryCode() {
    const { user } = Core.Launcher.user
    if (!user) this.own = undefined
    else if (!this.own || this.own.phone !== user.phone) {
      this.own = { phone: user.phone, countryCode: user.countryCode }
    }
    return this.own?.countryCode
  }
}
