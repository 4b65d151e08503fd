import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
import type { Req } from '@/core/net/Req'
import { liquidation, liquidationTotals, longShortRatio } from './answers'

const { CoinGlass: paths } = apiPaths.thirdParty

export type { Liquidation, LiquidationTotals, LongShortRatio } from './answers'

type Range = { contract: string; from: number; to: number }

/** Liquidation statistics. Failures are silent: the chart stays empty. */
export class CoinGlass {
  /** The coins that have statistics. */
  list: string[] = []

  constructor(private readonly req: Req) {
    makeAutoObservable<this, 'req'>(this, { req: false, list: observableRef })
    this.getList()
  }

  async getList(): Promise<void> {
    const list = await this.data(paths.List, is.rows(is.text))
    if (list) {
      runInAction(() => {
        this.list = list
      })
    }
  }

  async getInfo(contract = 'BTC') {
    return (await this.data(paths.Info, is.byKey(liquidationTotals), { contract }))?.[contract]
  }

  getExchange(query: Range) {
    return this.data(paths.Exchnage, is.rows(liquidation), query)
  }

  getRatio(query: Range) {
    return this.data(paths.Ratio, is.rows(longShortRatio), query)
  }

  private async data<Data>(url: string, shape: is.Shape<Data>, data?: Fields): Promise<Data | undefined> {
    const answer = await this.req.connect({ url, data, answer: is.data(shape) }).catch(() => undefined)
    return answer?.data
  }
}
