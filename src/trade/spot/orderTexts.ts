import type { TFunction } from 'i18next'
import { TimeZone } from '@/core/time/TimeZone'
import { SPOT_MARKET } from '@/core/trading/commodities'
import type { SpotOpenOrder, SpotPastOrder } from '../sheet/stores/SheetPosition'

export type ListedOrder = SpotOpenOrder | SpotPastOrder

const lastStatus = 8

/** The traded coin. For a delisted pair only the code is known. */
export const coinName = ({ configName, buy, srcCurrency, desCurrency }: ListedOrder) =>
  configName || (buy ? desCurrency : srcCurrency)

/** The coin that a buy pays and a sale brings. */
export const quoteCoin = ({ buy, srcCurrency, desCurrency }: ListedOrder) =>
  (buy ? srcCurrency : desCurrency) || 'USDT'

/** A label of a detail page. The texts say "USDT" for the quote coin. */
export const detailLabel = (t: TFunction, key: string, order: ListedOrder, crypto = coinName(order)) =>
  // The traded coin goes in last, since it may itself be USDT.
  t(`tradeSheet.spot.${key}`, { crypto: '*' }).replace('USDT', quoteCoin(order)).replace('*', crypto)

/** Translated side, type and status of an order. An unknown status has no text. */
export const badgeOf = (t: TFunction, order: ListedOrder, page: 'orderDetail' | 'historyDetail') => ({
  isBuy: order.buy,
  types: t(`tradeSheet.spot.${page}${order.type === SPOT_MARKET ? 'Market' : 'Limit'}Type`),
  status:
    order.status >= 0 && order.status <= lastStatus && t(`tradeSheet.spot.${page}Status${order.status}`),
})

export const timeText = (time?: number) => (time ? TimeZone.formatTime(time) : '--')
