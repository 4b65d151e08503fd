import type { Exchange } from '../../Exchange'
import { type Fields, Refusal, take } from '../../http'
import type { Call, Routes } from '../../routes'
import { md5, signedIn, type User } from '../../Users'
import { digest } from './digest'
import { noteLogin } from './logins'

const wrong = () => new Refusal('Incorrect account or password', 501)
const signatureLife = 300000

export const sessionRoutes = (exchange: Exchange): Routes => {
  const { users } = exchange
  const seen = new Set<string>()

  /** Each attempt has its own nonce, so that a captured one can't be replayed. */
  const checkAttempt = ({ vHash = '', terminal = '' }: Fields) => {
    if (vHash.length !== 32 || seen.has(vHash)) throw new Refusal('vHash error')
    if (!['Android', 'iOS'].includes(terminal)) throw new Refusal('terminal error')
    seen.add(vHash)
  }

  const byPassword = ({ form }: Call) => {
    const fields = take(
      form,
      ['username', 'password', 'vHash', 'terminal', 'plainPassword'],
      ['NECaptchaValidate'],
    )
    checkAttempt(fields)
    if (md5(fields.plainPassword) !== digest(fields.password)) throw new Refusal('Password digest error')
    if (fields.NECaptchaValidate !== undefined) users.codes.spendCaptcha(fields)
    const user = users.named(fields.username)
    if (user?.passwordDigest !== fields.password) throw wrong()
    return user
  }

  const byPasskey = ({ form }: Call) => {
    const fields = take(form, ['username', 'credentialId', 'ts', 'credentialSignature', 'vHash', 'terminal'])
    checkAttempt(fields)
    const { username, credentialId, ts, credentialSignature } = fields
    const user = users.named(username)
    if (!user || Math.abs(Date.now() - Number(ts)) > signatureLife) throw wrong()
    const text = `username=${username};credentialId=${credentialId};ts=${ts}`
    user.checkSignature(credentialId, text, credentialSignature)
    return user
  }

  const bySocialAccount = ({ query }: Call) => {
    const { username, thirdSource, thirdUuid } = take(
      query,
      ['username', 'thirdUuid', 'thirdSource'],
      ['thirdToken'],
    )
    const user = users.linkedTo(thirdSource, thirdUuid)
    if (!user?.isNamed(username)) throw new Refusal('This account is not linked')
    return user
  }

  const open = (call: Call, user: User) => {
    users.signIn(call.session, user)
    noteLogin(user, call)
    return { user: { userId: user.id, username: user.nickname, access_token: user.token } }
  }

  return {
    'POST /api/user/isLogin': ({ query, user }) => {
      take(query, [])
      return { isLogin: !!user }
    },
    'POST /api/sso/user_login_check': (call) => {
      if ('thirdUuid' in call.query) return open(call, bySocialAccount(call))
      return open(call, 'credentialId' in call.form ? byPasskey(call) : byPassword(call))
    },
    'POST /api/sso/user_logout': (call) => {
      take(call.query, [])
      signedIn(call)
      users.signOut(call.session)
      return {}
    },
    'POST /api/user/v2/update/fcmRegToken': (call) => {
      signedIn(call).pushToken = take(call.query, ['token']).token
      return {}
    },
  }
}
