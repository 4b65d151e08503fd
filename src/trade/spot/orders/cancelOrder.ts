import type { TFunction } from 'i18next'
import { Core } from '@/core/Core'
import { SheetPosition, type SpotOpenOrder } from '../../sheet/stores/SheetPosition'

/** Cancels an order, after a confirmation if the user's settings ask for one. */
export function cancelOrder({ id, price, symbol }: SpotOpenOrder, t: TFunction): 'asked' | 'sent' {
  SheetPosition.setSpotRevokeDialogOrderInfo({ orderId: id, price, symbol })
  if (Core.Launcher.user.user?.spotConfirmClose) {
    SheetPosition.openSpotRevokeDialog()
    return 'asked'
  }
  SheetPosition.pressSpotRevokeDialogConfirmBtn(t)
  return 'sent'
}
