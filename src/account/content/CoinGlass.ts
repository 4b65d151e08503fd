import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
import type { Req } from '@/core/net/Req'

const { CoinGlass: paths } = apiPaths.thirdParty

/** What was liquidated in the last hours, in US dollars. */
export type LiquidationTotals = {
  h1TotalVolUsd: number
  h4TotalVolUsd: number
  h12TotalVolUsd: number
  h24TotalVolUsd: number
}
export type Liquidation = {
  dtime: number
  longVolUsd: number
  shortVolUsd: number
  price: number
  contract: string
}
export type LongShortRatio = {
  dtime: number
  longRate: number
  shortRate: number
  ratio: number
  contract: string
}
type Range = { contract: string; from: number; to: number } & Fields

/** Liquidation statistics. Its failures are silent: there is nothing to draw then. */
export class CoinGlass {
  /** The coins that have statistics. */
  list: string[] = []

  constructor(private readonly req: Req) {
    makeAutoObservable<this, 'req'>(this, { req: false, list: observableRef })
    this.getList()
  }

  async getList(): Promise<void> {
    const list = await this.data<string[]>(paths.List)
    if (Array.isArray(list)) {
      runInAction(() => {
        this.list = list
      })
    }
  }

  async getInfo(contract = 'BTC') {
    return (await this.data<Record<string, LiquidationTotals>>(paths.Info, { contract }))?.[contract]
  }

  getExchange(query: Range) {
    return this.data<Liquidation[]>(paths.Exchnage, query)
  }

  getRatio(query: Range) {
    return this.data<LongShortRatio[]>(paths.Ratio, query)
  }

  private async data<Data>(url: string, data?: Fields): Promise<Data | undefined> {
    const answer = await this.req.connect<{ data?: Data }>({ url, data }).catch(() => undefined)
    return answer?.data
  }
}
