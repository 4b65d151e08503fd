import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { PaymentMethod } from '@/account/Payment'
import { useLatest } from '@/components/useLatest'
import { Core } from '@/core/Core'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { fetchCurrencyConfig } from './fetchCurrencyConfig'

type Offer = { config: PaymentMethod; isBest: boolean }

/** The fiat currency in use and a provider's terms for it: the chosen provider's, else the cheapest. */
export function useOffer(coin: string, fait = '', method?: string) {
  const { t } = useTranslation()
  const { payment } = Core.Launcher.user
  const [choice, setChoice] = useState({ fiat: fait, provider: method })
  const [offer, setOffer] = useState<Offer>()
  const latest = useLatest({ t, choice, offer })

  useEffect(() => {
    const { fiat, provider } = choice
    if (!payment || !fiat) return
    let isWanted = true
    const take = (methods: PaymentMethod[]) => {
      const config = provider ? methods.find(({ code }) => code === provider) : methods[0]
      if (!isWanted || !config) return
      setOffer({ config, isBest: config.price === methods[0]?.price })
      if (!config.price) toastMsgShow(latest.current.t('assets.buy.invalidConversionRate'))
    }
    fetchCurrencyConfig(payment, coin, fiat, 'all').then(take, () => {})
    return () => {
      isWanted = false
    }
  }, [payment, coin, choice, latest])

  return {
    fiat: choice.fiat,
    config: offer?.config,
    isBest: !!offer?.isBest,
    onChangeFiat(fiat: string, isFirstReport: boolean) {
      if (isFirstReport && fiat === fait) return
      // One currency's price and limits must never show under another's name.
      if (fiat !== choice.fiat) setOffer(undefined)
      setChoice({ fiat, provider: undefined })
    },
    /** Another screen keeps this function and calls it later. */
    onSelectCode(provider: string) {
      const { choice, offer } = latest.current
      const isInUse = provider === choice.provider && provider === offer?.config.code
      if (!isInUse) setChoice({ fiat: choice.fiat, provider })
    },
  }
}
