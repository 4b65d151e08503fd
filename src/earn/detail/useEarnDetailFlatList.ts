import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { api } from '@/core/net/api/api'
import { sendMoney } from '@/core/net/sendMoney'
import { decimalOf, math } from '@/core/numbers/math'
import { firstDecimal, getRangeNumStr } from '@/core/numbers/typedDecimal'
import { toastDone } from '@/core/toasts/toastDone'
import { navigator } from '@/navigation/route/navigator'
import { userOrLogin } from '@/navigation/route/userOrLogin'
import type { EarnProduct } from '../EarnProduct'
import { bonusRules } from './bonusRules'

/** The amount, the agreement checkbox and the purchase. The server validates the amount. */
export function useEarnDetailFlatList(product: EarnProduct) {
  const { t } = useTranslation()
  const screen = useNavigation()
  // The text as typed: as a number, "1." would lose its point, and 1.05 would become 105.
  const [inputValue, setInputValue] = useState<string>()
  const [checked, setChecked] = useState(false)
  const { earn } = Core.Launcher.user
  const availableBalance = earn?.available(product.currency)
  const maximum = decimalOf(product.orderMaxEarnAmount)

  const { isSending, handlePress } = useSending(async () => {
    if (!userOrLogin()) return
    const amount = inputValue && decimalOf(inputValue).toFixed()
    const { status } = await sendMoney(
      () => api.earn.purchaseEarnProduct({ productId: product.id, amount }),
      {
        reload: () => earn?.updateUserEarnAssetList(),
      },
    )
    // The page stays after an unknown outcome, and when another one has come over it. One more press would buy again, or
    // be refused for its empty amount, as if nothing had been bought.
    if (status !== 'refused') {
      setInputValue(undefined)
      setChecked(false)
    }
    if (status !== 'done') return
    toastDone('Purchase successful')
    if (screen.isFocused()) navigator.goBack()
    else earn?.refresh()
  })

  return {
    inputValue,
    availableBalance,
    checked,
    bonus: product.bonusSwitch ? bonusRules(product, inputValue, t) : undefined,
    isSending,
    buttonDisabled: isSending || !checked,
    buttonClick: handlePress,
    toggleCheckbox: () => setChecked(!checked),
    onChangeInputValue(text: string) {
      const amount = text && firstDecimal(text)
      if (amount === undefined) return
      setInputValue(maximum.isZero() ? amount : getRangeNumStr(amount, 0, maximum))
    },
    setAmountToMax() {
      const most = math.min(maximum, decimalOf(availableBalance))
      if (!most.isZero()) setInputValue(most.toFixed())
    },
  }
}
