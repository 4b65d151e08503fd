import type { Wallet } from '@/account/wallet/Wallet'
import { figure } from '@/core/numbers/figure'

const ownShare = ['USDT', 'ETH', 'BTC'] as const

/**
 * The shares of USDT, ETH, BTC and all other coins in the wallet's value, in percent. A coin without a price
 * counts as 0.
 */
export function coinShares(wallet?: Wallet | null) {
  const values = { USDT: 0, ETH: 0, BTC: 0, others: 0 }
  // The valuation coin's record holds the prices as the server sent them.
  const prices = wallet?.toObj[wallet.crypto]?.rate
  for (const { code, balance } of wallet ? [...wallet.toCrypto, ...wallet.toFiat] : []) {
    if (!balance) continue
    const price = code === wallet?.crypto ? 1 : prices?.[code]
    const bucket = ownShare.find((own) => own === code) ?? 'others'
    values[bucket] += balance * Number(price) || 0
  }
  const sum = values.USDT + values.ETH + values.BTC + values.others
  const share = (bucket: keyof typeof values) =>
    figure(sum && (100 * values[bucket]) / sum, { digits: 2, round: 'ROUND' })
  return { USDT: share('USDT'), ETH: share('ETH'), BTC: share('BTC'), others: share('others') }
}
