import { MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { PositionPanel } from '@/trade/sheet/panels/PositionPanel'
import { TicketActions } from './TicketActions'

export const MarginActionBar = () => (
  <TicketActions
    panel={Panel}
    positions={PositionPanel}
    product={MarginPanel}
    type={Modal.TYPE_MARGIN}
    alertTab="margin"
  />
)
