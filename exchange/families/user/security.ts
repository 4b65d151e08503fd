import type { Exchange } from '../../Exchange'
import { type Fields, Refusal, take } from '../../http'
import type { Call, Routes } from '../../routes'
import { timeText } from '../../serverTime'
import { md5, signedIn, type User } from '../../Users'
import { digest } from './digest'

const signature = ['credentialId', 'credentialSignature']
const byPasskey = (call: Call) => 'credentialId' in call.form

export const securityRoutes = ({ users }: Exchange): Routes => {
  const { codes } = users

  const free = (name: string, user: User) => {
    const owner = users.named(name)
    if (owner && owner !== user) throw new Refusal('This account already exists')
  }
  const own = (user: User, account = '') => {
    if (!user.isNamed(account)) throw new Refusal('This is not your account')
  }
  /** Binding a first e-mail or phone needs only the code that was sent to it. */
  const bind = (user: User, type: string, { account = '', verifyCode, googleCode, ...rest }: Fields) => {
    if (rest.type !== type) throw new Refusal('type error')
    free(account, user)
    users.checkAuthenticator(user, googleCode)
    return codes.spend(type, [account], verifyCode)
  }
  /** With a passkey, the new address's code comes in this request. Otherwise it was checked earlier. */
  const proveNew = (call: Call, type: string, account: string) =>
    byPasskey(call) ? codes.spend(type, [account], call.form.verifyCode) : codes.spendChecked(type, account)
  const setPhone = (user: User, phone: string, countryCode: string) =>
    Object.assign(user, { countryCode, phone: phone.slice(countryCode.length).replace(/^0+/, '') })

  return {
    'POST /api/user/auth/bind-phone': (call) => {
      const user = signedIn(call)
      const fields = take(call.query, ['account', 'verifyCode', 'countryId', 'type'], ['googleCode'])
      if (user.phone) throw new Refusal('There is a phone number already')
      setPhone(user, fields.account, bind(user, 'BIND_PHONE', fields).countryCode)
      return {}
    },
    'POST /api/user/auth/update-phone': (call) => {
      const user = signedIn(call)
      const common = ['type', 'verifyCode', 'newPhone', 'countryId', 'account']
      const fields: Fields = byPasskey(call)
        ? take(call.form, [...common, ...signature])
        : take(call.query, [...common, 'withdrawPwd', 'countryCode'], ['googleCode'])
      const { newPhone = '' } = fields
      free(newPhone, user)
      if (!byPasskey(call)) own(user, fields.account)
      users.confirm(user, 'CHANGE_PHONE_V2', fields)
      setPhone(user, newPhone, proveNew(call, 'CHANGE_PHONE_V2', newPhone).countryCode)
      return {}
    },
    'POST /api/user/auth/bind-email': (call) => {
      const user = signedIn(call)
      const fields = take(call.query, ['type', 'account', 'verifyCode'], ['googleCode'])
      if (user.email) throw new Refusal('There is an e-mail address already')
      bind(user, 'BIND_EMAIL', fields)
      user.email = fields.account
      return {}
    },
    'POST /api/user/auth/update-mail': (call) => {
      const user = signedIn(call)
      const common = ['account', 'type', 'verifyCode', 'newEmail']
      const fields: Fields = byPasskey(call)
        ? take(call.form, [...common, ...signature])
        : take(call.query, [...common, 'withdrawPwd'], ['googleCode'])
      const { newEmail = '' } = fields
      free(newEmail, user)
      if (!byPasskey(call)) own(user, fields.account)
      users.confirm(user, 'CHANGE_EMAIL_V2', fields)
      proveNew(call, 'CHANGE_EMAIL_V2', newEmail)
      user.email = newEmail
      return {}
    },
    'POST /api/user/auth/setWithdrawPwd': (call) => {
      const user = signedIn(call)
      const fields = take(call.query, ['type', 'account', 'verifyCode', 'withdrawPwd'], ['googleCode'])
      if (user.fundPasswordDigest) throw new Refusal('There is a fund password already')
      own(user, fields.account)
      const { withdrawPwd, ...proof } = fields
      users.confirm(user, 'SETTING_WITHDRAW', proof as Fields)
      user.fundPasswordDigest = digest(withdrawPwd)
      return {}
    },
    'POST /api/user/auth/updateWithdrawPwd': (call) => {
      const user = signedIn(call)
      const fields: Fields = byPasskey(call)
        ? take(call.form, ['type', 'newWithdrawPwd', ...signature])
        : take(call.form, ['verifyCode', 'type', 'newWithdrawPwd', 'withdrawPwd', 'account'], ['googleCode'])
      users.confirm(user, 'CHANGE_WITHDRAW', fields)
      user.fundPasswordDigest = digest(fields.newWithdrawPwd!)
      return {}
    },
    'POST /api/user/auth/setPassword': (call) => {
      const user = signedIn(call)
      const fields = take(call.query, ['verifyCode', 'type', 'newPassword', 'account'], ['googleCode'])
      if (user.passwordDigest) throw new Refusal('There is a login password already')
      users.confirm(user, 'SETTING_PASSWORD', fields as Fields)
      user.passwordDigest = digest(fields.newPassword)
      return {}
    },
    'POST /api/user/auth/changePassword': (call) => {
      const user = signedIn(call)
      const fields: Fields = byPasskey(call)
        ? take(call.form, ['type', 'newPassword', ...signature])
        : take(call.query, ['type', 'account', 'newPassword', 'verifyCode'], ['googleCode'])
      users.confirm(user, 'CHANGE_PASSWORD', fields)
      user.passwordDigest = digest(fields.newPassword!)
      return {}
    },
    'POST /api/user/auth/cancelStatus': (call) => {
      const user = signedIn(call)
      const { type, identityNumber, googleCode, withdrawPwd } = take(call.query, [
        'type',
        'identityNumber',
        'googleCode',
        'withdrawPwd',
      ])
      if (type !== 'CANCEL_STATUS') throw new Refusal('type error')
      if (user.kyc?.currentLevel === 3 && identityNumber !== user.identityNumber) {
        throw new Refusal('Identification number error')
      }
      if (withdrawPwd !== (user.fundPasswordDigest || md5(''))) throw new Refusal('Fund password error')
      users.checkAuthenticator(user, googleCode)
      user.isClosed = true
      return {}
    },
    'GET /api/user/fido/list': (call) => ({
      data: signedIn(call).passkeys.map(({ id, credentialId, name, createTime, lastTime }) => ({
        id,
        credentialId,
        name,
        createTime: timeText(createTime),
        lastTime: timeText(lastTime),
      })),
    }),
    'POST /api/user/fido/create': (call) => {
      const user = signedIn(call)
      const needed = [
        'credentialId',
        'publicKey',
        'name',
        'type',
        'verifyCode',
        'account',
        'withdrawPwd',
        'googleCode',
      ]
      const { credentialId = '', publicKey = '', name = '', ...proof } = take(call.query, needed) as Fields
      users.confirm(user, 'BIND_PASSKEY', proof)
      const now = Date.now()
      user.passkeys.push({ id: now, credentialId, publicKey, name, createTime: now, lastTime: now })
      return {}
    },
    'POST /api/user/fido/update': (call) => {
      const { credentialId, name } = take(call.query, ['credentialId', 'name'])
      const passkey = signedIn(call).passkeys.find((known) => known.credentialId === credentialId)
      if (!passkey) throw new Refusal('Unknown passkey')
      passkey.name = name
      return {}
    },
    'POST /api/user/fido/delete': (call) => {
      const { credentialId } = take(call.query, ['credentialId'])
      const { passkeys } = signedIn(call)
      const at = passkeys.findIndex((known) => known.credentialId === credentialId)
      if (at < 0) throw new Refusal('Unknown passkey')
      passkeys.splice(at, 1)
      return {}
    },
  }
}
