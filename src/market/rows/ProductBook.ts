import { action, makeObservable, observable } from 'mobx'
import type { DepthBook } from '@/models/depth/DepthBook'

type Trades<Trade> = { data: readonly Trade[]; initUpdateDataTimer: () => () => void }

/** The order book and trades of the product whose page is open, or defaults when there is none. */
export abstract class ProductBook<Amount extends string, Trade> {
  /** The lower tab of the product pages. */
  tabIndex = 0

  constructor() {
    makeObservable(this, { tabIndex: observable, setTabIndex: action })
  }

  protected abstract get book(): DepthBook<Amount> | undefined
  protected abstract get trades(): Trades<Trade> | undefined

  setTabIndex(index: number) {
    this.tabIndex = index
  }

  get depthSetup() {
    return this.book?.initUpdateDataTimer
  }

  get depthMaxScaleOrderQty() {
    return this.book?.maxScaleOrderQty ?? 0
  }

  get depthLens(): { bid?: number; ask?: number } {
    return this.book?.dataLens ?? {}
  }

  get depth() {
    return this.book?.data
  }

  get depthLen() {
    return this.depth?.length ?? 0
  }

  get depthGroups() {
    return this.book?.groups ?? []
  }

  get depthGroup() {
    return this.book?.group ?? ''
  }

  setGroup(step: string) {
    this.book?.setGroup(step)
  }

  get turnoverSetup() {
    return this.trades?.initUpdateDataTimer
  }

  get turnover() {
    return this.trades?.data
  }
}
