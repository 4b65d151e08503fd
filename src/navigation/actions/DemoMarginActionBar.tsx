import { inDemoMode } from '@/trade/demo/inDemoMode'
import { DemoPanel } from '@/trade/sheet/panels/DemoPanel'
import { DemoMarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { Modal } from '@/trade/sheet/panels/Panel'
import { DemoPositionPanel } from '@/trade/sheet/panels/PositionPanel'
import { TicketActions } from './TicketActions'

export const DemoMarginActionBar = inDemoMode(() => (
  <TicketActions
    panel={DemoPanel}
    positions={DemoPositionPanel}
    product={DemoMarginPanel}
    type={Modal.TYPE_MARGIN}
  />
))
