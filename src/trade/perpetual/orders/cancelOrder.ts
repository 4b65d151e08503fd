import { Core } from '@/core/Core'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'
import { getPerp } from '../getPerp'

/** Cancels the order that was chosen last, and leaves its detail page if that is shown. */
export async function sendCancellation() {
  const orderId = SheetPosition.perpetualRevokeOrderDialogOrderId
  const failure = await SheetPosition.pressPerpetualRevokeOrderDialogConfirmBtn()
  if (failure) return
  const isOnOrders = SheetPosition.perpetualTabIndex === SheetPosition.PerpetualTabIndex.orders
  if (isOnOrders && SheetPosition.perpetualOrder?.orderId === orderId)
    SheetPositionPerpetual.setShowDetails(false)
  getPerp().updateOrderPosition()
}

/** Cancels an order, after a confirmation if the user's settings ask for one. */
export function cancelOrder(orderId: string) {
  SheetPosition.setPerpetualRevokeOrderDialogOrderId(orderId)
  if (Core.Launcher.user.user?.perpetualConfirmClose) SheetPosition.openPerpetualRevokeOrderDialog()
  else sendCancellation()
}
