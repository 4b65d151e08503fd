/*
 * Supplies the buttons of the spot wallet and the state of what they open. Deposit and buy open a
 * coin picker, or for one language buy opens a sheet first; transfer and history navigate straight
 * away. The component that calls the hook draws the picker and the sheet from the returned state.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Svgs } from '@/assets/Svgs'
import { Lang } from '@/core/language/Lang'
import { warnOffline } from '@/core/toasts/warnOffline'
import { navigator } from '@/navigation/route/navigator'
import { hidePositions } from '../accountActions'

const { color2 } = Svgs.assets

/**
 * Created once for the module, as it needs no state of the hook. The positions are hidden before
 * the transfer page opens.
 */
const openTransfer = warnOffline(() => {
  hidePositions()
  navigator.navigate('transferPage', { coin: 'USDT' })
})
const openHistory = warnOffline(() => navigator.navigate('spotHistoryNew'))

/** The four buttons under the spot balance, and the pickers and the sheet that they open. */
export function useSpotActions() {
  const { t } = useTranslation()
  // One state serves both pickers, so they can't be open together; undefined means that neither
  // is.
  const [picker, setPicker] = useState<'deposit' | 'buy'>()
  const [isQuickBuyOpen, setIsQuickBuyOpen] = useState(false)

  // Trade with other users is offered in Chinese only.
  const handleBuy = () => (Lang.language === 'zh-CN' ? setIsQuickBuyOpen(true) : setPicker('buy'))

  return {
    btns: [
      { text: t('assets.btn.buy'), source: color2.buy, sourceWidth: 20, handlePress: handleBuy },
      {
        text: t('assets.btn.deposit'),
        source: color2.deposit,
        sourceWidth: 22,
        handlePress: () => setPicker('deposit'),
      },
      { text: t('assets.btn.transfer'), source: color2.transfer, sourceWidth: 19, handlePress: openTransfer },
      { text: t('assets.btn.history'), source: color2.history, sourceWidth: 26, handlePress: openHistory },
    ],
    picker,
    closePicker: () => setPicker(undefined),
    quickBuy: {
      isVisible: isQuickBuyOpen,
      onClose: () => setIsQuickBuyOpen(false),
      // The sheet calls onClose before this, so it gives way to the same picker that other
      // languages get directly.
      onSwiftBuy: () => setPicker('buy'),
      onC2c: () => navigator.navigate('c2cTradePage'),
    },
  }
}
