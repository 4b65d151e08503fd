import { useEffect, useRef } from 'react'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { networkStatus } from '@/core/net/networkStatus'
import { Store } from '@/core/Store'

const quotesKey = 'assets'
const pricePeriod = 1000
const restTime = 200
const fillPeriod = 2000

/** Replaces a wallet that has no coins, until one has. */
function checkUntilFilled() {
  const timer = setInterval(() => {
    if (Core.Launcher.user.wallet?.toCrypto.length) clearInterval(timer)
    else Core.Launcher.reloadWallet()
  }, fillPeriod)
  return () => clearInterval(timer)
}

/**
 * Keeps the wallet filled and its coins valued at the market's prices. Its caller observes.
 * New prices draw and sort every row, so they wait while the list moves: it calls `handleScroll`.
 */
export function useLiveWallet() {
  const { spot, user } = Core.Launcher
  const { wallet } = user
  const fiat = wallet?.fiat
  const scrolledAt = useRef(0)

  useEffect(() => {
    spot.startData(quotesKey)
    return () => {
      spot.endData(quotesKey)
    }
  }, [spot])

  useEffect(() => {
    if (fiat) wallet?.updateFiatRate()
  }, [wallet, fiat])

  useWhileShown(() => {
    const timer = setInterval(() => {
      if (Math.abs(Date.now() - scrolledAt.current) > restTime) user.wallet?.takeSpotPrices()
    }, pricePeriod)
    return () => clearInterval(timer)
  })

  useWhileShown(checkUntilFilled, { when: Store.login, restartOn: networkStatus.isConnect })

  return {
    handleScroll() {
      scrolledAt.current = Date.now()
    },
  }
}
