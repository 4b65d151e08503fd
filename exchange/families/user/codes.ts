import type { Exchange } from '../../Exchange'
import { Refusal, take } from '../../http'
import { type Call, Page, type Routes } from '../../routes'
import { signedIn } from '../../Users'
import { captchaPicture } from './captchaPicture'

/** Codes for people who are not signed in. */
const forAnybody = ['REGISTER', 'FORGOT_PASSWORD', 'BIND_THIRD_LOGIN', 'BIND_THIRD_REGISTER']
/** Codes that may go to an address the account doesn't have yet. */
const forNewAddresses = ['BIND_EMAIL', 'BIND_PHONE', 'CHANGE_EMAIL_V2', 'CHANGE_PHONE_V2']
const forOwner = [
  'CHANGE_EMAIL',
  'CHANGE_PHONE',
  'SETTING_WITHDRAW',
  'CHANGE_WITHDRAW',
  'SETTING_PASSWORD',
  'CHANGE_PASSWORD',
  'CREATE_WITHDRAW',
  'CREATE_TRANSFER',
  'BIND_PASSKEY',
]

export const codeRoutes = (exchange: Exchange): Routes => {
  const { users } = exchange
  const { codes } = users

  const checkReceiver = (call: Call, type: string, account: string) => {
    const owner = users.named(account)
    if (type === 'REGISTER' && owner) throw new Refusal('This account already exists')
    if (type === 'REGISTER' && users.all.some((user) => user.isClosed && user.email === account)) {
      throw new Refusal('This e-mail address belongs to a deleted account')
    }
    if (type === 'FORGOT_PASSWORD' && !owner) throw new Refusal('This account does not exist')
    if (forAnybody.includes(type)) return
    const user = signedIn(call)
    const isOwn = owner === user
    if (forNewAddresses.includes(type) ? owner && !isOwn : !isOwn || !forOwner.includes(type)) {
      throw new Refusal('No code of this type for this account')
    }
  }

  const send = (call: Call, countryCode?: string) => {
    const { type = '', account = '', vHash, vCode, NECaptchaValidate } = call.query
    codes.spendCaptcha({ vHash, vCode, NECaptchaValidate })
    checkReceiver(call, type, account)
    exchange.say(`Code for ${account} (${type}): ${codes.send(type, account, countryCode)}`)
    return {}
  }
  const check = ({ query }: Call) => {
    const { account, type, code } = take(query, ['account', 'type', 'code'])
    const isRight = codes.check(type, account, code)
    // A wrong code of this type passes here. The next request refuses it, and the app counts those refusals.
    return { check: isRight || type === 'BIND_THIRD_REGISTER' }
  }

  return {
    'GET /api/code/image.jpg': ({ query }) => {
      const { vHash } = take(query, ['vHash'])
      if (vHash.length !== 8) throw new Refusal('vHash error')
      const digits = codes.picture(vHash)
      exchange.say(`Captcha ${vHash}: ${digits}`)
      return new Page('image/bmp', captchaPicture(digits))
    },
    'POST /api/system/sendEmail': (call) => {
      const { account } = take(call.query, ['type', 'account', 'vHash', 'vCode'], ['NECaptchaValidate'])
      if (!account.includes('@')) throw new Refusal('Invalid e-mail address')
      return send(call)
    },
    'POST /api/system/sendSMS': (call) => {
      const needed = ['type', 'account', 'countryCode', 'vHash', 'vCode']
      const { account = '', countryCode = '' } = take(call.query, needed, ['NECaptchaValidate'])
      if (!/^\d{5,}$/.test(account) || !countryCode || !account.startsWith(countryCode)) {
        throw new Refusal('Invalid phone number')
      }
      return send(call, countryCode)
    },
    'POST /api/system/checkEmail': check,
    'POST /api/system/checkSMS': check,
    'POST /api/Nedun/validate': ({ query }) => {
      const { NECaptchaValidate } = take(query, ['NECaptchaValidate'])
      if (!codes.isCaptchaToken(NECaptchaValidate)) throw new Refusal('Captcha error')
      return {}
    },
    'POST /api/Nedun/state/web': ({ query }) => {
      take(query, [])
      return { data: { captchaId: 'dev-captcha' } }
    },
    'POST /api/user/auth/isVerify': ({ query }) => {
      const { account } = take(query, ['account'])
      return { data: !!users.named(account)?.authenticatorCode }
    },
  }
}
