/*
 * The spot bar. A press also sets the direction in the trade store found under SpotPanel's current
 * panel, if there is one.
 */
import { Core } from '@/core/Core'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { TicketActions } from './TicketActions'

const changeSide = (isBuy: boolean) =>
  Core.Launcher.spot.trade.store[SpotPanel.panel ?? '']?.changeDirect(isBuy)

export const SpotActionBar = () => <TicketActions kind="spot" product={SpotPanel} onSide={changeSide} />
