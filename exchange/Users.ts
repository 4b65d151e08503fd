import { createHash, randomBytes } from 'node:crypto'
import { Balances } from './Balances'

export const md5 = (text: string) => createHash('md5').update(text).digest('hex')

export class User {
  readonly spot = new Balances()
  readonly margin = new Balances()
  readonly perpetual = new Balances()
  readonly demo = new Balances({ USDT: 100000 })
  /** The token that the private channel takes; each sign-in brings a new one. */
  token = ''
  email = ''
  countryCode = ''
  phone = ''
  nickname = ''
  fundPasswordDigest = ''

  constructor(
    readonly id: number,
    public passwordDigest: string,
  ) {}
}

export type Session = { id: string; user?: User }

/** Who is known here, and who is signed in on which session. */
export class Users {
  readonly all: User[] = []
  private readonly sessions = new Map<string, Session>()

  constructor() {
    const trader = this.create('Trade-2026')
    trader.email = 'trader@yavro.test'
    trader.countryCode = '55'
    trader.phone = '11987654321'
    trader.nickname = 'Trader'
    trader.fundPasswordDigest = md5('Fund-2026')
    for (const [coin, amount] of Object.entries({ USDT: 25000, BTC: 0.5, ETH: 4, SOL: 60, XRP: 3000 })) {
      trader.spot.add(coin, amount)
    }
    trader.margin.add('USDT', 5000)
    trader.perpetual.add('USDT', 5000)
  }

  create(password: string) {
    const user = new User(100001 + this.all.length, md5(password))
    this.all.push(user)
    return user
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
