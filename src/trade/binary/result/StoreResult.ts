import { makeAutoObservable, observableRef } from 'mobx'
import { decimalOf } from '@/core/numbers/math'
import { onSignOut } from '@/core/onSignOut'
import { account } from '@/models/margin/account'
import type { BetRow } from '@/models/margin/binary/answers'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { trackerOf } from '../trackerOf'

/** The server's status text for a settled bet. */
const settled = '结算成功'

export type Summary = Pick<BetRow, 'commodityName' | 'interval' | 'endPrice' | 'endTime'> & {
  /** What the bets paid, less their stakes. */
  total: number
  amount: number
}

function summaryOf(bets: BetRow[], { commodityName, interval, endPrice, endTime }: BetRow): Summary {
  const sum = (field: 'income' | 'amount') =>
    bets.reduce((total, bet) => total.plus(bet[field] ?? 0), decimalOf(0))
  const total = sum('income').minus(sum('amount')).toNumber()
  return { commodityName, interval, endPrice, endTime, total, amount: sum('amount').toNumber() }
}

/** Finds the user's bets on the page's product that have been settled since the last poll. */
export class Result {
  isVisible = false
  /** The latest batch of settled bets, if there is one. */
  sumData: Summary[] = []
  private dataLastTime: BetRow[] = []
  private asked = 0
  private applied = 0

  constructor() {
    makeAutoObservable<this, 'dataLastTime' | 'asked' | 'applied'>(this, {
      sumData: observableRef,
      dataLastTime: false,
      asked: false,
      applied: false,
    })
    onSignOut(() => this.clear())
  }

  get income() {
    return this.sumData[0]?.total ?? 0
  }

  setIsVisible(isVisible: boolean) {
    this.isVisible = isVisible
  }

  async getData() {
    const uid = BinaryPanel.chart
    const turn = ++this.asked
    // The next poll tries again.
    const answer = await trackerOf(uid)
      ?.getBetRecord()
      .catch(() => undefined)
    // An older answer would show a settled bet as open, and the next one would announce it again.
    if (!answer || turn <= this.applied || uid !== BinaryPanel.chart) return
    this.applied = turn
    this.compare(answer.data)
  }

  private compare(bets: BetRow[]) {
    const wasOpen = new Set(
      this.dataLastTime.filter((bet) => bet.bettingOrderStatus !== settled).map(({ id }) => id),
    )
    const batch = bets.filter((bet) => bet.bettingOrderStatus === settled && wasOpen.has(bet.id))
    const last = batch.at(-1)
    this.dataLastTime = bets
    if (!last) return
    this.sumData = [summaryOf(batch, last)]
    this.isVisible = true
    // The balance then agrees with what the result says.
    account.refresh()
  }

  private clear() {
    this.isVisible = false
    this.sumData = []
    this.dataLastTime = []
    this.applied = this.asked
  }
}

export const StoreResult = new Result()
