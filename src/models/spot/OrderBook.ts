/*
 * Feeds a generic depth book with one pair's digits, quote host and chart price, all passed as
 * functions so that each call reads the present value.
 */
import { Core } from '@/core/Core'
import { DepthBook } from '../depth/DepthBook'
import type { Chart } from './Chart'
import type { PairConfig } from './Item'

const ticketOf = (code: string) => Core.Launcher.spot.trade.store[code]

/** The order book of one spot pair. */
export class OrderBook extends DepthBook<'amount'> {
  constructor(
    private readonly code: string,
    _config: PairConfig,
    chart: Chart,
  ) {
    super({
      code,
      amountName: 'amount',
      digits: () => ({ price: this.priceDigit, amount: this.cryptoDigit }),
      hosts: () => Core.Launcher.spot.cache.quoteDomainList?.[0] ?? [],
      price: () => chart.price,
    })
  }

  /**
   * Falls back to 0 while the store holds no ticket for the code, as do the two getters below.
   */
  get priceDigit() {
    return ticketOf(this.code)?.priceDigit ?? 0
  }

  get cryptoDigit() {
    return ticketOf(this.code)?.volumeMinDigit ?? 0
  }

  get currencyDigit() {
    return ticketOf(this.code)?.currencyDigit ?? 0
  }
}
