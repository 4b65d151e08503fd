import { Core } from '@/core/Core'
import { Holds } from '@/core/timing/Holds'
import type { TicketKind } from '@/core/trading/kinds'
import { MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'

const rowsOf = (engine: 'cfd' | 'spot') =>
  new Holds(() => {
    Core.Launcher[engine].startData('product')
    return () => Core.Launcher[engine].endData('product')
  })

const markPrices = new Holds(() => {
  Core.Launcher.perpetual.startInfo('perpetual_product')
  return () => Core.Launcher.perpetual.endInfo('perpetual_product')
})

const flag = (set: (isMounted: boolean) => void) =>
  new Holds(() => {
    set(true)
    return () => set(false)
  })

/**
 * What a product page holds: a stream while it has focus, and a flag while it is mounted. Holds are counted,
 * because a replacing page mounts before the old one unmounts.
 */
export const pageHolds: Record<TicketKind, Record<'stream' | 'mounted', Holds>> = {
  margin: { stream: rowsOf('cfd'), mounted: flag((isIn) => MarginPanel.setIsInMarginChartView(isIn)) },
  spot: { stream: rowsOf('spot'), mounted: flag((isIn) => SpotPanel.setIsInSpotChartView(isIn)) },
  perpetual: { stream: markPrices, mounted: flag((isIn) => PerpetualPanel.setIsInPerpetualChartView(isIn)) },
}
