/*
 * Gathers the spot page's frame, order book depth and chart sources.
 */
import { Core } from '@/core/Core'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { spotBook } from './book/spotBook'
import { useDepth } from './book/useDepth'
import type { PageParams } from './frame/usePageFrame'
import { usePageFrame } from './frame/usePageFrame'

export function useSpot(params?: PageParams) {
  const frame = usePageFrame('spot', params)
  // Needs the frame from the line above.
  const depth = useDepth(spotBook, frame, params)
  // The const assertion keeps type the literal 'spot' and not just a string.
  return { frame, depth, chart: { type: 'spot', yv: Core.Launcher.spot, panel: SpotPanel } as const }
}
