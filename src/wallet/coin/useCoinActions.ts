/*
 * Works out what each button of the coin's page does: the action itself, or a toast that says why
 * there is none. Permissions come from the wallet's record at each render, while the trading pair
 * is looked up at the press. Actions that open something are wrapped in `warnOffline`, which
 * returns a function; the trade and info handlers therefore call the result at once. The sheet's
 * visibility is state of this hook, and the page only passes it on.
 */
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Linking } from 'react-native'
import { offerLoader } from '@/components/coin-picker/coinChoices'
import { useCatalogue } from '@/components/useCatalogue'
import { Core } from '@/core/Core'
import { PageView } from '@/core/PageView'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { warnOffline } from '@/core/toasts/warnOffline'
import { Spot } from '@/market/Spot'
import { navigator } from '@/navigation/route/navigator'
import { buildConfig } from '@/platform/buildConfig'
import { isWebAddress } from '@/platform/isWebAddress'
import { endDemo } from '@/trade/demo/endDemo'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { TicketPanel } from '@/trade/sheet/panels/TicketPanel'
import { coinOf } from '../coinOf'

/**
 * The first spot pair in which the coin is the base. It is undefined while there is no list, and
 * for a coin that is only quoted against.
 */
const pairOf = (coin: string) =>
  Spot.data[Spot.TYPE.ALL_SPOT]?.find(({ baseCurrency }) => baseCurrency === coin)

/**
 * Sets up the spot page's panel, chart and direction before going there. `SpotPanel.panel` is read
 * only after `setPanel`, and picks the trade store whose direction is changed as well; without a
 * panel or a store that step is skipped.
 */
function openBuyForm(code: string) {
  endDemo()
  Panel.showForm(Modal.TYPE_SPOT)
  SpotPanel.setPanel(code)
  SpotPanel.setChart(code)
  SpotPanel.setPanelFunction(TicketPanel.PANEL_TRADE)
  SpotPanel.setDirect(true)
  if (SpotPanel.panel) Core.Launcher.spot.trade.store[SpotPanel.panel]?.changeDirect(true)
  navigator.navigate('spotPage', { index: Spot.TAB.ORDER_BOOK, chart: code })
}

/** The four buttons of a coin's page, and the sheet behind the first. */
export function useCoinActions(coin: string, configName?: string) {
  const { t } = useTranslation()
  const catalogue = useCatalogue('spotProductInfo')
  const [isSheetOpen, setIsSheetOpen] = useState(false)
  const record = coinOf(coin)
  // Until it is known, the page that opens finds out.
  const isAllowed = (permission: 'withdrawAble' | 'transferAble' | 'rechargeAble') =>
    !!record?.[permission] || offerLoader(permission)?.isKnown === false
  // Either one is enough for the Withdraw button to open the sheet, which is told both. USDT opens
  // it in any case.
  const [canWithdraw, canTransfer] = [isAllowed('withdrawAble'), isAllowed('transferAble')]
  const isUsdt = coin === 'USDT'

  // The cleanup puts the background back when the sheet closes, and also when the page goes away
  // with the sheet still open.
  useEffect(() => {
    if (!isSheetOpen) return
    PageView.changeAssetWithdrawBackground()
    return PageView.resetBackground
  }, [isSheetOpen])

  return {
    sheet: {
      visible: isSheetOpen,
      onClose: () => setIsSheetOpen(false),
      withdraw: canWithdraw,
      transfer: canTransfer,
    },
    handleWithdraw:
      isUsdt || canWithdraw || canTransfer
        ? warnOffline(() => setIsSheetOpen(true))
        : () => toastMsgShow(t('assets.currency.tips.canNotWithdraw', { coin })),
    handleDeposit:
      isUsdt || isAllowed('rechargeAble')
        ? warnOffline(() => navigator.navigate('depositPage', { coin, configName }))
        : () => toastMsgShow(t('assets.currency.tips.canNotDeposit', { coin })),
    handleTrade() {
      const code = pairOf(coin)?.code
      if (code) warnOffline(() => openBuyForm(code))()
      else if (isUsdt) toastMsgShow(t('assets.currency.tips.canNotTradeUSDT'))
    },
    // The catalogue may have no usable text for the coin, so the address is checked before it is
    // opened. A failure to open it is dropped without a message.
    handleInfo() {
      const site = isUsdt ? buildConfig.USDT_SITE_URL : catalogue.text(`${pairOf(coin)?.id}.publicWeb`)
      if (isWebAddress(site)) warnOffline(() => Linking.openURL(site).catch(() => {}))()
      else toastMsgShow(t('assets.currency.tips.infoDoesNotExist'))
    },
  }
}
