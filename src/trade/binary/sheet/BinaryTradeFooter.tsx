import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ColorTheme } from '@/components/ColorTheme'
import { Core } from '@/core/Core'
import { logEvent } from '@/core/device/logEvent'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { warnOffline } from '@/core/toasts/warnOffline'
import { isMarketClosed } from '../../shared/marketHours'
import { sendOrder } from '../../shared/sendOrder'
import { OrderFooter } from '../../shared/sheet/OrderFooter'
import { SheetButton } from '../../shared/sheet/SheetButton'
import { useTradeKind } from '../../shared/tradeKinds'
import { Binary, BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { DOWN, SheetOptions, UP } from '../SheetOptions'
import { trackerOf } from '../trackerOf'
import { betOf } from './betOf'

function useFooter() {
  const { t } = useTranslation()
  const kind = useTradeKind('binary')
  const { sending } = kind

  const submit = (side: number) => {
    const { cfd, user } = Core.Launcher
    const contract = trackerOf(BinaryPanel.panel)?.detail.contractCode ?? ''
    if (isMarketClosed(cfd, contract)) return toastMsgShow(t('tradeSheet.options.marketClosed'))
    if (side !== SheetOptions.btnIndex) return SheetOptions.setBtnIndex(side)
    if (SheetOptions.tradeAmountIsEmptyOrZero) return toastMsgShow(t('tradeSheet.tips.pleaseKeyInAmount'))
    // Ask for confirmation until the user's settings have loaded.
    if (user.user?.gameConfirm ?? true) BinaryPanel.setPanelFunction(Binary.PANEL_CONFIRMATION)
    else sendOrder(kind, () => betOf(side === UP))
  }

  return {
    side: SheetOptions.btnIndex,
    sending,
    handleSidePress(side: number) {
      if (sending.isBusy) return
      logEvent('binaryTrade')
      warnOffline(() => submit(side))()
    },
    handlePositionClick: () => logEvent('binaryPosition'),
  }
}

/** Up and Down; the chosen side is filled. */
export const BinaryTradeFooter = observer(() => {
  const { t } = useTranslation()
  const footer = useFooter()
  return (
    <OrderFooter kind="binary" onPositions={footer.handlePositionClick} side={footer.side}>
      {[UP, DOWN].map((side) => (
        <SheetButton
          key={side}
          title={t(side === UP ? 'tradeSheet.btn.up' : 'tradeSheet.btn.down')}
          icon={side === UP ? 'fa-solid fa-up' : 'fa-solid fa-down'}
          color={side === UP ? ColorTheme.getBgUpColor() : ColorTheme.getBgDownColor()}
          isChosen={side === footer.side}
          isOutlined={side !== footer.side}
          isSending={footer.sending.isBusy && side === footer.side}
          isAwaiting={footer.sending.isAwaiting}
          onPress={() => footer.handleSidePress(side)}
        />
      ))}
    </OrderFooter>
  )
})
