import { when } from 'mobx'
import { fling } from '@/components/sight/fling'

const maxWait = 1000

/**
 * Each message redraws the whole chart, which makes a flung list stutter. During a fling they are collected and
 * posted together, at least once a second. None is dropped, so the bars keep their highs and lows.
 */
export function batchDuringFling(post: (text: string) => void) {
  const waiting: string[] = []
  let cancel = () => {}
  const flush = () => {
    cancel()
    for (const text of waiting.splice(0)) post(text)
  }
  return {
    post(text: string) {
      waiting.push(text)
      if (!fling.isUnderWay) return flush()
      if (waiting.length > 1) return
      const timer = setTimeout(flush, maxWait)
      const stopWatching = when(() => !fling.isUnderWay, flush)
      cancel = () => {
        clearTimeout(timer)
        stopWatching()
      }
    },
    flush,
  }
}
