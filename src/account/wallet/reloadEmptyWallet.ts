import { Core } from '@/core/Core'

/**
 * A wallet created before the coin list has loaded stays empty, so it is recreated every `period`
 * milliseconds until it has its coins. Returns a stop function.
 */
export function reloadEmptyWallet(period: number) {
  const timer = setInterval(() => {
    if (Core.Launcher.user.wallet?.toCrypto.length) clearInterval(timer)
    else Core.Launcher.reloadWallet()
  }, period)
  return () => clearInterval(timer)
}
