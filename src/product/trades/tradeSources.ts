/*
 * Tells TradesPanel, for spot and for perpetual, which store holds the trades and how one is
 * turned into text. The panel asks for sizeDigit first and hands the result back to texts with
 * each trade.
 */
import dayjs from 'dayjs'
import { figure } from '@/core/numbers/figure'
import { decimalOf } from '@/core/numbers/math'
import { TimeZone } from '@/core/time/TimeZone'
import { Perpetual } from '@/market/Perpetual'
import { Spot } from '@/market/Spot'
import type { PublicTrade } from '@/models/publicTrade'
import { shownContract } from '../shownContract'

/** The trades of the page's product, and how they are written. */
export type TradeSource = {
  list: typeof Spot | typeof Perpetual
  sizeDigit(): number
  texts(trade: PublicTrade, sizeDigit: number): { time: string; price: string; amount: string }
}

export const spotTrades: TradeSource = {
  list: Spot,
  sizeDigit: () => Spot.turnoverSizeDigit ?? 0,
  texts: ({ time, price, size }, digits) => ({
    time: TimeZone.formatTime(time, 'HH:mm:ss'),
    price: figure(price),
    amount: figure(size, { digits, missing: 0 }),
  }),
}

export const perpetualTrades: TradeSource = {
  list: Perpetual,
  // A missing or negative precision becomes 0, so -1 gives whole amounts.
  sizeDigit: () => Math.max(0, shownContract.deal?.precisionProductTradeAmount ?? 0),
  // The size is multiplied by the contract's factor: 5 at a factor of 0.01 becomes 0.05. A missing
  // factor or one of 0 counts as 1.
  texts: ({ time, price, size }, digits) => ({
    time: dayjs(time).format('HH:mm:ss'),
    price: figure(price, { digits: shownContract.card?.priceDigit, round: 'ROUND' }),
    amount: figure(decimalOf(size).times(shownContract.deal?.contractFactorNum || 1), { digits }),
  }),
}
