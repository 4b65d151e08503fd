/*
 * Builds the market rows of the margin products, one live set for each server group. Quotes come
 * from Store.data, getItem turns them into rows, and latestData offers them by group, as
 * favourites and as suggested defaults. Remote config decides which groups count: futuresEnable
 * adds the futures group, marginEnable turns the rows on or off.
 */
import { Core } from '@/core/Core'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { Store } from '@/core/Store'
import { lazily } from './rows/lazily'
import { liveRows } from './rows/liveRows'
import { MarketRow, type Quote } from './rows/MarketRow'
import { pairFacts } from './rows/pairFacts'

const DERIV = { DERIV: 'deriv' } as const
const others = { CRYPTO: '数字货币', USTOCK: 'ustock' } as const

/** The margin products as the market lists show them. */
export class MarginList {
  /**
   * The groups share one favourites list, so a star doesn't depend on the group in which it was
   * set.
   */
  readonly FAVOR_KEY = Object.fromEntries(
    ['defMarginFavor', DERIV.DERIV, others.CRYPTO, others.USTOCK].map((group) => [group, '@favor:margin']),
  )

  /**
   * Includes the futures group even while it is disabled; shown does the choosing, so a later
   * config change finds its rows ready.
   */
  private readonly rows = Object.fromEntries(
    [DERIV.DERIV, others.CRYPTO, others.USTOCK].map((group) => [group, this.rowsOf(group)]),
  )

  readonly latestData = lazily({
    // A function, because the set of groups depends on remote config.
    data: () => lazily(Object.fromEntries(this.shown.map((group) => [group, this.rows[group]!.all]))),
    favor: () => this.shown.flatMap((group) => this.rows[group]!.favorites()),
    defFavor: this.rowsOf('defMarginFavor').all,
  })

  /** The groups by the names that the server gives them. */
  get TYPE(): { DERIV?: 'deriv' } & typeof others {
    return RemoteConfig.futuresEnable ? { ...DERIV, ...others } : others
  }

  get tabKeys(): string[] {
    return Object.values(this.TYPE)
  }

  get latestAllData(): MarketRow[] {
    return Object.values(this.latestData.data).flat()
  }

  /** The quote rows by group. */
  get data() {
    return Object.fromEntries(this.tabKeys.map((group) => [group, this.quotesOf(group)]))
  }

  flatData() {
    return this.latestAllData
  }

  getItem(group: string, quote: Quote) {
    return new MarketRow(quote, pairFacts('margin', group, quote, Core.Launcher.cfd))
  }

  findByCode(code: string): Partial<Quote> {
    // Searches crypto, then futures, then US stocks, and the first match wins. Without futures the
    // empty array vanishes in flat(). An unknown code gives an empty object.
    const { DERIV: futures, CRYPTO, USTOCK } = this.TYPE
    const groups = [CRYPTO, futures ?? [], USTOCK].flat()
    return groups.flatMap((group) => this.quotesOf(group)).find((row) => row.code === code) ?? {}
  }

  /**
   * With margin disabled the tabs remain in tabKeys, but no group supplies rows.
   */
  private get shown() {
    return RemoteConfig.marginEnable ? this.tabKeys : []
  }

  private quotesOf(group: string): Quote[] {
    return (Store.data[group] as Quote[] | undefined) ?? []
  }

  private rowsOf(group: string) {
    return liveRows({
      sources: () => (RemoteConfig.marginEnable ? this.quotesOf(group) : []),
      make: (quote) => this.getItem(group, quote),
      tick: () => Store.countData,
    })
  }
}

export const Margin = new MarginList()
