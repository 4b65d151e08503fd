/*
 * Builds the market rows of the spot pairs, by theme and as a whole, and picks the order book and
 * trades for the pair open in SpotPanel. Quotes come from Store.dataSpot, and getItem makes the
 * rows that latestData offers. Favourites and code lookups use the group that holds every pair, so
 * they don't depend on the themes.
 */
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import type { PublicTrade } from '@/models/publicTrade'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { lazily } from './rows/lazily'
import { liveRows } from './rows/liveRows'
import { MarketRow, type Quote } from './rows/MarketRow'
import { ProductBook } from './rows/ProductBook'
import { pairFacts } from './rows/pairFacts'

/** The groups by the names that the server gives them. The first holds every pair, the others are themes. */
const TYPE = {
  ALL_SPOT: 'spot',
  DEFI: 'Defi',
  POS: 'POS',
  GRAY: 'Gray',
  POW: 'POW',
  BSC: 'BSC',
  NFT: 'NFT',
  SAV: '存储',
  POK: 'Polkadot',
  LAY: 'LAYER2',
  SPA: 'METAVERSE',
  ANI: 'ANIMAL',
} as const
/**
 * Follows the order of TYPE, which is therefore also the order of the tabs; an index such as
 * spotSubIndex changes its meaning when an entry moves.
 */
const groups: string[] = Object.values(TYPE)

/** The spot pairs as the market lists show them, and the books of the spot page. */
export class SpotList extends ProductBook<'amount', PublicTrade> {
  readonly TYPE = TYPE
  readonly TAB = { ORDER_BOOK: 0, TRADES: 1, INTO: 2, FEED: 3 } as const
  readonly tabKeys = groups
  readonly FAVOR_KEY = Object.fromEntries(['defSpotFavor', ...groups].map((group) => [group, '@favor:spot']))

  /**
   * Created before latestData, which uses it twice: as the list of all pairs and for the
   * favourites.
   */
  private readonly pairs = this.rowsOf(TYPE.ALL_SPOT)

  readonly latestData = lazily({
    // The last entry replaces the mapped one for ALL_SPOT, so the full list and the favourites
    // share the same rows. It has to come after the spread to win.
    data: () =>
      lazily<Record<string, MarketRow[]>>({
        ...Object.fromEntries(groups.map((group) => [group, this.rowsOf(group).all])),
        [TYPE.ALL_SPOT]: this.pairs.all,
      }),
    favor: this.pairs.favorites,
    defFavor: this.rowsOf('defSpotFavor').all,
  })

  get latestAllData(): MarketRow[] {
    return this.latestData.data[TYPE.ALL_SPOT]!
  }

  /** The quote rows by group. */
  get data() {
    return Object.fromEntries(groups.map((group) => [group, this.quotesOf(group)]))
  }

  getItem(group: string, quote: Quote) {
    return new MarketRow(quote, pairFacts('spot', group, quote, Core.Launcher.spot))
  }

  findByCode(code: string): Partial<Quote> {
    // An unknown code gives an empty object, so callers can read fields without a check but must
    // expect them to be undefined.
    return this.quotesOf(TYPE.ALL_SPOT).find((row) => row.code === code) ?? {}
  }

  /** The code of the pair in which a coin is traded. */
  findCode(coin: string): string | undefined {
    const isIts = ({ baseCurrency, code }: Quote) => baseCurrency === coin || code === 'USDT'
    return this.quotesOf(TYPE.ALL_SPOT).find(isIts)?.code
  }

  get turnoverSizeDigit() {
    // Undefined until the open pair has trades.
    return this.trades?.sizeDigit
  }

  protected get book() {
    return Core.Launcher.spot.trade.depth[SpotPanel.chart ?? '']
  }

  protected get trades() {
    return Core.Launcher.spot.trade.turnover[SpotPanel.chart ?? '']
  }

  private quotesOf(group: string): Quote[] {
    // A group that hasn't arrived yet counts as empty.
    return (Store.dataSpot[group] as Quote[] | undefined) ?? []
  }

  private rowsOf(group: string) {
    return liveRows({
      sources: () => this.quotesOf(group),
      make: (quote) => this.getItem(group, quote),
      // Spot has a counter of its own, apart from the Store.countData that margin and binary rows
      // use.
      tick: () => Store.countData_Spot,
    })
  }
}

export const Spot = new SpotList()
