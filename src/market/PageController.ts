import { makeAutoObservable } from 'mobx'
import { AscDesc } from '@/core/lists/AscDesc'
import { Storage } from '@/core/Storage'
import { SORT_BY } from './list/sorting/SORT_BY'
import { TAB_INDEX } from './TAB_INDEX'

// The first tab changes are made by the app itself, so they aren't reported. The count is shared by all
// lists.
const firstChanges = 3
let changes = 0

/** Which products a market list shows and in which order. Each list keeps its own for the life of the app. */
export class PageController {
  tabindex: number
  /** Indexes of the open margin, spot and favourites groups in their stores' `tabKeys`. */
  subIndex = 0
  spotSubIndex = 0
  favorSubIndex = 0
  sortBy: number = SORT_BY.VOLUME
  ascDesc: number = AscDesc.DESC
  searchVal = ''

  constructor({ tabindex = TAB_INDEX.MARGIN }: { tabindex?: number } = {}) {
    this.tabindex = tabindex
    makeAutoObservable(this)
  }

  setTabIndex(tab: number) {
    if (tab === this.tabindex) return
    this.tabindex = tab
    Storage.setMarketTab(tab)
    if (changes >= firstChanges) Storage.setIsTabChange(true)
    else changes += 1
  }

  setSubIndex(index: number) {
    this.subIndex = index
  }

  setSpotSubIndex(index: number) {
    this.spotSubIndex = index
  }

  setFavorSubIndex(index: number) {
    this.favorSubIndex = index
  }

  setSortBy(column: number) {
    this.sortBy = column
  }

  setAscDesc(direction: number) {
    this.ascDesc = direction
  }

  /** A press on another column's title sorts descending; a press on an arrow uses that arrow's direction. */
  changeSort(column: number, direction: number, isTitle: boolean) {
    this.ascDesc = isTitle && column !== this.sortBy ? AscDesc.DESC : direction
    this.sortBy = column
  }

  setSearchVal(text: string) {
    this.searchVal = text
  }
}
