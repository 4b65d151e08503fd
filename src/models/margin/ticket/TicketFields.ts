import { action, makeObservable } from 'mobx'
import type { Req } from '@/core/net/Req'
import { decimalOf } from '@/core/numbers/math'
import { TRADE_TYPE_CROSS, TRADE_TYPE_ISOLATION, UNIT_TYPES } from '@/core/trading/tradeTypes'
import { type Card, cardFigures } from '../../card'
import { everyField } from '../everyField'
import type { Item, ProductConfig } from '../products/Item'
import type { Terms } from '../terms'
import { pairOf } from './quoteFrame'

export const MARKET = 0
export const LIMIT = 1

const stepsTo = (digits: number) =>
  Array.from({ length: digits + 1 }, (_, index) => Number((0.1 ** index).toFixed(index)))

/** What an order form knows of its product and of the order so far. */
export class TicketFields {
  readonly config: Partial<ProductConfig>
  readonly type: string
  readonly id: string
  readonly code: string
  readonly name: string
  readonly crypto: string
  readonly currency: string
  readonly priceDigit: number

  orderType = MARKET
  isBuy = true
  tradeType = TRADE_TYPE_ISOLATION
  /** The market price; `targetPrice` is the limit price. */
  price: number | string = 0
  targetPrice: number | string = 0
  isUp?: boolean = undefined
  rate?: string = undefined

  margin = 10
  marginMin = 5
  marginMax = 10000
  lever = 10
  leverMin = 10
  leverMax = 100
  readonly leverList: number[]
  /** The order's quantity, and its worth: margin times leverage. */
  amount: number | string = 0
  inputTotal: number | string = 0
  unitType: number = UNIT_TYPES.USDT

  /** Ratios of the margin and the prices at which they are reached. */
  stopLoss = 0
  stopLossPrice = 0
  stopLossMin = -0.05
  stopLossMax = -0.9
  stopProfit = 0
  stopProfitPrice = 0
  stopProfitMin = 0.05
  stopProfitMax = 9

  /** Whether the position is to be held overnight, whether it may be, and the fee a day. */
  defer = false
  readonly deferAble: boolean
  readonly deferFee: number

  pricePrecision: number | string
  pricePrecisionList: number[]
  marginPrecision: number | string = 1
  marginPrecisionList = [1, 0.1, 0.01]
  leverPrecision: number | string = 10
  leverPrecisionList = [10, 1]

  // Screens read these; no product uses them yet.
  timestamp = 0
  lucky = 0
  buyPrice = 0
  sellPrice = 0
  volumeMin = 0.01
  spread = 0
  maxHold = 0
  useEagle = false
  usableEagle = true
  deductMoney = 0
  deductEagle = 0
  deductCharge = 0
  deferType = 1
  deferBase = 0

  constructor(
    readonly link: Item,
    readonly req: Req,
    protected readonly terms: Terms,
  ) {
    const { config } = link
    const { crypto, currency } = pairOf(config)
    this.config = config
    this.type = config.type ?? 'FT'
    this.id = config.code ?? ''
    this.code = config.contractCode ?? ''
    this.name = config.name ?? ''
    this.crypto = crypto
    this.currency = currency
    this.priceDigit = Number(config.priceDigit ?? 2)
    this.deferAble = !!config.defer
    this.deferFee = config.deferFee ?? 0
    this.leverList = [...(config.leverShowList ?? [])]
    this.pricePrecisionList = stepsTo(this.priceDigit)
    this.pricePrecision = this.pricePrecisionList.at(-1)!
    this.takeRanges(config)
    this.inputTotal = decimalOf(this.lever).times(this.margin).toNumber()
    makeObservable(this, {
      ...everyField(this),
      update: action,
      changeDirect: action,
      switchTradeType: action,
      changeDefer: action,
      setUnitType: action,
      setAmount: action,
      setInputTotal: action,
    })
  }

  /** The feed moves the market price only; the form works out the rest from what the user last chose. */
  update(frame?: Card) {
    if (frame?.symbol === this.code) Object.assign(this, cardFigures(frame, this.priceDigit))
  }

  changeDirect(isBuy: boolean) {
    this.isBuy = isBuy
  }

  switchTradeType() {
    if (this.tradeType === TRADE_TYPE_ISOLATION) this.tradeType = TRADE_TYPE_CROSS
    else if (this.tradeType === TRADE_TYPE_CROSS) this.tradeType = TRADE_TYPE_ISOLATION
  }

  /** False when the product can't be held overnight. */
  changeDefer(defer = true) {
    if (defer === this.defer) return undefined
    this.defer = this.deferAble && defer
    return this.deferAble ? undefined : false
  }

  setUnitType(unitType: number) {
    this.unitType = unitType
  }

  setAmount(amount: number | string) {
    this.amount = amount
  }

  setInputTotal(total: number | string) {
    this.inputTotal = total
  }

  private takeRanges({ depositList, leverList, stopLossList, stopProfitList }: Partial<ProductConfig>) {
    if (depositList?.length === 2) {
      ;[this.marginMin, this.marginMax] = depositList as [number, number]
      this.margin = Math.max(this.margin, this.marginMin)
    }
    if (leverList?.length === 2) {
      ;[this.leverMin, this.leverMax] = leverList as [number, number]
      this.lever = this.leverMin
    }
    if (stopLossList?.length) [this.stopLossMin, this.stopLossMax] = stopLossList as [number, number]
    if (stopProfitList?.length) [this.stopProfitMin, this.stopProfitMax] = stopProfitList as [number, number]
  }
}
