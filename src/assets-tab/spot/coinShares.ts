import type { Wallet } from '@/account/wallet/Wallet'
import { figure } from '@/core/numbers/figure'
import { decimalOf, math } from '@/core/numbers/math'

const ownShare = ['USDT', 'ETH', 'BTC'] as const

/** What part of the wallet's worth lies in USDT, ETH, BTC and all else, in percent. A coin without a price has none. */
export function coinShares(wallet?: Wallet | null) {
  const zero = new math(0)
  const worth = { USDT: zero, ETH: zero, BTC: zero, others: zero }
  // The valuation coin's record holds the prices as the server sent them.
  const prices = wallet?.toObj[wallet.crypto]?.rate
  for (const { code, money } of wallet ? [...wallet.toCrypto, ...wallet.toFiat] : []) {
    if (!money) continue
    const price = code === wallet?.crypto ? 1 : prices?.[code]
    const bucket = ownShare.find((own) => own === code) ?? 'others'
    worth[bucket] = worth[bucket].plus(decimalOf(money).times(decimalOf(price)))
  }
  const sum = math.sum(...Object.values(worth))
  const share = (bucket: keyof typeof worth) =>
    figure(sum.isZero() ? 0 : worth[bucket].times(100).div(sum), { digits: 2, round: 'ROUND' })
  return { USDT: share('USDT'), ETH: share('ETH'), BTC: share('BTC'), others: share('others') }
}
