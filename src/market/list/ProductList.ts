import { computed, makeObservable, observable, reaction, runInAction } from 'mobx'
import { Storage } from '@/core/Storage'
import type { Kind } from '@/core/trading/kinds'
import { Favor } from '../Favor'
import type { PageController } from '../PageController'
import { TAB_INDEX } from '../TAB_INDEX'
import { groupsOf, rowsOf } from './filters/groups'
import { LiveView } from './live/LiveView'
import { ShownRows } from './live/ShownRows'
import { enginesOf } from './live/streams'
import { arranged, type Choice } from './sorting/arranged'

/** The products of one tab at a time: searched, sorted, and live while the list is in view. */
export class ProductList {
  readonly rows = new ShownRows()
  /** Whether only favourites are shown. */
  isFavor = false
  private readonly live: LiveView
  /** The chosen favourites group. Kept by name, because its index changes as other groups fill or empty. */
  private favoriteGroup?: Kind | 'all'

  constructor(
    readonly page: PageController,
    holder: string,
    private readonly options: Pick<Choice, 'searchesIds'> = {},
  ) {
    makeObservable(this, { isFavor: observable, isOffering: computed })
    this.favoriteGroup = this.groupAtPlace
    this.live = new LiveView({
      holder,
      engines: () => enginesOf(page.tabindex, this.groupAtPlace),
      source: () => rowsOf(page),
      refresh: () => this.refresh(),
    })
  }

  /** Whether suggested favourites are shown because the user has none. */
  get isOffering() {
    return this.page.tabindex === TAB_INDEX.FAVORITE && !Favor.hasFavor && Favor.hasDefFavor
  }

  /** Call when the list becomes visible; call the returned function when it is hidden. */
  show() {
    // The sockets drop frames for other tabs, and another list may have set its own tab since.
    Storage.setMarketTab(this.page.tabindex)
    const hide = this.live.show()
    const end = reaction(
      () => this.groupAtPlace,
      (group) => group !== this.favoriteGroup && this.changeFavoriteGroup(0),
      { fireImmediately: true },
    )
    return () => {
      end()
      hide()
    }
  }

  changeTab = (tab: number) => this.change(() => this.page.setTabIndex(tab))

  changeGroup = (index: number) => {
    const { tabindex } = this.page
    if (tabindex === TAB_INDEX.FAVORITE) this.changeFavoriteGroup(index)
    else this.change(() => groupsOf(tabindex)?.choose(this.page, index))
  }

  search = (text: string) => this.change(() => this.page.setSearchVal(text))

  toggleFavor = () =>
    this.change(() => {
      this.isFavor = !this.isFavor
    })

  changeSort = (column: number, direction: number, isTitle: boolean) =>
    this.change(() => this.page.changeSort(column, direction, isTitle))

  toggleRow = (favorKey: string, favorCode: string) =>
    this.change(() => Favor.toggleMarketFavor(favorKey, favorCode))

  /** Opens a product of the list, unless its row belongs to a tab that is gone. */
  press = (tab: number, open: () => void) => {
    if (tab === this.page.tabindex) this.live.pause(open)
  }

  private get groupAtPlace() {
    return Favor.tabKeys[this.page.favorSubIndex]
  }

  private changeFavoriteGroup(index: number) {
    this.change(() => {
      this.page.setFavorSubIndex(index)
      this.favoriteGroup = this.groupAtPlace
    })
  }

  private change(apply: () => void) {
    this.live.change(() => runInAction(apply))
    this.rows.catchUp()
  }

  private refresh() {
    const { sortBy, ascDesc, searchVal } = this.page
    const rows = rowsOf(this.page)
    const choice = { ...this.options, sortBy, ascDesc, searchVal, isFavor: this.isFavor }
    if (rows) this.rows.replace(arranged(rows, choice))
  }
}
