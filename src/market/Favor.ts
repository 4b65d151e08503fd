import { action, computed, computedStruct, makeObservable, observableRef } from 'mobx'
import { Binary } from './Binary'
import { FavorLists } from './favorites/FavorLists'
import { type Kind, kinds } from './favorites/keys'
import {
  getDefFavorSelected,
  getSelected,
  type PickList,
  type Picks,
  picksOf,
  toggledPick,
} from './favorites/picks'
import { Margin } from './Margin'
import { Perpetual } from './Perpetual'
import type { MarketRow } from './rows/MarketRow'
import { Spot } from './Spot'

type Rows = Record<Kind | 'all', MarketRow[]>

const stores = { margin: Margin, binary: Binary, spot: Spot, perpetual: Perpetual }

function rowsOf(name: 'favor' | 'defFavor'): Rows {
  const [margin = [], binary = [], spot = [], perpetual = []] = kinds.map(
    (kind) => stores[kind].latestData[name],
  )
  const all = [margin, binary, spot, perpetual].flat().map((row) => row.inAll())
  return { all, margin, binary, spot, perpetual }
}

/** The user's favourite markets, their rows, and the favourites offered to who has none. */
export class FavorStore extends FavorLists {
  /** What the user has changed of the offer. */
  private changedPicks?: Picks = undefined

  constructor() {
    super()
    makeObservable<this, 'changedPicks'>(this, {
      changedPicks: observableRef,
      latestData: computed,
      latestDefData: computed,
      // Rows are new with every tick. Who only asks whether there are any is not to draw again.
      hasFavor: computed,
      hasMarginFavor: computed,
      hasBinaryFavor: computed,
      hasSpotFavor: computed,
      hasPerpetualFavor: computed,
      hasDefFavor: computed,
      tabKeys: computedStruct,
      latestSelectedDefData: computedStruct,
      selectedDefData: computed,
      setSeletedDefData: action,
      resetSeletedDefData: action,
      toggleDefDataSelected: action,
    })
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

  get hasDefFavor() {
    return this.latestDefData.all.length > 0
  }

  /** The groups of the favourites tab. */
  get tabKeys(): (keyof Rows)[] {
    return ['all', ...kinds.filter((kind) => this.latestData[kind].length)]
  }

  get latestSelectedDefData(): Picks {
    return picksOf(this.latestDefData)
  }

  /** The offer as the user left it; anew when a kind has joined it since. */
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

  /** Switches one of the offered favourites and answers the list it was named in. */
  toggleDefDataSelected(index: number, list: PickList = 'all') {
    this.changedPicks = toggledPick(this.selectedDefData, index, list)
    return this.changedPicks[list]
  }

  getSelected = getSelected
  getDefFavorSelected = getDefFavorSelected
}

export const Favor = new FavorStore()
