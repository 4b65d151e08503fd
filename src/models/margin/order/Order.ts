import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { account } from '../account'
import type { MarginEngine } from '../MarginEngine'
import { PolledList } from '../PolledList'
import type { ProductConfig, Products } from '../products/Item'
import { Item, type OrderRow, orderRow } from './Item'

const { order, revoke } = apiPaths.margin

/** The user's pending limit orders. Demo accounts have none, so no request is sent for them. */
export class Order extends PolledList<OrderRow, Item> {
  constructor(products: Products, req: Req, engine: MarginEngine) {
    super(products, req, engine, 'order')
  }

  get sysPriceCoinPrecision() {
    return account.usdtScale
  }

  async revoke(id: string, origin = 'mobile') {
    if (!this.keys.has(id)) return Promise.reject('限價订单不存在')
    const { tradeType } = this.engine.terms
    const data = { bettingId: id, tradeType, source: `Handle From ${origin}` }
    await this.req.connect({ url: revoke, type: 'POST', data, animate: true })
    this.takeChange()
    // The order's margin has returned to the free balance.
    account.refresh()
    return '限價單平仓提交成功'
  }

  protected override get isWanted() {
    return super.isWanted && !this.engine.terms.isSimulated
  }

  protected request() {
    const data = { tradeType: this.engine.terms.tradeType, _: Date.now() }
    return this.req.connect({ url: order, data, answer: is.data(is.legible(is.list(orderRow))) })
  }

  protected make(row: OrderRow, config?: Partial<ProductConfig>) {
    return new Item(row, config)
  }

  protected renew(item: Item, _row: OrderRow, config?: Partial<ProductConfig>) {
    // No prices come for a contract of last month.
    if (config && config.contractCode !== item.code) item.currentPrice = 0
  }
}
