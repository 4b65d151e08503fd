import { Core } from '@/core/Core'

/** The wallet's coins that have a balance, in its order, with USDT apart. */
export function heldCoins() {
  const held = Core.Launcher.user.wallet?.toCrypto.filter(({ money }) => Number(money)) ?? []
  return {
    usdt: held.find(({ code }) => code === 'USDT'),
    others: held.filter(({ code }) => code !== 'USDT'),
  }
}
