/*
 * Opens the trade sheet over its page, in demo or live mode as `Store.isDemo` says. Both openers
 * go through `showPanel`, which turns on margin and perpetual trading, waits for the sheets, sets
 * kind, product and function, and renders last.
 */
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { Store } from '@/core/Store'
import { DemoTradePanel } from '@/trade/demo/DemoTradePanel'
import { demoMode, liveMode } from '@/trade/shared/TradeMode'
import { prepareSheets } from '@/trade/sheet/lazySheets'
import { BinaryPanel } from '@/trade/sheet/panels/BinaryPanel'
import { Modal } from '@/trade/sheet/panels/Panel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { TradePanel } from '@/trade/sheet/TradePanel'
import { show } from './stage'

/**
 * Indexed by the sheet's numeric kind, in the same order as the panels in `showPanel`; a new kind
 * needs its place in both.
 */
const pages = ['productPage', 'optionsPage', 'spotPage', 'perpetualPage'] as const

export const tradeMode = () => (Store.isDemo ? demoMode : liveMode)

async function showPanel(type: number, func: number, code?: string) {
  const { Panel, MarginPanel } = tradeMode()
  RemoteConfig.setMarginEnable(true)
  RemoteConfig.setPerpetualEnable(true)
  await prepareSheets()
  Panel.setProduct(type)
  // After the kind: a closed sheet that changes its kind forgets the product.
  if (code) [MarginPanel, BinaryPanel, SpotPanel, PerpetualPanel][type]!.setPanel(code)
  Panel.setFunction(func)
  Panel.setVisible(true)
  await show(pages[type]!, Store.isDemo ? <DemoTradePanel /> : <TradePanel />)
}

/** A product's order sheet, over its page. */
export const showOrderSheet = (type: number, code: string) => showPanel(type, Modal.FUNC_TRADE, code)

export function showPositions(type: number) {
  // The position panel keeps a kind of its own, which `showPanel` does not set.
  tradeMode().PositionPanel.setProduct(type)
  return showPanel(type, Modal.FUNC_POSITION)
}
