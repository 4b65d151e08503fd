import { useTranslation } from 'react-i18next'
import { Keyboard } from 'react-native'
import { Core } from '@/core/Core'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { noAnswer } from '../../sheet/stores/CloseRequests'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'
import { minimumMessage } from '../fields/minimumMessage'
import { sendableAmount } from '../fields/sendableAmount'
import { getPerp } from '../getPerp'
import { leavePages } from '../positions/leavePages'
import { listedPosition } from '../positions/listedPosition'
import { dealToClose } from '../positions/preparedDeals'
import { closing } from './closing'
import { setCloseAmount } from './setCloseAmount'

const { POSITION } = PERPETURL.EDIT_MODE_TYPES

async function sendClose() {
  const deal = dealToClose()
  if (!deal) return leavePages()
  const positionId = SheetPosition.perpetualRevokePositionDialogOrderId
  const failure = await SheetPosition.pressPerpetualRevokePositionDialogConfirmBtn()
  const isStillShown =
    SheetPositionPerpetual.showClose && SheetPosition.perpetualRevokePositionDialogOrderId === positionId
  // It may have gone through: one more press would close as much again.
  if (failure === noAnswer && isStillShown) setCloseAmount(deal, 0)
  if (failure) return
  getPerp().updateOrderPosition()
  if (isStillShown) return leavePages()
  // The user has gone back to the details, which have nothing to show without the position.
  const areDetailsShown = () =>
    SheetPositionPerpetual.showDetails && SheetPosition.perpetualPositionId === positionId
  if (!areDetailsShown()) return
  await getPerp().updatePositionAndCurrent()
  const isListed = getPerp().position.rawData.some((record) => record.positionId === positionId)
  if (!isListed && areDetailsShown()) leavePages()
}

export function useClose(deal: Deal) {
  const { t } = useTranslation()
  const record = listedPosition(deal)
  const handleRevokeConfirm = () => closing.run(sendClose)
  return {
    isSending: closing.isBusy,
    // The user's own close also removes the position from the list, often before the response arrives.
    isGone: !record && !closing.isBusy,
    handleRevokeConfirm,
    handleSubmit() {
      const isLimit = deal.orderType === PERPETURL.ORDER_TYPES.LIEMIT_CLOSE
      // At the limit 0 the position would go for any price.
      if (isLimit && !deal.limitPrice) return toastMsgShow(t('tradeSheet.tips.pleaseKeyInPrice'))
      if (!deal.amount) return toastMsgShow(t('tradeSheet.tips.pleaseKeyInAmount'))
      const amount = sendableAmount(deal)
      if (!amount) return toastMsgShow(minimumMessage(deal, t))
      // Nobody closes an amount that they have not seen.
      const isUnseen = amount !== deal.amount
      setCloseAmount(deal, amount)
      Keyboard.dismiss()
      if (isUnseen || Core.Launcher.user.user?.perpetualConfirmClose)
        SheetPosition.openPerpetualRevokePositionDialog()
      else handleRevokeConfirm()
    },
    handleClose() {
      if (SheetPositionPerpetual.showDetails) {
        getPerp().setConfigData({ code: deal.code, editMode: POSITION, position: record ?? deal.position })
      }
      SheetPositionPerpetual.setClose(false)
      SheetPosition.nudgePage()
      if (SheetPosition.isPreFullHeight) SheetPosition.setIsFullHeight(true)
    },
  }
}
