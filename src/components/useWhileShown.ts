import { useEffect } from 'react'
import { type Work, whileInFront } from '@/core/timing/whileInFront'
import { useLatest } from './useLatest'
import { useScreenFocus } from './useScreenFocus'

type Options = {
  /** A further condition, such as being signed in or being the chosen tab. */
  when?: boolean
  /** The work restarts whenever this value changes. */
  restartOn?: unknown
}

/** Runs the work while the component is mounted, its screen has the focus and the app is in front. */
export function useWhileShown(start: Work, { when = true, restartOn }: Options = {}) {
  const latest = useLatest(start)
  const isShown = useScreenFocus() && when
  // biome-ignore lint/correctness/useExhaustiveDependencies: `restartOn` is there to run the effect again.
  useEffect(
    () => (isShown ? whileInFront((isReturn) => latest.current(isReturn)) : undefined),
    [isShown, restartOn, latest],
  )
}
