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

/** What can be held or told in here. HBAR has no market and no drawing in the app. */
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

/** How much one dollar's worth of a coin is, for limits and fees that mean the same for every coin. */
const worth = (code: string, dollars: number) =>
  Number((dollars / (assets[code]?.open ?? (code === 'HBAR' ? 0.1 : 1))).toPrecision(1))

const chain = (code: string, name: string, mainnet: string, fee: number): Chain => ({
  currency: code,
  chain: name,
  chainShow: name,
  mainnet,
  rechargeMin: worth(code, 1),
  withdrawMin: worth(code, 10),
  withdrawMax: worth(code, 100000),
  withdrawFee: worth(code, fee),
  withdrawTag: code === 'XRP',
})

const ownChains: Record<string, string> = { BTC: 'Bitcoin', XRP: 'Ripple', LTC: 'Litecoin', DOG: 'Dogecoin' }

export function chainsOf(code: string): Chain[] {
  if (!cryptoCodes.includes(code)) return []
  if (code !== 'USDT') return [chain(code, ownChains[code] ?? coinByCode.get(code)!.fullName, code, 1)]
  return [chain(code, 'TRC20', 'TRX', 1), chain(code, 'ERC20', 'ETH', 4)]
}
