import { useEffect, useReducer } from 'react'

/** Re-renders on every full second: at least once, and then until the given time has passed. */
export function useClock(until = Number.POSITIVE_INFINITY) {
  const [, tick] = useReducer((count: number) => count + 1, 0)
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    const wait = () => {
      timer = setTimeout(handleTick, 1000 - (Date.now() % 1000))
    }
    const handleTick = () => {
      if (Date.now() < until) wait()
      tick()
    }
    wait()
    return () => clearTimeout(timer)
  }, [until])
  return Date.now()
}
