import { useLayoutEffect, useRef } from 'react'

/** What the last drawing gave, for callbacks that outlive it. */
export function useLatest<Value>(value: Value) {
  const latest = useRef(value)
  useLayoutEffect(() => {
    latest.current = value
  })
  return latest
}
