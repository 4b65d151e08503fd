import { useEffect, useState } from 'react'
import { useLatest } from '@/components/useLatest'
import { Core } from '@/core/Core'

const period = 1500
const maxTicks = 10
/** Counted across remounts, so that polling ends when the exchange has no pinned notices. */
let ticks = 0

/** The pinned notices, polled until there are some. Call it from an observer. */
export function useTicker() {
  const { app } = Core.Launcher
  const [isReady, setIsReady] = useState(false)
  const pinned = app.notices.filter(({ top }) => top)
  const hasPinned = useLatest(pinned.length > 0)

  useEffect(() => {
    const timer = setInterval(() => {
      ticks += 1
      // Reload directly: setting the language again would undo a choice whose texts are still loading.
      app.updateCarousel()
      app.updateNotices(true, false).then(() => setIsReady(true))
      if (hasPinned.current || ticks >= maxTicks) clearInterval(timer)
    }, period)
    return () => clearInterval(timer)
  }, [app, hasPinned])

  return isReady ? pinned : []
}
