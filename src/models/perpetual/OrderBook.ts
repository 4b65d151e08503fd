/*
 * Fits the general `DepthBook` to one perpetual contract. The digits come from the contract's deal
 * and the price from its chart, both through functions, so they are looked up when needed and not
 * fixed at creation.
 */
import { Core } from '@/core/Core'
import { parseTopDigit } from '@/core/numbers/steps'
import { DepthBook } from '../depth/DepthBook'
import type { Chart } from './Chart'
import type { ContractConfig } from './Item'

const dealOf = (code: string) => Core.Launcher.perpetual.deal[code]

/** The order book of one contract, in contracts. */
export class OrderBook extends DepthBook<'orderQty'> {
  constructor(
    private readonly code: string,
    { depthConfig }: Partial<ContractConfig>,
    chart: Chart,
  ) {
    super({
      code,
      amountName: 'orderQty',
      digits: () => ({ price: this.priceDigit, amount: this.orderQtyDigit }),
      hosts: () => Core.Launcher.perpetual.cache.quoteDomainList?.[1] ?? [],
      price: () => chart.price,
      maxWait: 0.5,
    })
    this.setGroups(depthConfig ? String(depthConfig).split(',') : [])
    // Selects the first step: "0.1,1" splits into "0.1" and "1", so the book starts with "0.1".
    this.setGroup(this.groups[0] ?? '')
  }

  get priceDigit() {
    return dealOf(this.code)?.precisionProductDepthPrice ?? 0
  }

  get orderQtyDigit() {
    return Math.max(0, parseTopDigit(dealOf(this.code)?.maxDelegateNumNum))
  }
}
