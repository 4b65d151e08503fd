import { Core } from '../Core'

/** How many decimals the app shows and cuts to for a coin. */
export const coinDigits = (coin: string) => Number(Core.Launcher.app.currency.obj[coin]?.scale ?? 0)
