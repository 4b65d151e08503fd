import { useCallback, useEffect, useRef, useState } from 'react'

/** The longest pause between two taps of a finger that taps on without looking. */
export const doubleTapTime = 600
/** The pause of a slow double tap. What comes up to be read rests for so long: nobody reads an order faster. */
export const slowTapTime = 1200
/** Whoever still taps after this long has seen what they press. */
const longestMoment = 1500

/**
 * Whether what is shown has only just come up under the finger, so that a tap may be meant for what was there before. The
 * moment begins anew whenever `renewOn` changes, and goes on while the finger does: `handleTap` takes each tap.
 */
export function useFirstMoment(renewOn?: unknown, time = doubleTapTime) {
  /** The `renewOn` whose first moment is over. A new one has its moment from its first frame. */
  const [rested, setRested] = useState<{ renewOn: unknown }>()
  const lastTap = useRef(Number.NEGATIVE_INFINITY)
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    let end: number
    const restAfter = (wait: number) => {
      timer = setTimeout(() => {
        const left = Math.min(lastTap.current + doubleTapTime, end) - performance.now()
        if (left > 0) restAfter(left)
        else setRested({ renewOn })
      }, wait)
    }
    // A busy device draws late, and nobody can read what isn't drawn yet.
    const frame = requestAnimationFrame(() => {
      end = performance.now() + longestMoment
      restAfter(time)
    })
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
      setRested(undefined)
    }
  }, [renewOn, time])
  /** For a view's `onStartShouldSetResponder` or its capture: it only looks on. */
  const handleTap = useCallback(() => {
    lastTap.current = performance.now()
    return false
  }, [])
  return { isFirstMoment: !rested || rested.renewOn !== renewOn, handleTap }
}
