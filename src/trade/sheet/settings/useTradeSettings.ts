/*
 * Gathers what the trade settings need: the page picked by the live or the demo store's tab index,
 * the user while signed in, the current panel, and a close handler.
 */
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { useTradeMode } from '../../shared/TradeMode'
import { BinaryPanel } from '../panels/BinaryPanel'
import { PerpetualPanel } from '../panels/PerpetualPanel'
import { SpotPanel } from '../panels/SpotPanel'
import { TicketPanel } from '../panels/TicketPanel'
import { DemoSheetSettings } from '../stores/DemoSheetSettings'
import { SheetSettings } from '../stores/SheetSettings'
import { demoSettingPages, settingPages } from './settingPages'

export function useTradeSettings() {
  const { Panel, MarginPanel, isDemo } = useTradeMode()
  return {
    page: isDemo ? demoSettingPages[DemoSheetSettings.tabIndex] : settingPages[SheetSettings.tabIndex],
    user: Store.login ? Core.Launcher.user.user : undefined,
    panel: Panel,
    // Puts the mode's own margin panel and the three other product panels back on the trade form,
    // whichever of them was in use.
    handleClose() {
      SheetSettings.setIsVisible(false)
      for (const product of [MarginPanel, BinaryPanel, SpotPanel, PerpetualPanel])
        product.setPanelFunction(TicketPanel.PANEL_TRADE)
    },
  }
}
