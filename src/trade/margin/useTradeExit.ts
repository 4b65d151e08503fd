/*
 * Provides the close and cancel actions for margin trades. Both first check the market where that
 * applies, then either act at once or open the shared dialog, depending on the user's setting. The
 * dialog learns its subject from the store.
 */
import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { Order, Position } from '@/models/margin/trades'
import { isMarketClosed } from '../shared/marketHours'
import { useTradeMode } from '../shared/TradeMode'
import { productName } from './marginTexts'

/**
 * With no user loaded, or no setting, the answer is to ask.
 */
const needsConfirmation = () => Core.Launcher.user.user?.confirmClose ?? true

/** Closing a position and cancelling an order, from a row or from a detail page. */
export function useTradeExit(from: 'row' | 'detail') {
  const { t } = useTranslation()
  const { engine, SheetPosition, isDemo } = useTradeMode()

  const refusesInClosedMarket = (trade: Position | Order) => {
    const isClosed = isMarketClosed(engine, trade.code)
    if (isClosed)
      toastMsgShow(t('tradeSheet.contract.disableCloseAtMarketClosed', { name: productName(trade) }))
    return isClosed
  }
  // The confirm handler is given no id, so the target must be stored before the dialog opens or
  // the handler is called.
  const setDialogTarget = (id: string, isOrder: boolean) => {
    SheetPosition.setPositionDialogIsOderItem(isOrder)
    SheetPosition.setPositionDialogIsCloseAll(false)
    SheetPosition.setPositionDialogOrderId(id)
  }
  const handleRefused = (failure: unknown) =>
    toastMsgShow(isDemo && from === 'row' ? failure : t('tradeSheet.contract.DeleteFail'))

  return {
    close(position: Position) {
      if (refusesInClosedMarket(position)) return
      // Closes by id directly and leaves the dialog's target untouched.
      if (!needsConfirmation()) return SheetPosition.closeMarginPosition(position.uid, t, handleRefused)
      setDialogTarget(position.uid, false)
      SheetPosition.setPositionDialogVisible(true)
    },
    cancel(order: Order) {
      // From a detail page, an order can be cancelled while its market is closed.
      if (from === 'row' && refusesInClosedMarket(order)) return
      setDialogTarget(order.uid, true)
      if (needsConfirmation()) SheetPosition.setPositionDialogVisible(true)
      else SheetPosition.pressPositionDialogConfirmBtn(t)
    },
  }
}
