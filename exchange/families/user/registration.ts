import type { Exchange } from '../../Exchange'
import { type Fields, Refusal, take } from '../../http'
import type { Routes } from '../../routes'
import { settings } from '../../settings'
import { md5 } from '../../Users'
import { digest } from './digest'

/** Checks a registration's signature: a digest of the sorted fields followed by the key. */
function checkSign(fields: Fields, sign: string) {
  const pieces = Object.entries(fields).map((pair) => pair.join('='))
  if (md5([...pieces.sort(), `key=${settings.registerSignKey}`].join('&')) !== sign) {
    throw new Refusal('sign error')
  }
}

export const registrationRoutes = ({ users }: Exchange): Routes => ({
  'POST /api/register/submit': ({ form }) => {
    const isPhone = 'phone' in form
    const named = isPhone ? ['countryCode', 'countryId', 'phone'] : ['email']
    const fields = take(form, ['password', ...named, 'sign', 'terminal'], ['ru', 'f'])
    const signed = ['password', ...named].map((name) => [name, fields[name]!])
    checkSign(Object.fromEntries(signed), fields.sign!)
    const { email = '', phone = '', countryCode = '', password = '', ru = '' } = fields
    const account = email || phone
    if (users.named(account)) throw new Refusal('This account already exists')
    if (isPhone && !/^[1-9]\d+$/.test(phone.slice(countryCode.length))) {
      throw new Refusal('Invalid phone number')
    }
    users.codes.spendChecked('REGISTER', account)
    const user = users.add(digest(password))
    Object.assign(user, { email, countryCode, phone: phone.slice(countryCode.length), invitedBy: ru })
    return {}
  },
  'POST /api/register/checkInvitationCode': ({ query, user: invited }) => {
    const { ru } = take(query, ['ru'])
    if (!ru) throw new Refusal('') // Having none is nothing to tell the user of.
    if (!users.all.some((user) => user.referralCode === ru))
      throw new Refusal('Invitation code does not exist')
    if (invited) invited.invitedBy = ru
    return {}
  },
  'POST /api/user/auth/forgotPassword': ({ query }) => {
    const fields = take(query, ['newPassword', 'verifyCode', 'type', 'account'], ['googleCode'])
    const user = users.named(fields.account)
    if (!user) throw new Refusal('This account does not exist')
    if (fields.type !== 'FORGOT_PASSWORD') throw new Refusal('type error')
    users.checkAuthenticator(user, fields.googleCode)
    users.codes.spend('FORGOT_PASSWORD', [fields.account], fields.verifyCode)
    user.passwordDigest = digest(fields.newPassword)
    return {}
  },
})
