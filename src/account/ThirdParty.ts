/*
 * Holds the CoinGlass store, which is null until `start` builds it with the given `Req`; calling
 * `start` again puts a new one in its place.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import type { Req } from '@/core/net/Req'
import { CoinGlass } from './content/CoinGlass'

/** Data from third-party services. */
export class ThirdParty {
  coinGlass: CoinGlass | null = null

  constructor(private readonly req: Req) {
    makeAutoObservable<this, 'req'>(this, { req: false, coinGlass: observableRef })
  }

  start() {
    this.coinGlass = new CoinGlass(this.req)
  }
}
