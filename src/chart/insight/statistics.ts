/*
 * Asks the coinGlass store for the figures of a coin and passes each result through answerOf.
 */
import { Core } from '@/core/Core'
import { answerOf } from '@/core/net/answerOf'
import { FETCH_RANGE } from './CHART_CONSTANTS'
import { liquidationOptions } from './liquidationOptions'

const store = () => Core.Launcher.thirdParty.coinGlass

/**
 * A single clock reading sets both ends, so the window is exactly FETCH_RANGE long and ends now.
 */
function lastDays(contract: string) {
  const to = Date.now()
  return { contract, to, from: to - FETCH_RANGE }
}

/** The requests of the statistics tab. */
export const statistics = {
  totals: (coin: string) => answerOf(store()?.getInfo(coin)),
  liquidations: async (coin: string) =>
    liquidationOptions(await answerOf(store()?.getExchange(lastDays(coin)))),
  ratios: (coin: string) => answerOf(store()?.getRatio(lastDays(coin))),
}
