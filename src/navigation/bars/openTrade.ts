/*
 * Opens the order form of the leading product, for real or demo trading. Both ways first warn when
 * offline and drop pending confirmations, then take margin if it is enabled and spot otherwise.
 * Only the real one also sets the chart and navigates. Each form shown raises an observable count,
 * from which the slot under the screens renders its cover.
 */
import { observable, runInAction } from 'mobx'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { networkStatus } from '@/core/net/networkStatus'
import { networkDisconnectAlert } from '@/core/toasts/networkDisconnectAlert'
import { Margin } from '@/market/Margin'
import { Spot } from '@/market/Spot'
import { Binary, BinaryPanel } from '@/trade/sheet/panels/BinaryPanel'
import { DemoPanel } from '@/trade/sheet/panels/DemoPanel'
import { DemoMarginPanel, MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { TicketPanel } from '@/trade/sheet/panels/TicketPanel'
import { navigator } from '../route/navigator'

const spotPair = 'BTCUSDT_CC'
/**
 * Undefined while the list is missing or lacks the pair; `openTrade` stops on that.
 */
const marginCode = () => Margin.data[Margin.TYPE.CRYPTO]?.find(({ des }) => des === 'BTC/USDT')?.code
const isSpotListed = () => !!Spot.data[Spot.TYPE.ALL_SPOT]?.find(({ des }) => des === 'BTC/_CCUSDT')?.code

/** How often the menu's tab has shown an order form. */
export const shownForms = observable.box(0)

function showForm(panel: Modal, type: number) {
  panel.showForm(type)
  // The count only grows, and the slot uses it as a key, so the cover mounts anew even when the
  // same form is shown twice.
  runInAction(() => shownForms.set(shownForms.get() + 1))
}

/** Cancels any open order confirmation. */
function returnToForms(marginPanel: TicketPanel) {
  // The caller chooses the real or demo margin panel; the perpetual, spot and binary ones are the
  // same for both.
  for (const panel of [marginPanel, PerpetualPanel, SpotPanel]) {
    if (panel.panelFunction === TicketPanel.PANEL_CONFIRM) panel.setPanelFunction(TicketPanel.PANEL_TRADE)
  }
  if (BinaryPanel.panelFunction === Binary.PANEL_CONFIRMATION)
    BinaryPanel.setPanelFunction(Binary.PANEL_TRADE)
}

function prepare(marginPanel: TicketPanel) {
  // Being offline only alerts; the form still opens.
  if (!networkStatus.isConnect) networkDisconnectAlert()
  returnToForms(marginPanel)
}

/** Opens the order form and the page of the leading product; nothing while it isn't listed. */
export function openTrade() {
  prepare(MarginPanel)
  if (RemoteConfig.marginEnable) {
    const code = marginCode()
    // With margin enabled but not listed nothing opens; spot isn't tried instead.
    if (!code) return
    showForm(Panel, Modal.TYPE_MARGIN)
    MarginPanel.setPanel(code)
    MarginPanel.setChart(code)
    navigator.navigate('productPage', { chart: code })
    return
  }
  if (!isSpotListed()) return
  SpotPanel.setChart(spotPair)
  showForm(Panel, Modal.TYPE_SPOT)
  navigator.navigate('spotPage', { index: Spot.TAB.ORDER_BOOK, chart: spotPair })
}

/** The demo form opens over the screen that is there. */
export function openDemoTrade() {
  prepare(DemoMarginPanel)
  if (RemoteConfig.marginEnable) showForm(DemoPanel, Modal.TYPE_MARGIN)
  else if (isSpotListed()) showForm(DemoPanel, Modal.TYPE_SPOT)
}
