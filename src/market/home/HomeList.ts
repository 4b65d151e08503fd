import { runInAction } from 'mobx'
import { Storage } from '@/core/Storage'
import type { Kind } from '@/core/trading/kinds'
import { Favor } from '../Favor'
import { LiveView } from '../list/live/LiveView'
import { favoriteEngines } from '../list/live/streams'
import { openProduct } from '../list/openProduct'
import { sorted, tradedValueOf } from '../list/sorting/arranged'
import { Margin } from '../Margin'
import { PageController } from '../PageController'
import type { MarketRow } from '../rows/MarketRow'
import { HOME_TAB_INDEX } from '../TAB_INDEX'
import { Home } from './Home'

const { FAVORITE, GAINERS, LOSERS, VOLUME } = HOME_TAB_INDEX
const length = 5

/** Tab and order outlive the home tab. */
const page = new PageController()

/** The rows in descending order of a figure. The sort is stable. */
const ranked = (rows: MarketRow[], figureOf: (row: MarketRow) => number) =>
  rows
    .map((row) => ({ row, figure: figureOf(row) }))
    .sort((a, b) => b.figure - a.figure)
    .map(({ row }) => row)

const changeOf = ({ rate }: MarketRow) => Number.parseFloat(rate) || 0

/** The short list of the home tab: the user's favourites, and the margin products that moved and traded most. */
export class HomeList {
  private readonly live = new LiveView({
    holder: 'home',
    engines: () => (this.getIsFavarTab() ? favoriteEngines('all') : ['cfd']),
    source: () => [Favor.latestData, Margin.latestAllData],
    refresh: () => this.refresh(),
  })

  /** Call when the list becomes visible; call the returned function when it is hidden. */
  show = () => this.live.show()

  handleTabChange = (tab: number) => this.live.change(() => page.setTabIndex(tab))

  /** The remote switches have arrived, perhaps while the market tab is on screen. */
  handleSwitches = (isMarginOn: boolean) => {
    const marketTab = Storage.getMarketTab()
    this.handleTabChange(isMarginOn ? GAINERS : FAVORITE)
    // The sockets drop frames by the tab on screen.
    Storage.setMarketTab(marketTab)
  }

  handleChangeSort = (column: number, direction: number, isTitle: boolean) =>
    this.live.change(() => page.changeSort(column, direction, isTitle))

  handleItemPress = (kind: Kind, code: string, tab: number) => {
    if (tab === page.tabindex) this.live.pause(() => openProduct(kind, code))
  }

  getMarketTab = () => page.tabindex
  getIsFavarTab = () => page.tabindex === FAVORITE
  getIsGainersTab = () => page.tabindex === GAINERS
  getIsLosersTab = () => page.tabindex === LOSERS
  getIsVolumeTab = () => page.tabindex === VOLUME
  getSortBy = () => page.sortBy
  getAscDesc = () => page.ascDesc
  getData = () => Home.marketData

  /** Whether a tab shows suggested favourites because the user has none. */
  getFavorDefVisible = (tab = page.tabindex) => tab === FAVORITE && !Favor.hasFavor && Favor.hasDefFavor
  getFavorHeadVisible = () => !this.getFavorDefVisible()

  private refresh() {
    const favorites = Favor.latestData.all
    const open = Margin.flatData().filter(({ extra }) => !extra.isClosed)
    const gainers = ranked(open, changeOf)
    const top = (rows: MarketRow[]) => rows.slice(0, length)
    runInAction(() =>
      Home.setMarketData([
        this.getIsFavarTab() ? sorted(favorites, page) : favorites,
        top(gainers),
        top([...gainers].reverse()),
        top(ranked(open, tradedValueOf)),
      ]),
    )
  }
}
