import { Core } from '@/core/Core'
import { SpotPanel } from '../../sheet/panels/SpotPanel'

/** The ticket of the sheet's pair. The engine replaces its tickets, so don't store the result. */
export const currentTicket = () => Core.Launcher.spot.trade.store[SpotPanel.panel ?? '']
