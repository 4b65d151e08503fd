import { makeAutoObservable, observableRef } from 'mobx'
import type { Kind } from './keys'

export type MarketFavorites = Record<Kind, string[]>

export const emptyMarket = (): MarketFavorites => ({ margin: [], binary: [], spot: [], perpetual: [] })

/** The favourite codes apart from their store: the list stores mark their rows by them, and `Favor` reads those rows. */
class FavoriteCodes {
  market = emptyMarket()

  constructor() {
    makeAutoObservable(this, { market: observableRef })
  }

  set(kind: Kind, codes: string[]) {
    this.market = { ...this.market, [kind]: codes }
  }
}

export const marketFavorites = new FavoriteCodes()
