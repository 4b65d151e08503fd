/*
 * Takes MarginPanel from the surrounding trade mode, so one bar serves live and demo.
 */
import { useTradeMode } from '@/trade/shared/TradeMode'
import { TicketActions } from './TicketActions'

export const MarginActionBar = () => <TicketActions kind="margin" product={useTradeMode().MarginPanel} />
