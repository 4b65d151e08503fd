/*
 * Stores the moment when the countdown ends and works out the seconds left from the clock at each
 * tick. `start` sets that moment, which sets off the effect; at zero the tick clears it, which
 * ends the effect.
 */
import { reaction } from 'mobx'
import { useCallback, useEffect, useState } from 'react'
import { Store } from '@/core/Store'

const secondsUntil = (end: number) => Math.max(0, Math.round((end - Date.now()) / 1000))

/** Counts seconds down by the clock, so that the time in the background counts too. */
export function useCountdown(seconds = 30) {
  const [end, setEnd] = useState<number>()
  const [count, setCount] = useState(0)

  const start = useCallback(() => setEnd(Date.now() + seconds * 1000), [seconds])
  const stop = useCallback(() => {
    setEnd(undefined)
    setCount(0)
  }, [])

  useEffect(() => {
    if (end === undefined) return
    let ticking: ReturnType<typeof setInterval> | undefined
    // Infinity keeps the first tick from being taken for a clock that was set back.
    let [until, left] = [end, Infinity]
    const tick = () => {
      // More than before: somebody has set the clock back.
      if (secondsUntil(until) > left) until = Date.now() + left * 1000
      left = secondsUntil(until)
      setCount(left)
      if (!left) setEnd(undefined)
    }
    const endWatch = reaction(
      () => Store.appState === 'active',
      (isActive) => {
        clearInterval(ticking)
        if (!isActive) return
        // Ticks at once, so that the count is right on return and not a second later.
        tick()
        ticking = setInterval(tick, 1000)
      },
      { fireImmediately: true },
    )
    return () => {
      endWatch()
      clearInterval(ticking)
    }
  }, [end])

  return { count, start, stop }
}
