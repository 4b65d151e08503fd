import { useEffect, useState } from 'react'
import { Core } from '@/core/Core'

const usualPrize = 5000
const period = 2000
const maxReads = 3

/**
 * The prize in Flarion's pool. It loads with the banners and is not observable, so it is polled a few times.
 */
export function usePrize() {
  const [prize, setPrize] = useState(usualPrize)
  useEffect(() => {
    let reads = 0
    const timer = setInterval(() => {
      const { data } = Core.Launcher.app.binaryPrizePoolInfo
      reads += 1
      if (data) setPrize(data.poolPrize ?? usualPrize)
      if (data || reads === maxReads) clearInterval(timer)
    }, period)
    return () => clearInterval(timer)
  }, [])
  return prize
}
