import { action, makeObservable, observableRef } from 'mobx'
import { getDigit } from '@/core/numbers/format'

/** One trade of the market; direction 1 is a buy, everything else a sell. */
export type PublicTrade = { direction: number; price: string; size: string; time: number }

const mostTrades = 30

/** The last trades of one pair. They show at a steady tick, however fast they come. */
export class Turnover {
  data: readonly PublicTrade[] = []
  private rawData: readonly PublicTrade[] = []
  private digits = 0

  constructor() {
    makeObservable(this, { data: observableRef, updateShowData: action })
  }

  /** The most decimals that a size has had. */
  get sizeDigit() {
    return this.digits
  }

  update(trade: PublicTrade) {
    this.rawData = [trade, ...this.rawData.slice(0, mostTrades - 1)]
    this.digits = Math.max(this.digits, getDigit(trade.size))
  }

  updateShowData() {
    this.data = this.rawData
  }

  /** Shows new trades every so many milliseconds until the returned function is called. Works detached. */
  initUpdateDataTimer = (period = 100) => {
    const timer = setInterval(() => this.updateShowData(), period)
    return () => clearInterval(timer)
  }
}
