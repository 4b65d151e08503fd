import type { Exchange } from '../Exchange'
import { Refusal, take } from '../http'
import { productsOf } from '../market/products'
import type { Routes } from '../routes'

const step = 4 * 3600000
const covered = productsOf('perpetual').map(({ base }) => base)

/** Liquidation statistics, the same for the same time. */
export const thirdPartyRoutes = ({ content }: Exchange): Routes => {
  const series = (query: Record<string, string>) => {
    const { contract, from, to } = take(query, ['contract', 'from', 'to'])
    if (!covered.includes(contract)) throw new Refusal('No statistics for this coin')
    const first = Math.ceil(Number(from) / step)
    const count = Math.max(0, Math.floor(Number(to) / step) - first + 1)
    return Array.from({ length: count }, (_, index) => {
      const wave = Math.sin(first + index)
      return { contract, dtime: (first + index) * step, wave }
    })
  }

  return {
    'GET /api/tv/tradingView/liquidationHistory/list': ({ query }) => {
      take(query, [])
      return { data: covered }
    },
    'GET /api/tv/tradingView/liquidationHistory/info': ({ query }) => {
      const { contract } = take(query, ['contract'])
      if (!covered.includes(contract)) throw new Refusal('No statistics for this coin')
      const hourly = Math.round(content.dollars(contract) ** 0.5 * 9000)
      const totals = Object.fromEntries(
        [1, 4, 12, 24].map((hours) => [`h${hours}TotalVolUsd`, hours * hourly]),
      )
      return { data: { [contract]: totals } }
    },
    'GET /api/tv/tradingView/liquidationHistory/exchange': ({ query }) => ({
      data: series(query).map(({ contract, dtime, wave }) => ({
        contract,
        dtime,
        longVolUsd: Math.round(900000 * (1.2 + wave)),
        shortVolUsd: Math.round(900000 * (1.2 - wave)),
        price: Number((content.dollars(contract) * (1 + wave / 50)).toFixed(4)),
      })),
    }),
    'GET /api/tv/tradingView/liquidationHistory/ratio': ({ query }) => ({
      data: series(query).map(({ contract, dtime, wave }) => {
        const longRate = Number((50 + wave * 6).toFixed(2))
        const shortRate = Number((100 - longRate).toFixed(2))
        return { contract, dtime, longRate, shortRate, ratio: Number((longRate / shortRate).toFixed(4)) }
      }),
    }),
  }
}
