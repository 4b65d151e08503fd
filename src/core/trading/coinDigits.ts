import { Core } from '../Core'

/** As many as any coin has. */
const most = 8

/**
 * How many decimals the app shows and cuts to for a coin. Before the coin list has come nothing is cut: "40.5" would
 * lose its half.
 */
export function coinDigits(coin: string) {
  const { init, currency } = Core.Launcher.app
  return Number(currency.obj[coin]?.scale ?? (init ? 0 : most))
}
