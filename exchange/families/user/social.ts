import { randomBytes } from 'node:crypto'
import { wrongCode } from '../../Codes'
import type { Exchange } from '../../Exchange'
import { Refusal, take } from '../../http'
import { Page, type Routes } from '../../routes'
import { providerPage, twitterCallbackPage, twitterPage } from '../dev/providerPages'

const page = (html: string) => new Page('text/html;charset=utf-8', html)

/** Social accounts. Their tokens are trusted, because the stand-in can't ask those services. */
export const socialRoutes = ({ users }: Exchange): Routes => {
  const twitterTokens = new Set<string>()
  return {
    'POST /api/register/third-uuid-is-bind': ({ query }) => {
      const { thirdUuid, thirdSource } = take(query, ['thirdUuid', 'thirdSource'], ['thirdToken'])
      const user = users.linkedTo(thirdSource, thirdUuid)
      return { data: user ? { code: 101, email: user.email, phone: user.fullPhone } : { code: 100 } }
    },
    'POST /api/register/third-submit': ({ query }) => {
      const fields = take(query, ['email', 'thirdUuid', 'thirdSource', 'thirdTerminal', 'thirdToken'])
      const { email, thirdUuid, thirdSource, thirdToken } = fields
      // Our provider's token contains the verified address. Any other address needs a code.
      if (thirdToken.startsWith('token:') && thirdToken !== `token:${email}`) {
        users.codes.spendChecked('BIND_THIRD_REGISTER', email, wrongCode)
      }
      if (users.linkedTo(thirdSource, thirdUuid)) return { code: 203 }
      if (users.named(email)) return { code: 202, message: 'Please verify this e-mail address' }
      const user = users.add('')
      user.email = email
      user.social[thirdSource] = thirdUuid
      return {}
    },
    'POST /api/register/third-bind': ({ query, user: current }) => {
      const { account, thirdUuid, thirdSource } = take(query, [
        'account',
        'email',
        'phone',
        'thirdUuid',
        'thirdSource',
        'thirdTerminal',
        'thirdToken',
      ])
      const user = users.named(account)
      if (!user) throw new Refusal('This account does not exist')
      // A signed-in user has already proved that the account is theirs.
      if (user !== current) users.codes.spendChecked('BIND_THIRD_LOGIN', account)
      if (users.linkedTo(thirdSource, thirdUuid)) throw new Refusal('This account is linked already')
      user.social[thirdSource] = thirdUuid
      return {}
    },
    'GET /dev/provider': ({ query }) => page(providerPage(take(query, ['source']).source === 'APPLE')),
    'GET /dev/twitter': ({ query }) => {
      const { oauth_token: token } = take(query, ['oauth_token'])
      if (!twitterTokens.has(token)) throw new Refusal('Unknown token')
      return page(twitterPage(token))
    },
    'GET /dev/twitter/callback': () => page(twitterCallbackPage),
    'POST /api/twitterOauth1/bind': ({ query, headers }) => {
      take(query, ['envType'])
      const token = randomBytes(8).toString('hex')
      twitterTokens.add(token)
      return new Page('text/plain', `redirect:http://${headers.host}/dev/twitter?oauth_token=${token}`)
    },
    'POST /api/twitterOauth1/callback': ({ query }) => {
      const { oauthToken } = take(query, ['envType', 'oauthToken', 'oauthVerifier'])
      if (!twitterTokens.delete(oauthToken)) throw new Refusal('Unknown token')
      return { data: { user_id: `tw-${oauthToken}`, screen_name: 'yavro_trader' } }
    },
  }
}
