import { Core } from '@/core/Core'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { PositionPanel } from '@/trade/sheet/panels/PositionPanel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { TicketActions } from './TicketActions'

const changeSide = (isBuy: boolean) =>
  Core.Launcher.spot.trade.store[SpotPanel.panel ?? '']?.changeDirect(isBuy)

export const SpotActionBar = () => (
  <TicketActions
    panel={Panel}
    positions={PositionPanel}
    product={SpotPanel}
    type={Modal.TYPE_SPOT}
    alertTab="spot"
    onSide={changeSide}
  />
)
