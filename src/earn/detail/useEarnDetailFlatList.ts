import { useReducer, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useInFront } from '@/components/useInFront'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { api } from '@/core/net/api/api'
import { sendMoney } from '@/core/net/sendMoney'
import { tellFailure } from '@/core/net/tellFailure'
import { decimalOf, math } from '@/core/numbers/math'
import { firstDecimal, getRangeNumStr } from '@/core/numbers/typedDecimal'
import { userGuard } from '@/core/timing/userGuard'
import { acts } from '@/core/toasts/tellAct'
import { toastDone } from '@/core/toasts/toastDone'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { navigator } from '@/navigation/route/navigator'
import { userOrLogin } from '@/navigation/route/userOrLogin'
import { aprText } from '../aprText'
import type { EarnProduct } from '../EarnProduct'
import { bonusRules } from './bonusRules'
import { firstEarningDay } from './firstEarningDay'

/** Whoever gives up waiting, goes back and enters the same again must not buy it twice. */
const purchasing = userGuard()

/** The amount, the agreement checkbox and the purchase. The server validates the amount. */
export function useEarnDetailFlatList(
  product: EarnProduct,
  loadNewest: () => Promise<EarnProduct | undefined>,
) {
  const { t } = useTranslation()
  const isInFront = useInFront()
  // The text as typed: as a number, "1." would lose its point, and 1.05 would become 105.
  const [inputValue, setInputValue] = useState<string>()
  const [checked, setChecked] = useState(false)
  const { earn } = Core.Launcher.user
  const availableBalance = earn?.available(product.currency)
  const maximum = decimalOf(product.orderMaxEarnAmount)

  const bonusOf = (offer: EarnProduct) => (offer.bonusSwitch ? bonusRules(offer, inputValue, t) : undefined)
  /** What the page says of the product, whoever reads it. The request names only the product's number. */
  const termsOf = (offer: EarnProduct) => {
    const rates = bonusOf(offer)?.rules.map(({ text, apr }) => [text, apr])
    return JSON.stringify([aprText(offer), offer.type, offer.period, rates, firstEarningDay()])
  }
  const shownTerms = termsOf(product)
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  const { historyPurchasedAmount } = product
  /** Whether another order has used up some of the bonus. While the user's orders are unknown, the page offers none. */
  const hasLessBonus = (newest: EarnProduct) =>
    !!newest.bonusSwitch &&
    historyPurchasedAmount !== undefined &&
    decimalOf(newest.historyPurchasedAmount).gt(historyPurchasedAmount)
  /** The page may have been open for hours. */
  const checkTerms = async () => {
    try {
      const newest = await loadNewest()
      if (newest && termsOf(newest) === shownTerms && !hasLessBonus(newest)) return isInFront()
      toastMsgShow(newest ? t('network.termsChanged') : 'The product does not exist.')
      redraw()
    } catch (failure) {
      tellFailure(failure)
    }
    return false
  }

  const { isSending, handlePress } = useSending(async () => {
    if (!userOrLogin() || !(await checkTerms())) return
    const amount = inputValue && decimalOf(inputValue).toFixed()
    const { status } = await sendMoney(
      () => api.earn.purchaseEarnProduct({ productId: product.id, amount }),
      { act: acts.subscribe, reload: () => earn?.updateUserEarnAssetList() },
    )
    // The page stays after an unknown outcome, and when another one has come over it. One more press would buy again, or
    // be refused for its empty amount, as if nothing had been bought.
    if (status !== 'refused') {
      setInputValue(undefined)
      setChecked(false)
    }
    if (status !== 'done') return
    toastDone('Purchase successful', acts.subscribe)
    if (isInFront()) navigator.goBack()
    else earn?.refresh()
  }, purchasing)

  const bonus = bonusOf(product)
  return {
    inputValue,
    availableBalance,
    checked,
    bonus,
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
