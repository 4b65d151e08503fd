import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import { passport } from '@/core/net/passport'
import { Storage } from '@/core/Storage'
import { md5 } from '@/platform/md5'
import { accountName } from './accountName'
import { type Codes, ComplexReq, type Input } from './ComplexReq'
import { AccountRequests, type ThirdBinding, type ThirdSubmission } from './session/AccountRequests'

const paths = apiPaths.user

/** An e-mail address, or a phone number with its dialling code. */
type Account = { account: string; countryCode?: number | string }
type Registration = Account & { password: string; countryId?: number | string; ru?: string; f?: string }
type PasswordReset = Account & Omit<Codes, 'type'> & { newPassword: string }

/** The account: the session, its user's stores, and what can be asked of the server beside a session. */
export class UserSystem extends AccountRequests {
  readonly register = new ComplexReq<Registration>({
    type: 'REGISTER',
    request: (data) => this.sendRegistration(data),
    after: ({ data: { account, password, countryCode }, resolve, reject }) =>
      this.login({ account, password, countryCode }).then(() => resolve(), reject),
  })

  readonly forgotPassword = new ComplexReq<PasswordReset>({
    type: 'FORGOT_PASSWORD',
    request: ({ newPassword, account, countryCode, verifyCode, googleCode }) =>
      this.req.connect({
        url: paths.forgotPassword,
        type: 'POST',
        answer: is.reply,
        data: {
          newPassword: md5(newPassword),
          verifyCode,
          googleCode,
          type: 'FORGOT_PASSWORD',
          account: `${countryCode ?? ''}${account}`,
        },
      }),
  })

  readonly bindThirdOTP = this.linking('BIND_THIRD_LOGIN', (data: ThirdBinding) => this.bindThird(data))
  readonly submitThirdOTP = this.linking('BIND_THIRD_REGISTER', (data: ThirdSubmission) =>
    this.submitThird(data),
  )

  private linking<Fields extends Input>(type: string, request: (data: Fields) => Promise<is.Reply>) {
    return new ComplexReq({
      type,
      request,
      after: ({ result, resolve }) => {
        resolve(result)
        this.user?.keepUpdate()
      },
    })
  }

  private sendRegistration({ account, password, countryCode, countryId, ru, f }: Registration) {
    const name = countryCode
      ? { countryCode, countryId, phone: accountName(account, countryCode) }
      : { email: account }
    const signed = { password: md5(password), ...name }
    const data = { ...signed, sign: passport(signed), ru, f, terminal: Storage.getPlatformOs() }
    return this.req.connect({ url: paths.register, type: 'POST', data, answer: is.reply })
  }
}
