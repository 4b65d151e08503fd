import { useEffect, useState } from 'react'

export const doubleTapTime = 500

/**
 * Whether what is shown has only just come up under the finger, so that a tap may be the second one of a double tap. It
 * begins anew whenever `renewOn` changes.
 */
export function useFirstMoment(renewOn?: unknown, time = doubleTapTime) {
  /** The `renewOn` whose first moment is over. A new one has its moment from its first frame. */
  const [rested, setRested] = useState<{ renewOn: unknown }>()
  useEffect(() => {
    const timer = setTimeout(() => setRested({ renewOn }), time)
    return () => {
      clearTimeout(timer)
      setRested(undefined)
    }
  }, [renewOn, time])
  return !rested || rested.renewOn !== renewOn
}
