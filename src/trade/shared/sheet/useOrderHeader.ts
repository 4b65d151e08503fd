/*
 * Gives an order sheet's header its label and its press handlers for one kind of product. It
 * combines the panel stores of the current trade mode, the settings of the kind and the current
 * route, so the same button can go back, swap the chart or open a page.
 */
import { useContext } from 'react'
import { Keyboard } from 'react-native'
import { Store } from '@/core/Store'
import type { Kind } from '@/core/trading/kinds'
import { navigator } from '@/navigation/route/navigator'
import { RouteContext } from '@/navigation/route/RouteContext'
import { Modal } from '@/trade/sheet/panels/Panel'
import { useTradeMode } from '../TradeMode'
import { useTradeKind } from '../tradeKinds'

const productPages = ['productPage', 'optionsPage', 'spotPage', 'perpetualPage']
const bookTab = { index: 0 }

export function useHeader(kind: Kind) {
  const { Panel, SheetDrawer, SheetPosition } = useTradeMode()
  const { type, product, bodies, page, label, hasBook } = useTradeKind(kind)
  const { route } = useContext(RouteContext)
  // True when the page behind the sheet belongs to this kind and already charts the panel's
  // product. A chart press then goes back.
  const isSameChart = route === page && product.panel === product.chart

  return {
    label,
    hasBook,
    isSameChart,
    handleDrawerOpen() {
      Keyboard.dismiss()
      Panel.setSwitchDrawerSource(Modal.FROM_ORDER_SHEET)
      SheetDrawer.switchDrawer(type)
      navigator.toggleDrawer('TradeDrawer')
    },
    handleChartClick() {
      if (!product.panel) return
      const params = hasBook ? bookTab : undefined
      if (isSameChart) navigator.goBack()
      else if (route === page) product.setChart(product.panel)
      else if (productPages.includes(route)) navigator.replace(page, params)
      else navigator.navigate(page, params)
    },
    // The time makes the params differ between presses, so a repeated press can be told from the
    // last.
    handleDepthClick: () => navigator.navigate(page, { ...bookTab, depth: Date.now() }),
    // Signed-out users go to the login page, a route on which `ProductSheetSwitch` hides the
    // panel.
    handleSettingClick() {
      if (!Store.login) return navigator.navigate('loginPage')
      product.setPanelFunction(bodies.settings)
    },
    handleCloseClick() {
      Panel.setKeypadIsVisible(false)
      Panel.setVisible(false)
      SheetPosition.nudgePage()
    },
  }
}
