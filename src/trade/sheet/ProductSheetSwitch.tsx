import { observer } from 'mobx-react-lite'
import { useTradeMode } from '../shared/TradeMode'
import { orderSheets } from './lazySheets'
import { Modal } from './panels/Panel'
import { PositionSheet } from './positions/PositionSheet'
import { usePanelRoutes } from './usePanelRoutes'

/**
 * The trade panel's content: the positions, or the order sheet of its kind of product, remounted each time.
 */
export const ProductSheetSwitch = observer(() => {
  const { Panel, isDemo } = useTradeMode()
  usePanelRoutes(Panel)
  const { funcType, panelType, visible } = Panel
  if (funcType === Modal.FUNC_POSITION) return <PositionSheet />
  if (!visible || panelType === null) return null
  // The other kinds have no demo mode.
  if (isDemo && panelType !== Modal.TYPE_MARGIN) return null
  const OrderSheet = orderSheets[panelType]
  return OrderSheet ? <OrderSheet /> : null
})
