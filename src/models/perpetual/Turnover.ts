import { action, makeObservable, observableRef } from 'mobx'
import { setTimer } from '@/core/timing/setTimer'
import type { PublicTrade } from '../publicTrade'

const maxTrades = 30

/** A contract's last trades, newest first. However fast they come, the screen changes once a second. */
export class Turnover {
  data: readonly PublicTrade[] = []
  private rawData: readonly PublicTrade[] = []

  constructor() {
    makeObservable(this, { data: observableRef, updateShowData: action })
  }

  update(trade: PublicTrade) {
    this.rawData = [trade, ...this.rawData.slice(0, maxTrades - 1)]
  }

  updateShowData() {
    this.data = this.rawData
  }

  /**
   * Keeps the list up to date until the returned function is called. Can be passed to `useEffect` as it is.
   */
  initUpdateDataTimer = () => {
    const timer = setTimer('tick', () => this.updateShowData())
    timer.run()
    return () => timer.destroy()
  }
}
