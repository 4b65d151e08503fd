import { when } from 'mobx'
import { fling } from '@/components/sight/fling'
import { typing } from '@/components/sight/typing'

const maxWait = 1000

const isFree = () => !fling.isUnderWay && !typing.isUnderWay

/**
 * Each message redraws the whole chart, which makes a flung list stutter and a typed digit late. Meanwhile they are
 * collected and posted together, at least once a second. None is dropped, so the bars keep their highs and lows.
 */
export function batchWhileBusy(post: (text: string) => void) {
  const waiting: string[] = []
  let cancel = () => {}
  const flush = () => {
    cancel()
    for (const text of waiting.splice(0)) post(text)
  }
  return {
    post(text: string) {
      waiting.push(text)
      if (isFree()) return flush()
      if (waiting.length > 1) return
      const timer = setTimeout(flush, maxWait)
      const stopWatching = when(isFree, flush)
      cancel = () => {
        clearTimeout(timer)
        stopWatching()
      }
    },
    flush,
  }
}
