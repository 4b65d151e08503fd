/*
 * Serves the referral programme: totals, a commission wallet, lists of referrals and commissions,
 * and the rate set for a referral. Referrals and commission entries are worked out anew on each
 * request, from index formulas and the registered users. Wallet balances and chosen rates live
 * only in this closure, so they last as long as the routes do. The three list routes share listOf,
 * which handles dates and paging.
 */
import { Balances } from '../Balances'
import type { Exchange } from '../Exchange'
import { Refusal, take } from '../http'
import { MONEY_IN, note, pageOf } from '../ledger'
import type { Call, Routes } from '../routes'
import { day, windowOf } from '../serverTime'
import { signedIn, type User } from '../Users'

const paging = ['page', 'rows', 'dateGe', 'dateLe']
const highestRate = 0.4
const firstNames = ['ana', 'kenji', 'marco', 'li', 'sofia', 'omar', 'nina', 'lucas', 'mei']
const lastNames = ['costa', 'chen', 'novak']

/** The referral programme. */
export const agentRoutes = ({ users }: Exchange): Routes => {
  const accounts = new WeakMap<User, Balances>()
  const ratios = new Map<string, number>()
  const opened = Date.now()
  // The first user when the routes are built is the one with generated data. With no users yet,
  // trader is undefined and nobody matches it.
  const [trader] = users.all
  if (trader) accounts.set(trader, new Balances({ USDT: 320.5 }))

  const commissionOf = (user: User) => {
    const account = accounts.get(user) ?? new Balances()
    accounts.set(user, account)
    return account
  }
  /** The trader has generated referrals; other users have those who registered with their code. */
  const referralsOf = (user: User) => {
    // Index 0 registered 24 days before the start and index 26 128 days before. Adding the block
    // number shifts the last name after every nine entries: indexes 0, 9 and 18 give ana.costa,
    // ana.chen and ana.novak, where index modulo 3 alone would repeat ana.costa.
    const known = Array.from({ length: user === trader ? 27 : 0 }, (_, index) => ({
      uid: 200001 + index,
      username: `${firstNames[index % 9]}.${lastNames[(index + Math.floor(index / 9)) % 3]}`,
      registerTime: opened - (index * 4 + 24) * day,
    }))
    const invited = users.all
      .filter(({ invitedBy }) => invitedBy === user.referralCode)
      .map(({ id, nickname }) => ({ uid: id, username: nickname, registerTime: Date.now() }))
    // The generated entries must stay last, because commissionsOf counts from the end to pick its
    // names; new sign-ups in front do not shift them.
    return [...invited, ...known]
  }
  /** Two a day, the newest first. */
  const commissionsOf = (user: User) =>
    Array.from({ length: user === trader ? 46 : 0 }, (_, index) => ({
      id: 500046 - index,
      sname: referralsOf(user).at(-1 - ((index * 7) % 9) * 3)?.username,
      createTime: opened - Math.floor(index / 2) * day,
      money: (((index * 1237 + 864) % 4100) + 35) / 100,
    }))
  const summary = (call: Call) => {
    const user = signedIn(call)
    const invites = referralsOf(user).length
    // Adds whole cents, which avoids floating-point drift. With two entries a day, positions 0 and
    // 1 are the latest day: 8.99 and 21.36 make 30.35.
    const earned = (from: number, to?: number) =>
      commissionsOf(user)
        .slice(from, to)
        .reduce((cents, { money }) => cents + Math.round(money * 100), 0) / 100
    // Trading and deposit counts are fractions of the referrals, rounded down: 27 give 9 and 13.
    return {
      data: {
        refer: user.referralCode,
        referCode: user.referralCode,
        contRatio: user === trader ? 0.45 : 0.05,
        tcommission: earned(0, 2),
        ycommission: earned(2, 4),
        hcommission: earned(4),
        invites,
        trading: Math.floor(invites / 3),
        deposit: Math.floor(invites / 2),
      },
    }
  }
  const listOf = <Row extends { registerTime?: number; createTime?: number }>(
    call: Call,
    needed: string[],
    rowsOf: (user: User) => Row[],
  ) => {
    const query = take(call.query, [...paging, ...needed])
    // Covers whole days, from midnight of the first date to the last second of the other.
    const [first, last] = windowOf(`${query.dateGe} 00:00:00`, `${query.dateLe} 23:59:59`)
    // Filtering comes before paging, so pages count only the rows within the dates.
    const rows = rowsOf(signedIn(call)).filter(({ registerTime, createTime }) => {
      const time = registerTime ?? createTime ?? 0
      return time >= first && time <= last
    })
    return { data: { list: pageOf(rows, query).data } }
  }

  return {
    'GET /api/agent/v1/home/summary': summary,
    'GET /api/agent/v1/home/account': summary,
    'GET /api/agent/v1/asset/wallets': (call) => ({
      data: [{ currency: 'USDT', balance: commissionOf(signedIn(call)).free('USDT').toNumber() }],
    }),
    'POST /api/agent/v1/asset/withdraw-v2': (call) => {
      const user = signedIn(call)
      const { currency, amount } = take(call.query, ['currency', 'amount'])
      // Written as a negation so that NaN is refused too; a test for amount <= 0 would let it
      // pass.
      if (!(Number(amount) > 0)) throw new Refusal('Invalid amount')
      // Taking comes before adding, so if it throws, nothing has been credited to the spot
      // account.
      commissionOf(user).take(currency, amount)
      user.spot.add(currency, amount)
      note(user, ['ownSpot'], { type: MONEY_IN, currency, money: Number(amount), explain: 'Commission' })
      return {}
    },
    'GET /api/agent/v1/user/list': (call) => listOf(call, ['currency'], referralsOf),
    'GET /api/agent/v1/commission/list': (call) => listOf(call, ['type'], commissionsOf),
    'GET /api/agent/v1/team/list': (call) =>
      listOf(call, ['type', 'currency'], (user) =>
        referralsOf(user).map((referral) => ({
          ...referral,
          invites: referral.uid % 7,
          trading: Math.floor((referral.uid % 7) / 2),
          ratio: ratios.get(String(referral.uid)) ?? 0.1,
        })),
      ),
    'POST /api/agent/set-trade-ratio': (call) => {
      const { descendant, ratio } = take(call.query, ['descendant', 'ratio'])
      // A user may set a rate only for their own referrals. The uid is made a string because the
      // query value is text.
      const isOwn = referralsOf(signedIn(call)).some(({ uid }) => String(uid) === descendant)
      if (!isOwn || !(Number(ratio) >= 0 && Number(ratio) <= highestRate)) throw new Refusal('Invalid rate')
      ratios.set(descendant, Number(ratio))
      return {}
    },
  }
}
