/*
 * Turns the launcher's game products into market rows, priced by the quote of the margin product
 * with the same code. The row source supplies the products, getItem builds a row from each, and
 * latestData offers the full, favourite and default lists.
 */
import { Core } from '@/core/Core'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { displayName } from '@/core/language/displayName'
import { Store } from '@/core/Store'
import type { GameProduct } from '@/models/margin/binary/Issues'
import { lazily } from './rows/lazily'
import { liveRows } from './rows/liveRows'
import { MarketRow, type Quote } from './rows/MarketRow'
import { isFavorite, loadedConfig } from './rows/pairFacts'

const favorKey = '@favor:binary'
/**
 * The interval is part of the code, so BTC with interval 5 is starred as BTC5, apart from BTC with
 * interval 1.
 */
const favorCodeOf = ({ code, interval }: GameProduct) => `${code}${interval}`

/**
 * The Flarion products as the market lists show them. They use the quotes of their underlying margin
 * products.
 */
export class BinaryList {
  readonly FAVOR_KEY = { defBinaryFavor: favorKey, binary: favorKey } as const

  private readonly rows = liveRows({
    sources: () => (RemoteConfig.binaryEnable ? Core.Launcher.game.list : []),
    make: (product) => this.getItem('binary', product),
    tick: () => Store.countData,
  })

  /**
   * Must stay below rows, which it reads while the instance is being built.
   */
  readonly latestData = lazily({
    data: this.rows.all,
    favor: this.rows.favorites,
    // Deferred because it reads latestAllData, which needs latestData itself.
    defFavor: () => {
      const offered = (Store.data.defBinaryFavor ?? []) as Quote[]
      return this.latestAllData.filter(({ id }) => offered.some((quote) => quote.id === id))
    },
  })

  get latestAllData(): MarketRow[] {
    return this.latestData.data
  }

  getItem(_group: string, product: GameProduct) {
    const { code, interval, uid } = product
    const { total, data } = Core.Launcher.cfd
    const config = loadedConfig(total[code])
    // `dataTotal` doesn't notify observers when a row is added, so observe `data` as well.
    void Store.data
    const quote = Store.dataTotal[code] as Quote | undefined
    // A product without a quote still gets a row, but check is false. Interval 1 links by the
    // plain code, 5 by BTC5.
    return new MarketRow(quote ?? { code }, {
      type: 'binary',
      obj: product,
      name: [displayName(config?.name), Number(interval), '-{0}m'],
      favorKey,
      favorCode: favorCodeOf(product),
      isFavor: isFavorite('binary', favorCodeOf(product)),
      linkId: Number(interval) > 1 ? favorCodeOf(product) : code,
      linkCode: String(uid),
      chartKey: String(uid),
      check: !!quote?.id,
      config,
      dailyQuotesData: data.dailyQuotesData[config?.code ?? ''],
    })
  }
}

export const Binary = new BinaryList()
