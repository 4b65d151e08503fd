import { makeAutoObservable, runInAction } from 'mobx'
import { Lifetime } from '@/core/loading/Lifetime'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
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
const overviewRetry = 5000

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

  constructor(private readonly req: Req) {
    makeAutoObservable<this, 'req' | 'life'>(this, { req: false, life: false })
    this.getOverview()
    this.getAssets()
  }

  /** Stops its timers; late responses are ignored. */
  dispose() {
    this.life.end()
  }

  /** Copies a record's figures, but never overwrites a member of the store itself. */
  assign(record: ReferralFigures) {
    const isFigure = (name: string) =>
      this[name as keyof this] === null || ['string', 'number'].includes(typeof this[name as keyof this])
    Object.assign(this, Object.fromEntries(Object.entries(record).filter(([name]) => isFigure(name))))
  }

  async getOverview(query?: Fields): Promise<void> {
    if (!Store.login || this.life.isOver) return
    try {
      const { data } = await this.req.connect({ url: agent.overview, data: query, answer: figuresAnswer })
      if (!this.life.isOver) this.assign(data)
    } catch {
      this.life.later('overview', overviewRetry, () => this.getOverview())
    }
  }

  async account(): Promise<void> {
    const { data } = await this.req.connect({ url: agent.account, answer: figuresAnswer })
    if (!this.life.isOver) this.assign(data)
  }

  async getAssets(): Promise<void> {
    const answer = await this.req
      .connect({ url: agent.assets, answer: is.data(is.rows(commissionWallet)) })
      .catch(() => undefined)
    const usdt = answer?.data.find(({ currency }) => currency === 'USDT')
    if (!usdt || this.life.isOver) return
    runInAction(() => {
      this.balance = usdt.balance
    })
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

  private list<Row>(url: string, data: ReferralQuery, row: is.Shape<Row>) {
    const answer = is.record({ code: is.anything, data: is.record({ list: is.list(row) }) })
    return this.req.connect({ url, data, answer })
  }
}
