/*
 * Builds the market rows of the perpetual contracts and picks the order book and trades for the
 * contract open in PerpetualPanel. Rows follow Store.dataPerpetual, with names, precision and
 * config taken from the perpetual launcher. The book and trades getters supply the current
 * contract's data, from which the digit and length getters read.
 */
import { Core } from '@/core/Core'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { Store } from '@/core/Store'
import type { PublicTrade } from '@/models/publicTrade'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { lazily } from './rows/lazily'
import { liveRows } from './rows/liveRows'
import { MarketRow, type Quote } from './rows/MarketRow'
import { ProductBook } from './rows/ProductBook'
import { isFavorite, loadedConfig } from './rows/pairFacts'

const favorKey = '@favor:perpetual'

/** The perpetual contracts as the market lists show them, and the books of the perpetual page. */
export class PerpetualList extends ProductBook<'orderQty', PublicTrade> {
  /**
   * FEED is 4 here but 3 in SpotList, so tab numbers can't be shared between the two pages.
   */
  readonly TAB = { ORDER_BOOK: 0, TRADES: 1, INTO: 2, DATA: 3, FEED: 4 } as const
  readonly FAVOR_KEY = { defPerpFavor: favorKey, perpetual: favorKey } as const

  /**
   * One set of rows serves both the full list and the favourites; it must be created before
   * latestData reads it.
   */
  private readonly contracts = this.rowsOf('usd')

  readonly latestData = lazily({
    data: this.contracts.all,
    favor: this.contracts.favorites,
    defFavor: this.rowsOf('defPerpFavor').all,
  })

  get latestAllData(): MarketRow[] {
    return this.latestData.data
  }

  /** The quote rows by group. */
  get data() {
    return Store.dataPerpetual as Record<string, Quote[] | undefined>
  }

  getItem(_group: string, quote: Quote) {
    const { code } = quote
    const { deal, total, data } = Core.Launcher.perpetual
    const config = loadedConfig(total[code])
    // An aliasPair of BTC/USDT gives base BTC and coin USDT. Without a deal both parts fall back
    // to their defaults instead of failing.
    const [base = '', coin = ''] = (deal[code]?.aliasPair ?? '').split('/')
    return new MarketRow(quote, {
      type: 'perpetual',
      name: [base, coin, '/{0}'],
      favorKey,
      favorCode: code,
      isFavor: isFavorite('perpetual', code),
      linkId: code,
      linkCode: code,
      chartKey: code,
      check: !!code,
      config,
      dailyQuotesData: data?.dailyQuotesData[config?.contractCode ?? ''],
      // A function, so the precision is looked up when it is called; it is 0 while the deal is
      // unknown.
      digits: () => deal[code]?.precisionMarketPrice ?? 0,
    })
  }

  /**
   * Undefined while the open contract has no book, unlike turnoverLen, which falls back to 0.
   */
  get depthPriceDigit() {
    return this.book?.priceDigit
  }

  get depthAmountDigit() {
    return this.book?.orderQtyDigit
  }

  get turnoverLen() {
    return this.turnover?.length ?? 0
  }

  protected get book() {
    return Core.Launcher.perpetual.depth[PerpetualPanel.chart ?? '']
  }

  protected get trades() {
    return Core.Launcher.perpetual.turnover[PerpetualPanel.chart ?? '']
  }

  private rowsOf(group: string) {
    return liveRows({
      // Gives no rows when perpetuals are disabled or the group has no quotes yet.
      sources: () => (RemoteConfig.perpetualEnable ? (this.data[group] ?? []) : []),
      make: (quote) => this.getItem(group, quote),
      tick: () => Store.dataPerpetual,
    })
  }
}

export const Perpetual = new PerpetualList()
