/*
 * Makes up hourly liquidation figures and long and short rates from the market's own bars, without
 * any outside source. `hoursOf` checks the coin and fetches its bars with the newest first.
 * `series` gives one record per bar, while the info route adds the volumes up over recent hours.
 * Nothing is stored, as the figures are worked out again for each request.
 */
import type { Exchange } from '../Exchange'
import { type Fields, Refusal, take } from '../http'
import { productsOf } from '../market/products'
import type { Bar } from '../market/Tape'
import { random } from '../random'
import type { Routes } from '../routes'

/**
 * In milliseconds, the unit of the bars' times.
 */
const hour = 3600000
const covered = productsOf('perpetual').map(({ base }) => base)
const cents = (value: number) => Number(value.toFixed(2))

/** A fall ends long positions, a rise short ones. */
function liquidated({ time, open, high, low }: Bar) {
  // Started from the number of the bar's hour, so the draws are tied to the bar and not to the
  // moment of the request.
  const chance = random(time / hour)
  // The move counts as a squared percentage, so large moves dominate. From an open of 100 to a low
  // of 98 it adds 4; with a draw of 0.5 the sum is 0.1 + 0.15 + 4 = 4.25, or about 536,000 in all.
  // Without a move the first two parts still leave a small volume.
  const usdVolume = (move: number) =>
    cents(open ** 0.4 * 2e4 * (0.1 + chance() * 0.3 + ((move / open) * 100) ** 2))
  return { longVolUsd: usdVolume(open - low), shortVolUsd: usdVolume(high - open) }
}

/** Liquidation statistics by the hour, newest first. They follow the coin's own bars. */
export const thirdPartyRoutes = ({ market }: Exchange): Routes => {
  const hoursOf = (contract: string, from: number, to: number) => {
    // The list is asked first, so a coin outside it never reaches the market lookup and is refused
    // below.
    const instrument = covered.includes(contract) && market.instrument(`${contract}-USDT`)
    if (!instrument) throw new Refusal('No statistics for this coin')
    return instrument.tape.bars(60, from, to).reverse()
  }
  const series = (query: Fields, figuresOf: (bar: Bar) => object) => {
    const { contract, from, to } = take(query, ['contract', 'from', 'to'])
    const hours = hoursOf(contract, Number(from), Number(to))
    return { data: hours.map((bar) => ({ contract, dtime: bar.time, ...figuresOf(bar) })) }
  }

  return {
    'GET /api/tv/tradingView/liquidationHistory/list': ({ query }) => {
      take(query, [])
      return { data: covered }
    },
    'GET /api/tv/tradingView/liquidationHistory/info': ({ query }) => {
      const { contract } = take(query, ['contract'])
      // The newest hour stands first, which is why `slice(0, hours)` gives the most recent ones.
      // With fewer bars than asked for, the sum covers those there are.
      const day = hoursOf(contract, Date.now() - 24 * hour, Date.now()).map(liquidated)
      const total = (hours: number) =>
        cents(
          day.slice(0, hours).reduce((sum, { longVolUsd, shortVolUsd }) => sum + longVolUsd + shortVolUsd, 0),
        )
      const totals = Object.fromEntries([1, 4, 12, 24].map((hours) => [`h${hours}TotalVolUsd`, total(hours)]))
      return { data: { [contract]: totals } }
    },
    'GET /api/tv/tradingView/liquidationHistory/exchange': ({ query }) =>
      series(query, (bar) => ({ ...liquidated(bar), price: Number(bar.close.toFixed(4)) })),
    'GET /api/tv/tradingView/liquidationHistory/ratio': ({ query }) =>
      series(query, ({ time, open, close }) => {
        // The sine swings by at most 4 and the tanh by at most 6, so the long rate stays between
        // 41 and 61. The short rate therefore never reaches zero, and the ratio can be divided
        // without a check.
        const longRate = cents(51 + 4 * Math.sin(time / hour / 9) + 6 * Math.tanh((close / open - 1) * 80))
        const shortRate = cents(100 - longRate)
        // A long rate of 60 leaves 40 for the short one and gives a ratio of 1.5.
        return { longRate, shortRate, ratio: Number((longRate / shortRate).toFixed(4)) }
      }),
  }
}
