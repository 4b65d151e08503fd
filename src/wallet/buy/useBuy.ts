/*
 * Joins the offer, the entry and the buyer's verification into what the buying page shows and
 * does. `useOffer` supplies the currency and the provider's terms, `useEntry` turns these terms
 * and the typed text into figures, and `useVerified` says whether ChipPay's demands are met.
 * `handleBuy` picks the next step from them: the requirements, the name sheet or the order itself.
 * The modal handler's one name decides which sheet is open.
 */
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard } from 'react-native'
import { useInFront } from '@/components/useInFront'
import { useLatest } from '@/components/useLatest'
import { useModalHandler } from '@/components/useModalHandler'
import { useOfflineNotice } from '@/components/useOfflineNotice'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { logEvent } from '@/core/device/logEvent'
import { sendMoney } from '@/core/net/sendMoney'
import { figure } from '@/core/numbers/figure'
import { decimalOf } from '@/core/numbers/math'
import { background } from '@/core/timing/background'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { useOpenLink } from '@/home/useOpenLink'
import { navigator } from '@/navigation/route/navigator'
import { userOrLogin } from '@/navigation/route/userOrLogin'
import { isChippayPair } from './fetchCurrencyConfig'
import { BUY_INPUT_TYPE } from './purchaseFigures'
import { useEntry } from './useEntry'
import { useOffer } from './useOffer'
import { useVerified } from './useVerified'

/**
 * `fait` is the fiat currency to start with and `method` the code of the preferred provider.
 * `configName` is only passed on to the provider page.
 */
export type BuyParams = { coin: string; configName?: string; fait?: string; method?: string }

/** A purchase counts as under way for this long after its answer: the second tap of a double tap must not repeat it. */
const lingerTime = 500
/**
 * Fixed fields of each Banxa order; a ChipPay order does not carry them.
 */
const cardPayment = { switchType: 1, paymentWay: 0, device: 'wap', app: 'bank' }

/** A purchase with fiat money, up to the provider's payment page. */
export function useBuy({ coin, configName, fait, method }: BuyParams) {
  const { t } = useTranslation()
  const isInFront = useInFront()
  const { openLink } = useOpenLink()
  const { showedModalName, showModalWithName, hideModal } = useModalHandler<
    'fiat' | 'requirements' | 'name'
  >()
  const { fiat, config, isBest, awaited, onChangeFiat, onSelectCode } = useOffer(coin, fait, method)
  const entry = useEntry(coin, config)
  const verified = useVerified()
  const isByAmount = entry.mode === BUY_INPUT_TYPE.AMOUNT
  const isChippay = isChippayPair(coin, fiat)
  // The entry is in `unit` and its counterpart in `otherUnit`, so switching the mode swaps the
  // two.
  const [unit, otherUnit] = isByAmount ? [fiat, coin] : [coin, fiat]

  useOfflineNotice()

  // One string, so that an offer loaded again with the same values does not count as new terms;
  // comparing the config object would close the sheet on each reload.
  const terms = [config?.code, config?.price, config?.rate, config?.quotaMin].join()
  const closeNameSheet = useLatest(() => showedModalName === 'name' && hideModal())
  // The name sheet covers what is bought. When new terms change that, the user must read it first.
  // biome-ignore lint/correctness/useExhaustiveDependencies: other terms end the effect, and that closes the sheet.
  useEffect(() => () => void closeNameSheet.current(), [terms, entry.entry, entry.counterpart])

  // `realname` is passed for a ChipPay order from the name sheet; `handleBuy` calls this without
  // it.
  const { isSending, handlePress: purchase } = useSending(async (realname?: string) => {
    const { payment } = Core.Launcher.user
    // Checked again here because the name sheet calls this directly, without passing through
    // `handleBuy`.
    if (!userOrLogin() || !payment || !config || !entry.canBuy) return
    // The order is always in fiat. In quantity mode that is the counterpart rather than the plain
    // conversion: at a price of 7.25 and a maximum of 100, 13.79 USDT converts to 99.97 but orders
    // 100.00.
    const money = isByAmount ? Number(entry.entry) : entry.counterpart
    const order = () =>
      isChippay
        ? payment.pushChippayPayment({
            type: config.code,
            srcCurrency: fiat,
            currency: coin,
            money,
            realname,
          })
        : payment.banxaBuy({ ...cardPayment, money, currency: coin, srcCurrency: fiat })
    const outcome = await sendMoney(order)
    // Whoever has left no longer expects a payment page.
    if (outcome.status === 'done' && isInFront()) openLink(outcome.answer.redirectURL)
    // Awaited whatever the outcome was, so a failed order also holds the button for this time.
    await new Promise<void>((resolve) => background.later(resolve, lingerTime))
  })

  // A limit that is broken takes the place of the conversion. Both limits are in the unit of the
  // entry, like the text they are shown with.
  const hint = () => {
    if (entry.isTooLow) return t('assets.buy.tip.ltMin', { value: entry.min, unit })
    if (entry.isTooHigh) return t('assets.buy.tip.gtMax', { value: entry.max, unit })
    return `≈ ${entry.counterpart} ${otherUnit}`
  }
  const quota = (amount?: number) => figure(amount, { digits: entry.digits })
  // The rate is a fraction: 0.02 becomes 2%.
  const serviceRate = figure(decimalOf(config?.rate).times(100), { suffix: '%' })

  return {
    ...entry,
    fiat,
    config,
    isBest,
    awaited,
    isByAmount,
    /** ChipPay asks for more than the others. */
    verification: isChippay ? verified.loader : undefined,
    unit,
    verified,
    isSending,
    hint: config ? hint() : `≈ -- ${otherUnit}`,
    isHintError: !!config && (entry.isTooLow || entry.isTooHigh),
    notes: [
      t('assets.buy.9'),
      `${t('assets.buy.4')}: ${quota(config?.quotaMin)}~${quota(config?.quotaMax)} ${fiat}`,
      ...(isChippay ? [`${t('assets.buy.serviceRate')}: ${serviceRate}`] : []),
    ],
    openSheet: showedModalName,
    hideModal,
    onChangeFiat,
    purchase,
    showFiatPicker: () => showModalWithName('fiat'),
    // The provider page gets the code in use, which may be the cheapest one's if none was chosen,
    // and reports its choice through `onSelectCode`.
    showProviders: () =>
      navigator.navigate('PaymentMethod', { fait: fiat, coin, configName, code: config?.code, onSelectCode }),
    handleSlideStart() {
      if (!config?.price) toastMsgShow(t('assets.buy.invalidConversionRate'))
    },
    // The order of the cases matters. A check under review counts as accepted, so it passes the
    // first case and is caught by the second, which asks for the name. Only a passed check, or a
    // pair that isn't ChipPay's, goes straight to the order.
    handleBuy() {
      logEvent('buy')
      Keyboard.dismiss()
      if (isChippay && !(verified.isPhoneBound && verified.isIdentityAccepted))
        showModalWithName('requirements')
      else if (isChippay && verified.isIdentityPending) showModalWithName('name')
      else purchase()
    },
  }
}
