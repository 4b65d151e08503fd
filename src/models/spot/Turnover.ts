import { action, makeObservable, observableRef } from 'mobx'
import { getDigit } from '@/core/numbers/format'
import type { PublicTrade } from '../publicTrade'

const maxTrades = 30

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
    this.rawData = [trade, ...this.rawData.slice(0, maxTrades - 1)]
    this.digits = Math.max(this.digits, getDigit(trade.size))
  }

  updateShowData() {
    this.data = this.rawData
  }

  /**
   * Publishes new trades every `period` milliseconds. Returns a stop function, and can be passed around
   * unbound.
   */
  initUpdateDataTimer = (period = 100) => {
    const timer = setInterval(() => this.updateShowData(), period)
    return () => clearInterval(timer)
  }
}
