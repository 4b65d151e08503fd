import type { Wallet } from '@/account/wallet/Wallet'
import { figure } from '@/core/numbers/figure'

const ownShare = ['USDT', 'ETH', 'BTC'] as const

/** What part of the wallet's worth lies in USDT, ETH, BTC and all else, in percent. A coin without a price has none. */
export function coinShares(wallet?: Wallet | null) {
  const worth = { USDT: 0, ETH: 0, BTC: 0, others: 0 }
  // The valuation coin's record holds the prices as the server sent them.
  const prices = wallet?.toObj[wallet.crypto]?.rate
  for (const { code, money } of wallet ? [...wallet.toCrypto, ...wallet.toFiat] : []) {
    if (!money) continue
    const price = code === wallet?.crypto ? 1 : prices?.[code]
    const bucket = ownShare.find((own) => own === code) ?? 'others'
    worth[bucket] += Number(money) * Number(price) || 0
  }
  const sum = worth.USDT + worth.ETH + worth.BTC + worth.others
  const share = (bucket: keyof typeof worth) =>
    figure(sum && (100 * worth[bucket]) / sum, { digits: 2, round: 'ROUND' })
  return { USDT: share('USDT'), ETH: share('ETH'), BTC: share('BTC'), others: share('others') }
}
