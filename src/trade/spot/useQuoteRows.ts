import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'

/** Keeps the prices of all pairs coming while a list is shown. `key` names the list. */
export function useQuoteRows(key: string) {
  useWhileShown(() => {
    const { spot } = Core.Launcher
    spot.startData(key)
    return () => void spot.endData(key)
  })
}
