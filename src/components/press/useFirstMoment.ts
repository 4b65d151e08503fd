import { useEffect, useState } from 'react'

/** A tap that comes sooner was meant for what was there before. In milliseconds. */
const firstMoment = 350

/**
 * Whether what is shown has only just come up under the finger. The moment counts from the first frame, and begins anew
 * whenever `renewOn` changes.
 */
export function useFirstMoment(renewOn?: unknown, length = firstMoment) {
  /** The `renewOn` whose first moment is over. */
  const [rested, setRested] = useState<{ renewOn: unknown }>()
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setRested({ renewOn }), length)
    })
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
      setRested(undefined)
    }
  }, [renewOn, length])
  return !rested || rested.renewOn !== renewOn
}
