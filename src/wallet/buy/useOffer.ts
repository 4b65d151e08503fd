import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useLatest } from '@/components/useLatest'
import { useLoader } from '@/components/useLoader'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { fetchCurrencyConfig } from './fetchCurrencyConfig'

/** The fiat currency in use and a provider's terms for it: the chosen provider's, else the cheapest. */
export function useOffer(coin: string, fait = '', method?: string) {
  const { t } = useTranslation()
  const { payment } = Core.Launcher.user
  const [choice, setChoice] = useState({ fiat: fait, provider: method })
  const { fiat, provider } = choice
  const offers = useLoader(
    (isRepeat) => fetchCurrencyConfig(payment!, coin, fiat, 'all', isRepeat),
    payment && fiat ? fiat : undefined,
  )
  // Whoever comes back to a form that has waited must not buy at an old price.
  useWhileShown(() => void offers.load(), { restartOn: offers, when: !!payment && !!fiat })
  const cheapest = offers.value?.[0]
  // The chosen one may have closed meanwhile.
  const config = offers.value?.find(({ code }) => code === provider) ?? cheapest
  const latest = useLatest({ t, choice, config, offers })

  useEffect(() => {
    if (config && !config.price) toastMsgShow(latest.current.t('assets.buy.invalidConversionRate'))
  }, [config, latest])

  return {
    fiat,
    config,
    isBest: !!config && config.price === cheapest?.price,
    /** What the page waits for: the currencies, then the providers. */
    awaited: fiat ? offers : payment?.supports,
    onChangeFiat(fiat: string, isFirstReport: boolean) {
      if (!isFirstReport || fiat !== fait) setChoice({ fiat, provider: undefined })
    },
    /** Another screen keeps this function and calls it later. */
    onSelectCode(provider: string) {
      const { choice, config, offers } = latest.current
      if (provider === choice.provider && provider === config?.code) return
      setChoice({ fiat: choice.fiat, provider })
      offers.reload()
    },
  }
}
