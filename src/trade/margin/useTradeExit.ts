import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { sendMoney } from '@/core/net/sendMoney'
import { background } from '@/core/timing/background'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { Item as Order } from '@/models/margin/order/Item'
import type { Item as Position } from '@/models/margin/position/Item'
import { isMarketClosed } from '../shared/marketHours'
import { useTradeMode } from '../shared/TradeMode'
import { staleRowTime } from '../sheet/stores/CloseRequests'
import { productName } from './marginTexts'
import { reloadAccount } from './reloadAccount'

/** Positions whose close is pending or accepted. Their rows stay until the list has reloaded. */
const closing = new WeakSet<Position>()

const needsConfirmation = () => Core.Launcher.user.user?.confirmClose ?? true

/** Closing a position and cancelling an order, from a row or from a detail page. */
export function useTradeExit(from: 'row' | 'detail') {
  const { t } = useTranslation()
  const { engine, SheetPosition, SheetPositionContract, isDemo } = useTradeMode()

  const refusesInClosedMarket = (trade: Position | Order) => {
    const isClosed = isMarketClosed(engine, trade.code)
    if (isClosed)
      toastMsgShow(t('tradeSheet.contract.disableCloseAtMarketClosed', { name: productName(trade) }))
    return isClosed
  }
  const setDialogTarget = (id: string, isOrder: boolean) => {
    SheetPosition.setPositionDialogIsOderItem(isOrder)
    SheetPosition.setPositionDialogIsCloseAll(false)
    SheetPosition.setPositionDialogOrderId(id)
  }
  const closeAtOnce = async (position: Position) => {
    closing.add(position)
    const { status } = await sendMoney(() => engine.position.close(position.uid), {
      reload: () => reloadAccount(engine),
      onRefused: (failure) =>
        toastMsgShow(isDemo && from === 'row' ? failure : t('tradeSheet.contract.DeleteFail')),
    })
    if (status !== 'done') return void closing.delete(position)
    background.later(() => closing.delete(position), staleRowTime)
    toastMsgShow(t('tradeSheet.contract.DeleteSuccess'))
    if (SheetPosition.positionOrder === position) SheetPositionContract.setShowDetails(false)
  }

  return {
    close(position: Position) {
      if (closing.has(position) || refusesInClosedMarket(position)) return
      if (!needsConfirmation()) return closeAtOnce(position)
      setDialogTarget(position.uid, false)
      SheetPosition.setPositionDialogVisible(true)
    },
    cancel(order: Order) {
      if (from === 'row' && refusesInClosedMarket(order)) return
      setDialogTarget(order.uid, true)
      if (needsConfirmation()) SheetPosition.setPositionDialogVisible(true)
      else SheetPosition.pressPositionDialogConfirmBtn(t)
    },
  }
}
