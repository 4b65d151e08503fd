/*
 * Supplies the rows and the two buttons of an order's detail. Redeem only opens the confirmation,
 * while Subscribe first loads the products to find the order's own. Both buttons are disabled
 * during that load.
 */
import { useNavigation } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { useSending } from '@/components/useSending'
import type { EarnOrder } from '@/core/net/api/earnAnswers'
import { tellFailure } from '@/core/net/tellFailure'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { navigator } from '@/navigation/route/navigator'
import { fetchProducts } from '../fetchProducts'
import { orderRows } from './orderRows'

export function useAssetsEarnDetail(order?: EarnOrder) {
  const { t } = useTranslation()
  const screen = useNavigation()

  const { isSending: disabled, handlePress: handleSubscribe } = useSending(async () => {
    try {
      // Ids are compared as strings, so an order's '4' finds the product 4.
      const product = (await fetchProducts()).find(({ id }) => String(id) === String(order?.productId))
      // The user may have left during the load, and a product must not open over their new screen.
      if (!product) toastMsgShow('The product does not exist.')
      else if (screen.isFocused()) navigator.navigate('earnDetail', { product })
    } catch (failure) {
      tellFailure(failure)
    }
  })

  return {
    data: order ? orderRows(order, t).detail : [],
    buttons: [
      {
        text: t('assets.earn.detail.button.redeem'),
        disabled,
        onPress: () => navigator.navigate('assetsEarnRedeemCheckPage', { order }),
      },
      { text: t('assets.earn.detail.button.subscribe'), disabled, onPress: handleSubscribe },
    ],
  }
}
