import type { Figure } from '@/core/numbers/math'
import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import type { ProductConfig } from './products/Item'
import { lossPrice, profitPrice } from './triggerPrice'

/** A margin trade: a pending order, an open position or a closed one. Each kind fills these fields from its row. */
export abstract class TradeItem {
  config?: Partial<ProductConfig> = undefined
  uid = ''
  id = ''
  code = ''
  crypto = false
  coin = ''
  currency = ''
  priceDigit = 0
  isBuy = true
  marginType = 0
  /** The opening price. */
  opPrice: number | string = 0
  margin = 0
  volume = 0
  serviceCharge = 0
  deferFee = 0
  defer = false
  tradeTime = 0
  stopLossBegin: Figure = 0
  stopProfitBegin: Figure = 0
  stopLossPriceMin = 0
  stopLossPriceMax = 0
  income = 0

  abstract lever: number | string
  /** Ratios of the margin. The server's own figures are amounts of money. */
  abstract stopLoss: number | string
  abstract stopProfit: number | string

  /** 0 for a cross trade without a stop-loss. */
  get stopLossPrice(): number {
    return this.isCross && !Number(this.stopLoss) ? 0 : lossPrice(this, this.stopLoss)
  }

  get stopProfitPrice(): number {
    return this.isCross && !Number(this.stopProfit) ? 0 : profitPrice(this, this.stopProfit)
  }

  protected get isCross() {
    return this.marginType === TRADE_TYPE_CROSS
  }
}
