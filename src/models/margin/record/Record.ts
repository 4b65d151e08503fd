/*
 * Requests the user's closed positions and tells `PolledList` how to build an `Item` from a row
 * and how to refresh one that exists.
 */
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { account } from '../account'
import type { MarginEngine } from '../MarginEngine'
import { PolledList } from '../PolledList'
import type { ProductConfig, Products } from '../products/Item'
import { Item, type RecordRow, recordRow } from './Item'

/** The user's closed positions. */
export class Record extends PolledList<RecordRow, Item> {
  constructor(products: Products, req: Req, engine: MarginEngine) {
    super(products, req, engine, 'record')
  }

  get sysPriceCoinPrecision() {
    return account.usdtScale
  }

  protected request() {
    const data = { tradeType: this.engine.terms.tradeType, _: Date.now() }
    return this.req.connect({
      url: apiPaths.margin.history,
      data,
      answer: is.data(is.legible(is.list(recordRow))),
    })
  }

  /**
   * The bonus deduction is kept for real money only; with simulated terms it stays undefined even
   * if the row has one.
   */
  protected make(row: RecordRow, config?: Partial<ProductConfig>) {
    return new Item(row, config, !this.engine.terms.isSimulated)
  }

  /**
   * Changes the item in place, so whatever observes it stays attached.
   */
  protected renew(item: Item, { closeSource }: RecordRow) {
    item.updateCloseSource(closeSource)
  }
}
