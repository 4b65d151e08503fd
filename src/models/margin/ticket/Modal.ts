import { action, computed, makeObservable } from 'mobx'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import { getIdentity } from '@/core/net/getIdentity'
import type { Req } from '@/core/net/Req'
import { getFullNum } from '@/core/numbers/format'
import { decimalOf } from '@/core/numbers/math'
import { getMaxPrecisionRange, getPricePrecisionRange } from '@/core/numbers/steps'
import { Store } from '@/core/Store'
import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import { account } from '../account'
import type { Item } from '../products/Item'
import type { Terms } from '../terms'
import { MARKET } from './TicketFields'
import { TicketInputs } from './TicketInputs'

type Step = number | string

const placeIn = (range: Step[], step: Step) => {
  const place = range.findIndex((candidate) => String(candidate) === String(step))
  return place < 0 ? range.length - 1 : place
}

/** The entry after the current one; after the last, or an unknown one, comes the first. */
const after = <Entry>(list: Entry[], place: number) => list[(place + 1) % list.length]!

/** The order ticket of a margin product: what the form holds, its steps, and the sending. */
export class Modal extends TicketInputs {
  constructor(link: Item, req: Req, terms: Terms) {
    super(link, req, terms)
    makeObservable(this, {
      precisionRangePrice: computed,
      precisionRangeLeverage: computed,
      precisionRangeMargin: computed,
      switchPricePrecision: action,
      switchMarginPrecision: action,
      switchLeverPrecision: action,
      changePricePrecision: action,
      changeLeveragePrecision: action,
      changeMarginPrecision: action,
    })
  }

  get precisionRangePrice(): Step[] {
    const price = decimalOf(this.price)
    return getPricePrecisionRange(price.times(0.9), price.times(1.1), this.priceDigit)
  }

  get precisionRangeLeverage(): Step[] {
    return getMaxPrecisionRange(this.leverMax, 0)
  }

  get precisionRangeMargin(): Step[] {
    const most = this.marginMaxLatest
    return most ? getMaxPrecisionRange(most, this.sysPriceCoinPrecision) : [0, 0]
  }

  get precisionPriceIndex() {
    return placeIn(this.precisionRangePrice, this.pricePrecision)
  }

  get precisionLeverageIndex() {
    return placeIn(this.precisionRangeLeverage, this.leverPrecision)
  }

  get precisionMarginIndex() {
    return placeIn(this.precisionRangeMargin, this.marginPrecision)
  }

  switchPricePrecision() {
    this.pricePrecision = after(
      this.pricePrecisionList,
      this.pricePrecisionList.indexOf(Number(this.pricePrecision)),
    )
  }

  switchMarginPrecision() {
    this.marginPrecision = after(
      this.marginPrecisionList,
      this.marginPrecisionList.indexOf(Number(this.marginPrecision)),
    )
  }

  /** Steps of ten also lift the least leverage to ten. */
  switchLeverPrecision() {
    const step = after(this.leverPrecisionList, this.leverPrecisionList.indexOf(Number(this.leverPrecision)))
    this.leverPrecision = step
    const isInside = step > this.leverMin && step < this.leverMax
    this.leverMin = isInside ? step : (this.config.leverList?.[0] ?? this.leverMin)
    this.lever = Math.max(this.lever, this.leverMin)
  }

  changePricePrecision(step: Step = this.precisionRangePrice[this.precisionPriceIndex]!) {
    this.pricePrecision = step
  }

  changeLeveragePrecision(step: Step = this.precisionRangeLeverage[this.precisionLeverageIndex]!) {
    this.leverPrecision = step
  }

  changeMarginPrecision(step: Step = this.precisionRangeMargin[this.precisionMarginIndex]!) {
    this.marginPrecision = step
  }

  nextPricePresision() {
    this.changePricePrecision(after(this.precisionRangePrice, this.precisionPriceIndex))
  }

  nextLeveragePresision() {
    this.changeLeveragePrecision(after(this.precisionRangeLeverage, this.precisionLeverageIndex))
  }

  nextMarginPresision() {
    this.changeMarginPrecision(after(this.precisionRangeMargin, this.precisionMarginIndex))
  }

  /** Sends the order; the answer's `message` is for the user. Nothing is sent while nobody is signed in. */
  order(): Promise<is.Reply> | undefined {
    if (!Store.login) return undefined
    const { open: url } = apiPaths.margin
    return this.req
      .connect({ url, type: 'POST', data: this.orderFields(), timeout: 30, animate: true, answer: is.reply })
      .then((answer) => {
        account.refresh()
        return answer
      })
  }

  /** Names, values and order are the server's, down to the platform, which it wants the same from everybody. */
  private orderFields() {
    const { isSimulated, tradeType } = this.terms
    const isCross = this.tradeType === TRADE_TYPE_CROSS
    return {
      identity: getIdentity(16),
      tradeType: isSimulated ? tradeType : this.tradeType,
      leverType: 2,
      source: '下单',
      commodity: this.id,
      contract: this.code,
      isBuy: this.isBuy,
      margin: this.margin,
      lever: this.lever,
      price: this.orderType === MARKET ? 0 : this.targetPrice,
      defer: !isSimulated && this.defer,
      deferFee: this.deferFee,
      serviceCharge: this.charge,
      eagleDeduction: 0,
      volume: getFullNum(this.amount),
      moneyType: 0,
      platform: 'Android',
      currency: 'USDT',
      stopProfit: isCross ? 0 : this.stopProfit,
      stopLoss: isCross ? 0 : -Math.abs(this.stopLoss),
    }
  }
}
