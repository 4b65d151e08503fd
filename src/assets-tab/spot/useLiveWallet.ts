import { useEffect, useRef } from 'react'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'

const quotesKey = 'assets'
const pricePeriod = 1000
/** Milliseconds after which the new subscription has brought its first prices. */
const firstRowsTime = 300
const restTime = 200

/**
 * Keeps the wallet valued at market prices. Call it from an observer. New prices re-render and sort every row, so
 * they wait during a scroll, which the list reports through `handleScroll`.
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
    const takePrices = () => {
      if (Math.abs(Date.now() - scrolledAt.current) > restTime) user.wallet?.takeSpotPrices()
    }
    const first = setTimeout(takePrices, firstRowsTime)
    const timer = setInterval(takePrices, pricePeriod)
    return () => {
      clearTimeout(first)
      clearInterval(timer)
    }
  })

  return {
    handleScroll() {
      scrolledAt.current = Date.now()
    },
  }
}
