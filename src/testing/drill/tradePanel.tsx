import { RemoteConfig } from '@/core/config/RemoteConfig'
import { prepareSheets } from '@/trade/sheet/lazySheets'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { PositionPanel } from '@/trade/sheet/panels/PositionPanel'
import { TradePanel } from '@/trade/sheet/TradePanel'
import { show } from './stage'

const pages = ['productPage', 'optionsPage', 'spotPage', 'perpetualPage'] as const

async function showPanel(type: number, func: number) {
  RemoteConfig.setMarginEnable(true)
  RemoteConfig.setPerpetualEnable(true)
  await prepareSheets()
  Panel.setProduct(type)
  Panel.setFunction(func)
  Panel.setVisible(true)
  await show(pages[type]!, <TradePanel />)
}

/** The order sheet of a kind of product, over its page. */
export const showOrderSheet = (type: number) => showPanel(type, Modal.FUNC_TRADE)

export function showPositions(type: number) {
  PositionPanel.setProduct(type)
  return showPanel(type, Modal.FUNC_POSITION)
}
