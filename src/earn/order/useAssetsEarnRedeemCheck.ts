import { useNavigation } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { api } from '@/core/net/api/api'
import type { EarnOrder } from '@/core/net/api/earnAnswers'
import { sendMoney } from '@/core/net/sendMoney'
import { userGuard } from '@/core/timing/userGuard'
import { toastDone } from '@/core/toasts/toastDone'
import { navigator } from '@/navigation/route/navigator'
import { userOrLogin } from '@/navigation/route/userOrLogin'
import { ASSETS_TYPE_INDEXS } from '../Assets'
import { orderRows } from './orderRows'

const reload = () => Core.Launcher.user.earn?.refresh()
/** The order is still listed while its redemption is under way: whoever opens it again must wait. */
const redeeming = userGuard()

/** The server decides whether an order can be redeemed. */
export function useAssetsEarnRedeemCheck(order?: EarnOrder) {
  const { t } = useTranslation()
  const screen = useNavigation()

  const { isSending, handlePress } = useSending(async () => {
    if (!order || !userOrLogin()) return
    const { status } = await sendMoney(() => api.earn.redeemOrder({ orderId: order.id }), { reload })
    if (status !== 'done') return
    toastDone('Redeem successful')
    // The earn tab reloads when it comes into view, but a user who is there already still sees the order.
    if (screen.isFocused()) navigator.navigate('assetsTab', { tab: ASSETS_TYPE_INDEXS.EARN })
    else reload()
  }, redeeming)

  return {
    data: order ? orderRows(order, t).confirmation : [],
    buttons: [{ text: t('assets.earn.redeem.button.confirm'), disabled: isSending, onPress: handlePress }],
  }
}
