import { action, makeObservable, observableRef } from 'mobx'
import { KeptLists, toggled } from './KeptLists'
import { assetsKey, getMarketGroup, kinds, MARKET_KEY } from './keys'
import { emptyMarket, marketFavorites } from './marketFavorites'

/** The user's favourites. Memory changes at once and the device follows, so what is shown is what was pressed. */
export class FavorLists extends KeptLists {
  /** The favourite coins of the assets tab. */
  assetFavorList: string[] = []

  constructor() {
    super()
    makeObservable(this, {
      assetFavorList: observableRef,
      setAssetFavorList: action,
      toggleMarketFavor: action,
      addDefFavorSelected: action,
    })
  }

  get MARKET_KEY() {
    return MARKET_KEY
  }

  get emptyMarket() {
    return emptyMarket()
  }

  /** The favourite codes by kind. */
  get market() {
    return marketFavorites.market
  }

  getMarketGroup = getMarketGroup

  /** Fills the lists from the device. One that can't be read leaves the others alone. */
  async initMatketFavor() {
    await Promise.all(
      kinds.map(async (kind) => {
        const kept = await this.getFavorList(`@favor:${kind}`).catch(() => null)
        if (kept) marketFavorites.set(kind, [...this.market[kind], ...kept])
      }),
    )
  }

  toggleMarketFavor(key: string, code: string) {
    const kind = getMarketGroup(key)
    if (!kind) return
    const list = toggled(this.market[kind], code)
    marketFavorites.set(kind, list)
    this.updateFavorItems(key, list).catch(() => {})
  }

  /** Puts whole lists in the place of the present ones. */
  addDefFavorSelected(pairs: [key: string, codes: string[]][]) {
    for (const [key, codes] of pairs) {
      const kind = getMarketGroup(key)
      if (kind) marketFavorites.set(kind, codes)
    }
    this.batchUpdateFavorItems(pairs.map(([key, codes]) => [key, JSON.stringify(codes)])).catch(() => {})
  }

  async initAssetsFavorList() {
    const kept = await this.getFavorList(assetsKey).catch(() => null)
    if (kept) this.setAssetFavorList(kept)
  }

  setAssetFavorList(list: string[]) {
    this.assetFavorList = list
  }

  getAssetFavorList() {
    return this.assetFavorList
  }
}
