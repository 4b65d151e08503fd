/*
 * Looks up the records of the contract in PerpetualPanel.chart anew on each access, so callers
 * shouldn't keep them.
 */
import { Core } from '@/core/Core'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'

/** The contract of the perpetual page. */
export const shownContract = {
  get deal() {
    return Core.Launcher.perpetual.deal[PerpetualPanel.chart ?? '']
  },
  get card() {
    return Core.Launcher.perpetual.chart[PerpetualPanel.chart ?? '']
  },
}
