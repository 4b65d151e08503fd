/*
 * Fetches the coin list once on construction and the figures of a single coin on demand. The list
 * goes through a loader and is kept here for observers, while totals, liquidations and ratios go
 * straight to the caller through one private helper and aren't kept.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { Loader } from '@/core/loading/Loader'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
import type { Req } from '@/core/net/Req'
import { liquidation, liquidationTotals, longShortRatio } from './answers'

const { CoinGlass: paths } = apiPaths.thirdParty

type Range = { contract: string; from: number; to: number }

/** Liquidation statistics. A failed request for those of a coin resolves with undefined. */
export class CoinGlass {
  /** The coins that have statistics. */
  list: string[] = []
  readonly coins = new Loader({
    ask: () => this.req.connect({ url: paths.List, answer: is.data(is.rows(is.text)) }),
    take: ({ data }) => {
      this.list = data
    },
  })

  constructor(private readonly req: Req) {
    // Has to come before getList, so that the list is observed by the time an answer sets it.
    makeAutoObservable<this, 'req'>(this, { req: false, coins: false, list: observableRef })
    this.getList()
  }

  getList(): Promise<void> {
    return this.coins.load()
  }

  /**
   * With an answer that holds only BTC, asking for ETH gives an empty object; undefined is left
   * for a failed request.
   */
  async getInfo(contract = 'BTC') {
    const totals = await this.data(paths.Info, is.byKey(liquidationTotals), { contract })
    // A coin that the answer leaves out has none, which is known too.
    return totals && (totals[contract] ?? {})
  }

  getExchange(query: Range) {
    return this.data(paths.Exchnage, is.rows(liquidation), query)
  }

  getRatio(query: Range) {
    return this.data(paths.Ratio, is.rows(longShortRatio), query)
  }

  private async data<Data>(url: string, shape: is.Shape<Data>, data: Fields): Promise<Data | undefined> {
    const answer = await this.req.connect({ url, data, answer: is.data(shape) }).catch(() => undefined)
    return answer?.data
  }
}
