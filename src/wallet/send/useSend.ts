import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { Send } from '@/account/wallet/outgoingCoins'
import { Biometrics } from '@/auth/Biometrics'
import { Core } from '@/core/Core'
import { coinOf } from '../coinOf'
import { useOutgoingAmount } from '../outgoing/useOutgoingAmount'
import { useOutgoingRequest } from '../outgoing/useOutgoingRequest'

type Limits = { currency: string; withdrawMin?: number; withdrawMax?: number }

/** The minimum and maximum that can be sent of this coin; undefined until loaded. */
function useLimits(currency: string) {
  const [limits, setLimits] = useState<Limits>()
  const { wallet } = Core.Launcher.user
  useEffect(() => {
    let isWanted = true
    wallet?.getTransferLimit(currency).then(
      ({ withdrawMin, withdrawMax }) => isWanted && setLimits({ currency, withdrawMin, withdrawMax }),
      () => {},
    )
    return () => {
      isWanted = false
    }
  }, [wallet, currency])
  return limits?.currency === currency ? limits : undefined
}

/** The form that sends a coin to another user. The server validates name and amount. */
export function useSend(firstCoin: string) {
  const { t } = useTranslation()
  const [currency, setCurrency] = useState(firstCoin)
  const [subName, setSubName] = useState('')
  const [remark, setRemark] = useState('')
  const { wallet } = Core.Launcher.user
  const record = coinOf(currency)
  const limits = useLimits(currency)
  const outgoing = useOutgoingAmount(record, limits?.withdrawMax)
  const { amount: money, write, onChangeAmount, setMax } = outgoing

  const request = useOutgoingRequest({
    title: `${t('assets.send.1')} ${currency}`,
    reqObj: wallet?.transferCoin,
    reqParams: { apiType: 'CREATE_TRANSFER', ...({ subName, currency, money, remark } satisfies Send) },
    counter: 'errorCount_transfer',
    sendWithPasskey: (onSuccess) =>
      Biometrics.signDataWithPrivateKey_transferCoin(subName, currency, money, remark, onSuccess),
  })

  return {
    currency,
    setCurrency,
    subName,
    setSubName,
    remark,
    setRemark,
    money,
    onChangeAmount,
    setMax,
    fullName: record?.fullName || currency,
    available: `${outgoing.available} ${currency}`,
    minimum: `${write(limits?.withdrawMin)} ${currency}`,
    canSubmit: !!record && !!subName && !!money,
    ...request,
  }
}
