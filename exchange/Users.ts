import { createHash, createPublicKey, randomBytes, verify } from 'node:crypto'
import { Balances } from './Balances'
import { Codes } from './Codes'
import { type Fields, Refusal } from './http'

export const md5 = (text: string) => createHash('md5').update(text).digest('hex')

export type Passkey = {
  id: number
  credentialId: string
  publicKey: string
  name: string
  createTime: number
  lastTime: number
}

export class User {
  readonly spot = new Balances()
  readonly margin = new Balances()
  readonly perpetual = new Balances()
  readonly demo = new Balances({ USDT: 100000 })
  /** The trading bonus of the margin account. */
  bonus = 0
  /** The token for the private channel; each sign-in creates a new one. */
  token = ''
  email = ''
  countryCode = ''
  /** The number without the dialling code. */
  phone = ''
  nickname: string
  avatar = ''
  fundPasswordDigest = ''
  /** What the user's authenticator shows; empty without one. */
  authenticatorCode = ''
  pushToken = ''
  /** The referral code of the user who invited this one. */
  invitedBy = ''
  isClosed = false
  /** Linked social accounts, by provider. */
  readonly social: Record<string, string> = {}
  readonly passkeys: Passkey[] = []
  /** The last identity check. */
  kyc: Record<string, unknown> | null = null
  identityNumber = ''

  constructor(
    readonly id: number,
    /** Empty for a user who came through a social account and has set no password since. */
    public passwordDigest: string,
  ) {
    this.nickname = `User${id}`
  }

  get referralCode() {
    return `YV${this.id}`
  }

  /** The phone as the client writes it. */
  get fullPhone() {
    return this.phone && this.countryCode + this.phone
  }

  /** The e-mail address and phone that can receive codes. */
  get accounts() {
    return [this.email, this.fullPhone].filter(Boolean)
  }

  isNamed(name: string) {
    const number = name.startsWith(this.countryCode) && name.slice(this.countryCode.length).replace(/^0+/, '')
    return (
      !!name && (name.toLowerCase() === this.email.toLowerCase() || (!!this.phone && number === this.phone))
    )
  }

  /** Whether one of the user's passkeys signed the text. */
  checkSignature(credentialId: string, text: string, signature: string) {
    const passkey = this.passkeys.find((known) => known.credentialId === credentialId)
    if (!passkey) throw new Refusal('Unknown passkey')
    const key = createPublicKey({
      key: Buffer.from(passkey.publicKey, 'base64'),
      format: 'der',
      type: 'spki',
    })
    const isValid = verify('sha256', Buffer.from(text), key, Buffer.from(signature, 'base64'))
    if (!isValid) throw new Refusal('Passkey signature error')
    passkey.lastTime = Date.now()
  }
}

export type Session = { id: string; user?: User }

/** The signed-in user, for a request that requires one. */
export function signedIn({ user }: { user?: User }): User {
  if (!user) throw new Refusal('Please sign in', 401)
  return user
}

/** The registered users and their sessions. */
export class Users {
  readonly all: User[] = []
  readonly codes = new Codes()
  private readonly sessions = new Map<string, Session>()

  constructor() {
    const trader = this.create('Trade-2026')
    trader.email = 'trader@yavro.test'
    trader.countryCode = '55'
    trader.phone = '11987654321'
    trader.nickname = 'Trader'
    trader.fundPasswordDigest = md5('Fund-2026')
    trader.kyc = { level: 1, currentLevel: 3, kyc3Status: 1, isAutoKyc1: true }
    trader.identityNumber = '12345678909'
    for (const [coin, amount] of Object.entries({ USDT: 25000, BTC: 0.5, ETH: 4, SOL: 60, XRP: 3000 })) {
      trader.spot.add(coin, amount)
    }
    trader.margin.add('USDT', 5000)
    trader.perpetual.add('USDT', 5000)
  }

  create(password: string) {
    return this.add(md5(password))
  }

  add(passwordDigest: string) {
    const user = new User(100001 + this.all.length, passwordDigest)
    this.all.push(user)
    return user
  }

  /** Finds a user by e-mail address or phone, with or without leading zeros. */
  named(name: string) {
    return this.all.find((user) => !user.isClosed && user.isNamed(name))
  }

  /** Finds the user who gets what is sent to a nickname. */
  nicknamed(nickname: string) {
    return this.all.find((user) => !user.isClosed && user.nickname === nickname)
  }

  linkedTo(source: string, uuid: string) {
    return this.all.find((user) => !user.isClosed && uuid && user.social[source] === uuid)
  }

  /**
   * Checks the proof for a sensitive operation: a code of its type, the fund password and the authenticator's
   * code, or a passkey's signature instead.
   */
  confirm(user: User, type: string, fields: Fields) {
    const { verifyCode, withdrawPwd, googleCode, credentialId, credentialSignature } = fields
    if (fields.type !== type) throw new Refusal(`The type must be ${type}`)
    if (credentialId !== undefined) {
      const text = `credentialId=${credentialId};userId=${user.id}`
      return user.checkSignature(credentialId, text, credentialSignature ?? '')
    }
    if (withdrawPwd !== undefined && withdrawPwd !== user.fundPasswordDigest) {
      throw new Refusal('Fund password error')
    }
    this.checkAuthenticator(user, googleCode)
    this.codes.spend(type, user.accounts, verifyCode)
  }

  checkAuthenticator(user: User, googleCode = '') {
    if (user.authenticatorCode && user.authenticatorCode !== googleCode) {
      throw new Refusal('Authenticator code error')
    }
  }

  session(id: string | undefined): Session {
    const known = id && this.sessions.get(id)
    if (known) return known
    const session = { id: randomBytes(16).toString('hex') }
    this.sessions.set(session.id, session)
    return session
  }

  signIn(session: Session, user: User) {
    session.user = user
    user.token = randomBytes(16).toString('hex')
  }

  signOut(session: Session) {
    if (session.user) session.user.token = ''
    session.user = undefined
  }

  byToken(token: string) {
    return token ? this.all.find((user) => user.token === token) : undefined
  }
}
