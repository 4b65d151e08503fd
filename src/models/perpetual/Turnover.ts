import { action, makeObservable, observableRef } from 'mobx'
import { setTimer } from '@/core/timing/setTimer'

/** One trade of the market; direction 1 is a buy, everything else a sale. Sizes are contracts. */
export type PublicTrade = { direction: number; price: string; size: string; time: number }

const mostTrades = 30

/** A contract's last trades, newest first. However fast they come, the screen changes once a second. */
export class Turnover {
  data: readonly PublicTrade[] = []
  private rawData: readonly PublicTrade[] = []

  constructor() {
    makeObservable(this, { data: observableRef, updateShowData: action })
  }

  update(trade: PublicTrade) {
    this.rawData = [trade, ...this.rawData.slice(0, mostTrades - 1)]
  }

  updateShowData() {
    this.data = this.rawData
  }

  /** Keeps the list up to date until the returned function is called. Works detached, as an effect of a view. */
  initUpdateDataTimer = () => {
    const timer = setTimer('tick', () => this.updateShowData())
    timer.run()
    return () => timer.destroy()
  }
}
