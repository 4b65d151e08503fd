import { useLayoutEffect, useRef } from 'react'

/** A ref to the latest render's value, for callbacks that outlive a render. */
export function useLatest<Value>(value: Value) {
  const latest = useRef(value)
  useLayoutEffect(() => {
    latest.current = value
  })
  return latest
}
