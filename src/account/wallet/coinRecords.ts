import { Core } from '@/core/Core'
import * as is from '@/core/net/answers'
import type { Req } from '@/core/net/Req'
import { cutPadded } from '@/core/numbers/cut'
import { decimalOf, math } from '@/core/numbers/math'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { type CoinRecord, coinRecord } from '../content/CoinRecord'
import type { Rates } from './answers'
import { Currency } from './Currency'

type QuoteRow = { baseCurrency?: string; currency?: string; price?: number | string }

/** The coin list that is stored on the device; when it has expired or can't be read, the one that the app loads. */
export async function readCoinList(): Promise<CoinRecord[]> {
  const { app } = Core.Launcher
  const stored = await Storage.getItem('_currency_')
    .then((text) => is.check(is.rows(coinRecord), JSON.parse(text ?? '[]')))
    .catch(() => [])
  if (stored.length) return stored
  if (!app.currency.list.length) await app.updateCurrency()
  if (!app.currency.list.length) throw new Error('No coins yet')
  return app.currency.list
}

/** The wallet's records for a coin list. USD and CNY are always included, as display currencies. */
export function recordsOf(list: CoinRecord[], req: Req) {
  const coins = list.map((record) => ({ isFiat: !!record.fiatTender, coin: new Currency(record, req) }))
  const fiat = coins.filter(({ isFiat }) => isFiat).map(({ coin }) => coin)
  const missing = ['USD', 'CNY'].filter((code) => !fiat.some((coin) => coin.code === code))
  return {
    toFiat: [...fiat, ...missing.map((code) => new Currency({ code }, req))],
    toCrypto: coins.filter(({ isFiat }) => !isFiat).map(({ coin }) => coin),
    toObj: Object.fromEntries(coins.map(({ coin }) => [coin.code, coin])),
  }
}

/** The value of all balances in one coin, cut to that coin's decimals. */
export function totalIn(unit: Currency, coins: Currency[]) {
  const total = coins.reduce((sum, { code, balance }) => {
    if (!balance) return sum
    const price = code === unit.code ? 1 : unit.rate[code]
    return sum.plus(decimalOf(balance).times(decimalOf(price)))
  }, new math(0))
  return cutPadded(total, unit.scale)
}

/** Prices against other coins are no dollars. If a coin has several, the one against USDT counts: it comes last. */
const dollarCoins = ['BUSD', 'USDC', 'USDT']

const pricedRows = () =>
  dollarCoins.flatMap((dollar) =>
    ((Store.dataSpot.spot ?? []) as QuoteRow[]).filter(
      ({ baseCurrency, currency = 'USDT', price }) =>
        baseCurrency && baseCurrency !== 'USDT' && currency === dollar && Number(price) > 0,
    ),
  )

/** Rows change in place, so an observer of this follows their change counter. */
export const hasSpotPrices = () => Store.countData_Spot >= 0 && pricedRows().length > 0

/** Each coin's last price on the spot market, times a factor. */
export const spotRates = (factor: number): Rates =>
  Object.fromEntries(
    pricedRows().map(({ baseCurrency, price }) => [baseCurrency, decimalOf(price).times(factor).toFixed()]),
  )
