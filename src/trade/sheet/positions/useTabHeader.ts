/*
 * Gives the positions header its tabs, its button states and its handlers, all taken from the
 * stores of the current trade mode. The selected index is derived from `panelType`, with 0 when no
 * tab matches, so a tab press only has to update the panel's store.
 */
import { useTradeMode } from '../../shared/TradeMode'
import { Position } from '../panels/PositionPanel'
import { offeredProducts } from './offeredProducts'

export function useTabHeader() {
  const { Panel, PositionPanel, SheetPosition, isDemo } = useTradeMode()
  const tabs = offeredProducts().filter(({ value }) => !isDemo || value === Position.TYPE_MARGIN)
  const { isFullHeight, walletVisible, isWalletOpen } = SheetPosition
  return {
    tabs,
    tabIndex: Math.max(
      0,
      tabs.findIndex(({ value }) => value === PositionPanel.panelType),
    ),
    isFullHeight,
    walletVisible,
    isWalletOpen,
    handleTabChange(index: number) {
      const tab = tabs[index]
      if (tab) PositionPanel.setProduct(tab.value)
    },
    handleExpand() {
      SheetPosition.toggleFullHeight()
      // The store already holds the toggled value here, unlike the `isFullHeight` destructured
      // during render.
      if (!SheetPosition.isFullHeight) SheetPosition.nudgePage()
    },
    handleWalletPress: () => SheetPosition.setWalletFlag(!isWalletOpen),
    handleClose() {
      Panel.setVisible(false)
      Panel.setProduct(null)
      SheetPosition.nudgePage()
    },
  }
}
