import { assets, productsOf } from './products'

export type Coin = {
  code: string
  fullName: string
  /** The decimals with which amounts are shown. */
  scale: number
  isFiat: boolean
}

const named = (code: string, fullName: string, scale: number, isFiat = false): Coin => ({
  code,
  fullName,
  scale,
  isFiat,
})

/** The coins that can be held or used as a quote currency. HBAR has no market and no icon in the app. */
export const coins: Coin[] = [
  named('USDT', 'Tether', 4),
  ...productsOf('spot').map(({ base }) => named(base, assets[base]!.name.split(';')[0]!, 8)),
  named('HBAR', 'Hedera', 6),
  named('CNY', 'Chinese Yuan', 2, true),
  named('USD', 'US Dollar', 2, true),
]

export const coinByCode = new Map(coins.map((coin) => [coin.code, coin]))
export const cryptoCodes = coins.filter(({ isFiat }) => !isFiat).map(({ code }) => code)

export type Chain = {
  currency: string
  chain: string
  chainShow: string
  mainnet: string
  rechargeMin: number
  withdrawMin: number
  withdrawMax: number
  withdrawFee: number
  withdrawTag: boolean
}

/** Converts dollars to a round amount of a coin, so that limits and fees are similar for every coin. */
const fromDollars = (code: string, dollars: number) =>
  Number((dollars / (assets[code]?.open ?? (code === 'HBAR' ? 0.1 : 1))).toPrecision(1))

const chain = (code: string, name: string, mainnet: string, fee: number): Chain => ({
  currency: code,
  chain: name,
  chainShow: name,
  mainnet,
  rechargeMin: fromDollars(code, 1),
  withdrawMin: fromDollars(code, 10),
  withdrawMax: fromDollars(code, 100000),
  withdrawFee: fromDollars(code, fee),
  withdrawTag: code === 'XRP',
})

const ownChains: Record<string, string> = { BTC: 'Bitcoin', XRP: 'Ripple', LTC: 'Litecoin', DOG: 'Dogecoin' }

export function chainsOf(code: string): Chain[] {
  if (!cryptoCodes.includes(code)) return []
  if (code !== 'USDT') return [chain(code, ownChains[code] ?? coinByCode.get(code)!.fullName, code, 1)]
  return [chain(code, 'TRC20', 'TRX', 1), chain(code, 'ERC20', 'ETH', 4)]
}
