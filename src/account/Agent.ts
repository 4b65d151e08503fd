import { makeAutoObservable } from 'mobx'
import { Lifetime } from '@/core/loading/Lifetime'
import { Loader } from '@/core/loading/Loader'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import {
  commission,
  commissionWallet,
  type ReferralFigures,
  referee,
  referralFigures,
  teamMember,
} from './referralAnswers'

const { agent } = apiPaths

/** A page of a referral list; the days are "YYYY-MM-DD". */
export type ReferralQuery = {
  page: number
  rows: number
  dateGe: string
  dateLe: string
  currency?: string
  type?: number
}

const figuresAnswer = is.data(referralFigures)
/** Commissions are paid in USDT, so who never had one may have no wallet. */
const walletsAnswer = is.data(is.legible(is.list(commissionWallet)))

/** The user's referral programme: code, commissions and referred users. */
export class Agent {
  /** The referral code. */
  refer = ''
  referCode = ''
  /** The user's share of the fees, as a fraction. */
  contRatio = 0
  /** The commissions whose sum is the total; `tcommission` is today's. */
  hcommission = 0
  tcommission = 0
  ycommission = 0
  invites = 0
  trading = 0
  deposit = 0
  /** USDT on the commission account. */
  balance = 0
  private readonly life = new Lifetime()
  /** Loads the balance. Its `value` is undefined while that is unknown. */
  readonly commission = new Loader({
    ask: async () => {
      const { data } = await this.req.connect({ url: agent.assets, answer: walletsAnswer })
      return data.find(({ currency }) => currency === 'USDT')?.balance ?? 0
    },
    take: (balance) => {
      this.balance = balance
    },
    isWanted: () => Store.login,
    life: this.life,
  })
  private readonly overview = this.figuresFrom(agent.overview)
  private readonly details = this.figuresFrom(agent.account)

  constructor(private readonly req: Req) {
    makeAutoObservable<this, 'req' | 'life' | 'overview' | 'details'>(this, {
      req: false,
      life: false,
      commission: false,
      overview: false,
      details: false,
    })
    this.getOverview()
    this.getAssets()
  }

  /** Stops its timers; late responses are ignored. */
  dispose() {
    this.life.end()
  }

  /** Whether the figures are known, all but the balance. */
  get areFiguresKnown() {
    return this.overview.isKnown || this.details.isKnown
  }

  /** Copies a record's figures, but never overwrites a member of the store itself. */
  assign(record: ReferralFigures) {
    const isFigure = (name: string) =>
      this[name as keyof this] === null || ['string', 'number'].includes(typeof this[name as keyof this])
    Object.assign(this, Object.fromEntries(Object.entries(record).filter(([name]) => isFigure(name))))
  }

  getOverview(): Promise<void> {
    return this.overview.reload()
  }

  /** Loads the figures anew, and rejects when that fails. */
  account(): Promise<void> {
    this.details.reload()
    return this.details.need()
  }

  getAssets(): Promise<void> {
    return this.commission.reload()
  }

  /** Moves commission to the spot wallet. */
  withdrawCommission({ currency, amount }: { currency: string; amount: number | string }) {
    const data = { currency, amount }
    return this.req.connect({ type: 'POST', url: agent.withdrawCommission, data, answer: is.reply })
  }

  /** Changes a referred user's share; `ratio` is a fraction. */
  setTradeRatio({ descendant, ratio }: { descendant: number | string; ratio: number }) {
    const data = { descendant, ratio }
    return this.req.connect({ type: 'POST', url: agent.setTradeRatio, data, answer: is.reply })
  }

  getUserList(query: ReferralQuery) {
    return this.list(agent.userList, query, referee)
  }

  getCommissionList(query: ReferralQuery) {
    return this.list(agent.conmmissionList, query, commission)
  }

  getTeamList(query: ReferralQuery) {
    return this.list(agent.teamList, query, teamMember)
  }

  private figuresFrom(url: string) {
    return new Loader({
      ask: () => this.req.connect({ url, answer: figuresAnswer }),
      take: ({ data }) => this.assign(data),
      isWanted: () => Store.login,
      life: this.life,
    })
  }

  private list<Row>(url: string, data: ReferralQuery, row: is.Shape<Row>) {
    const answer = is.record({ code: is.anything, data: is.record({ list: is.list(row) }) })
    return this.req.connect({ url, data, answer })
  }
}
