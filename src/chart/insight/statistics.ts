import { Core } from '@/core/Core'
import { FETCH_RANGE } from './CHART_CONSTANTS'
import { liquidationOptions } from './liquidationOptions'
import { ratioOptions } from './ratioOptions'

const store = () => Core.Launcher.thirdParty.coinGlass

function lastDays(contract: string) {
  const to = Date.now()
  return { contract, to, from: to - FETCH_RANGE }
}

/** The requests of the statistics tab. A failed one resolves with undefined. */
export const statistics = {
  covers: (coin: string) => store()?.list.includes(coin) ?? false,
  totals: async (coin: string) => store()?.getInfo(coin),
  async liquidations(coin: string) {
    const records = await store()?.getExchange(lastDays(coin))
    return records && liquidationOptions(records)
  },
  async ratios(coin: string, interval: number) {
    const records = await store()?.getRatio(lastDays(coin))
    return records && ratioOptions(records, interval)
  },
}
