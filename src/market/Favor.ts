import { action, computed, computedStruct, makeObservable, observableRef } from 'mobx'
import { Store } from '@/core/Store'
import { type Kind, kinds } from '@/core/trading/kinds'
import { Binary } from './Binary'
import { assetsKey, getMarketGroup, MARKET_KEY } from './favorites/keys'
import { emptyMarket, marketFavorites } from './favorites/marketFavorites'
import {
  getDefFavorSelected,
  getSelected,
  type PickList,
  type Picks,
  picksOf,
  toggledPick,
} from './favorites/picks'
import * as stored from './favorites/storedLists'
import { Margin } from './Margin'
import { Perpetual } from './Perpetual'
import type { MarketRow } from './rows/MarketRow'
import { Spot } from './Spot'

type Rows = Record<Kind | 'all', MarketRow[]>

type Starred = Record<'favor' | 'defFavor', MarketRow[]>
const stores: Record<Kind, { latestData: Starred }> = {
  margin: Margin,
  binary: Binary,
  spot: Spot,
  perpetual: Perpetual,
}

/** CL for CL2703. */
const withoutMonth = (code: string) => code.replace(/\d{4}$/, '')

function rowsOf(name: keyof Starred): Rows {
  const of = (kind: Kind) => stores[kind].latestData[name]
  const rows: Record<Kind, MarketRow[]> = {
    margin: of('margin'),
    binary: of('binary'),
    spot: of('spot'),
    perpetual: of('perpetual'),
  }
  return { ...rows, all: kinds.flatMap((kind) => rows[kind].map((row) => row.inAll())) }
}

/**
 * The user's favourites, their rows, and the defaults suggested to a user who has none. Changes apply in
 * memory at once and are saved afterwards.
 */
export class FavorStore {
  /** The favourite coins of the assets tab. */
  assetFavorList: string[] = []
  /** The offered defaults, once the user has changed which are ticked. */
  private changedPicks?: Picks = undefined

  constructor() {
    makeObservable<this, 'changedPicks'>(this, {
      assetFavorList: observableRef,
      changedPicks: observableRef,
      latestData: computed,
      latestDefData: computed,
      // Rows are new with every tick. A view that only asks whether there are any must not redraw.
      hasFavor: computed,
      hasMarginFavor: computed,
      hasBinaryFavor: computed,
      hasSpotFavor: computed,
      hasPerpetualFavor: computed,
      hasDefFavor: computed,
      tabKeys: computedStruct,
      latestSelectedDefData: computedStruct,
      selectedDefData: computed,
      setAssetFavorList: action,
      toggleMarketFavor: action,
      addDefFavorSelected: action,
      setSeletedDefData: action,
      resetSeletedDefData: action,
      toggleDefDataSelected: action,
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
  getFavorList = stored.getFavorList
  isFavor = stored.isFavor
  addFavorItem = stored.addFavorItem
  addFavorItemOpposite = stored.addFavorItemOpposite
  deleteFavorItem = stored.deleteFavorItem
  updateFavorItems = stored.updateFavorItems
  batchUpdateFavorItems = stored.batchUpdateFavorItems
  clearFavorList = stored.clearFavorList

  /** Loads the lists from storage. An unreadable list doesn't affect the others. */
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
    // Whoever has starred a future anew each month takes away all of it at once.
    const kept = this.market[kind].filter(
      (other) => other === code || withoutMonth(other) !== withoutMonth(code),
    )
    const list = stored.toggled(kept, code)
    marketFavorites.set(kind, list)
    this.updateFavorItems(key, list).catch(() => {})
  }

  /** Replaces whole lists. */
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

  get latestData() {
    return rowsOf('favor')
  }

  get latestDefData() {
    return rowsOf('defFavor')
  }

  get hasFavor() {
    return this.latestData.all.length > 0
  }

  get hasMarginFavor() {
    return this.latestData.margin.length > 0
  }

  get hasBinaryFavor() {
    return this.latestData.binary.length > 0
  }

  get hasSpotFavor() {
    return this.latestData.spot.length > 0
  }

  get hasPerpetualFavor() {
    return this.latestData.perpetual.length > 0
  }

  /** Nothing is suggested to a user whose favourites are only waiting for an engine to start. */
  get hasDefFavor() {
    const hasCodes = Object.values(this.market).some((codes) => codes.length)
    const isStarted = Store.cfd && Store.spot && Store.perpetual
    return this.latestDefData.all.length > 0 && (isStarted || !hasCodes)
  }

  /** The groups of the favourites tab. */
  get tabKeys(): (keyof Rows)[] {
    return ['all', ...kinds.filter((kind) => this.latestData[kind].length)]
  }

  get latestSelectedDefData(): Picks {
    return picksOf(this.latestDefData)
  }

  /** The offered defaults as the user ticked them. They start again when a new kind of product is offered. */
  get selectedDefData(): Picks {
    const { changedPicks, latestSelectedDefData: offered } = this
    const isComplete =
      changedPicks && kinds.every((kind) => changedPicks[kind].length || !offered[kind].length)
    return isComplete ? changedPicks : offered
  }

  setSeletedDefData(picks: Picks) {
    this.changedPicks = picks
  }

  resetSeletedDefData() {
    this.changedPicks = undefined
  }

  /** Switches one of the suggested favourites and returns the list that `index` refers to. */
  toggleDefDataSelected(index: number, list: PickList = 'all') {
    this.changedPicks = toggledPick(this.selectedDefData, index, list)
    return this.changedPicks[list]
  }

  getSelected = getSelected
  getDefFavorSelected = getDefFavorSelected
}

export const Favor = new FavorStore()
