import { useEffect, useState } from 'react'
import { useLatest } from '@/components/useLatest'
import { Core } from '@/core/Core'

const period = 1500
const mostTicks = 10
/** Counted for the life of the process: an exchange without pinned notices is not asked for ever. */
let ticks = 0

/** The pinned notices, asked for again until there are some. For an observer. */
export function useTicker() {
  const { app } = Core.Launcher
  const [isReady, setIsReady] = useState(false)
  const pinned = app.notices.filter(({ top }) => top)
  const hasPinned = useLatest(pinned.length > 0)

  useEffect(() => {
    const timer = setInterval(() => {
      ticks += 1
      // Not by setting the language again, which would undo a choice whose texts are still loading.
      app.updateCarousel()
      app.updateNotices(true, false).then(() => setIsReady(true))
      if (hasPinned.current || ticks >= mostTicks) clearInterval(timer)
    }, period)
    return () => clearInterval(timer)
  }, [app, hasPinned])

  return isReady ? pinned : []
}
