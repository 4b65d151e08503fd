/*
 * Gathers what the perpetual page works with: its frame, the order book's depth and the sources of
 * its chart.
 */
import { Core } from '@/core/Core'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { perpetualBook } from './book/perpetualBook'
import { useDepth } from './book/useDepth'
import type { PageParams } from './frame/usePageFrame'
import { usePageFrame } from './frame/usePageFrame'

export function usePerpetual(params?: PageParams) {
  const frame = usePageFrame('perpetual', params)
  // The depth is built on the frame, so the frame's hook has to run first.
  const depth = useDepth(perpetualBook, frame, params)
  return {
    frame,
    depth,
    chart: { type: 'perpetual', yv: Core.Launcher.perpetual, panel: PerpetualPanel } as const,
  }
}
