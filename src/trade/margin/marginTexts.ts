import type { TFunction } from 'i18next'
import { displayName } from '@/core/language/displayName'
import { type FigureOptions, figure } from '@/core/numbers/figure'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import { account } from '@/models/margin/account'

type NamedTrade = { config?: { name?: string }; coin: string }

/** Falls back to the code for an unknown product, so that the user can still identify the trade. */
export const productName = ({ config, coin }: NamedTrade) => displayName(config?.name) || coin

export const tradeTitle = (trade: NamedTrade) => `${productName(trade)}/USDT`

export const marginTypeText = (t: TFunction, marginType: number) =>
  t(marginType === TRADE_TYPE_CROSS ? 'tradeSheet.margin.cross' : 'tradeSheet.margin.isolated')

/** "Isolated 10X". */
export const termsText = (t: TFunction, marginType: number, lever: number | string) =>
  `${marginTypeText(t, marginType)} ${lever}X`

export const usdtText = (value: Figure) => figure(value, { digits: account.usdtScale })

/** Fees are small, and have two decimals more than other money. */
export const feeText = (value: Figure) => figure(value, { digits: account.usdtScale + 2 })

/** A market price. It is 0 until a quote has told it. */
export const priceText = (price: Figure, options?: FigureOptions) =>
  figure(Number(price) ? price : undefined, options)

/** At low leverage a trigger price can be below zero, where it is never reached. */
export const triggerText = (price: Figure, options?: FigureOptions) =>
  decimalOf(price).lt(0) ? '--' : figure(price, options)

/** A profit in percent of its margin. */
export const profitRate = (income: Figure, margin: Figure) =>
  Number(margin) ? decimalOf(income).times(100).div(decimalOf(margin)) : decimalOf(0)

/** A trade's value in USDT. */
export const notionalOf = (margin: Figure, lever: Figure) => decimalOf(margin).times(decimalOf(lever))
