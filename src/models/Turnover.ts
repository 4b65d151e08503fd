import { action, makeObservable, observableRef } from 'mobx'
import { getDigit } from '@/core/numbers/format'
import type { PublicTrade } from './publicTrade'

const maxTrades = 30

/** The last trades of one product, newest first. They show at a steady tick, however fast they come. */
export class Turnover {
  data: readonly PublicTrade[] = []
  private rawData: readonly PublicTrade[] = []
  private digits = 0

  /** The screen changes every `period` milliseconds. */
  constructor(private readonly period = 100) {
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

  /** Keeps the list up to date until the returned function is called. Can be passed around unbound. */
  initUpdateDataTimer = () => {
    this.updateShowData()
    const timer = setInterval(() => this.updateShowData(), this.period)
    return () => clearInterval(timer)
  }
}
