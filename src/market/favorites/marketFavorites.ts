import { makeAutoObservable, observableRef } from 'mobx'
import type { Kind } from '@/core/trading/kinds'

type MarketFavorites = Record<Kind, string[]>

export const emptyMarket = (): MarketFavorites => ({ margin: [], binary: [], spot: [], perpetual: [] })

/**
 * The favourite codes, kept outside `Favor` to avoid an import cycle: the list stores read them, and `Favor`
 * reads the list stores.
 */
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
