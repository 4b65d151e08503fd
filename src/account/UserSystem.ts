import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import { passport } from '@/core/passport'
import { Storage } from '@/core/Storage'
import { md5 } from '@/platform/md5'
import { accountName } from './accountName'
import { ComplexReq, type Input } from './ComplexReq'
import { AccountRequests } from './session/AccountRequests'

const paths = apiPaths.user

/** The account: the session, its user's stores, and what can be asked of the server beside a session. */
export class UserSystem extends AccountRequests {
  readonly register = new ComplexReq({
    type: 'REGISTER',
    request: (data) => this.sendRegistration(data),
    after: ({ data: { account, password, countryCode }, resolve, reject }) =>
      this.login({ account, password, countryCode }).then(() => resolve(), reject),
  })

  readonly forgotPassword = new ComplexReq({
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

  readonly bindThirdOTP = this.linking('BIND_THIRD_LOGIN', (data) => this.bindThird(data))
  readonly submitThirdOTP = this.linking('BIND_THIRD_REGISTER', (data) => this.submitThird(data))

  private linking(type: string, request: (data: Input) => Promise<Input>) {
    return new ComplexReq({
      type,
      request,
      after: ({ result, resolve }) => {
        resolve(result)
        this.user?.keepUpdate()
      },
    })
  }

  private sendRegistration({ account, password, countryCode, countryId, ru, f }: Input) {
    const name = countryCode
      ? { countryCode, countryId, phone: accountName(account, countryCode) }
      : { email: account }
    const signed = { password: md5(password), ...name }
    const data = { ...signed, sign: passport(signed), ru, f, terminal: Storage.getPlatformOs() }
    return this.req.connect({ url: paths.register, type: 'POST', data, answer: is.reply })
  }
}
