import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { Send } from '@/account/wallet/outgoingCoins'
import { Biometrics } from '@/auth/Biometrics'
import { useSupportHandOff } from '@/auth/verification/useSupportHandOff'
import { _INPUT } from '@/auth/verification/VerificationCall'
import { VerificationStore } from '@/auth/verification/VerificationStore'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { coinOf } from '../coinOf'
import { sheetReport } from '../outgoing/sheetReport'
import { useOutgoingAmount } from '../outgoing/useOutgoingAmount'
import { useLeave } from '../useLeave'

type Limits = { currency: string; withdrawMin?: number; withdrawMax?: number }

/** The least and the most that can be sent of this coin; nothing until they have come. */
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

/** The form that sends a coin to another user. Whether name and amount will do is for the server to say. */
export function useSend(firstCoin: string) {
  const { t } = useTranslation()
  const leave = useLeave()
  const [currency, setCurrency] = useState(firstCoin)
  const [subName, setSubName] = useState('')
  const [remark, setRemark] = useState('')
  const { wallet } = Core.Launcher.user
  const record = coinOf(currency)
  const limits = useLimits(currency)
  const { amount: money, write, onChangeAmount, setMax } = useOutgoingAmount(record, limits?.withdrawMax)
  useSupportHandOff()

  const { isSending, handlePress } = useSending(async () => {
    if (!wallet) return
    if (Biometrics.canSign('errorCount_transfer')) {
      return Biometrics.signDataWithPrivateKey_transferCoin(subName, currency, money, remark, leave)
    }
    VerificationStore.initialAndShow({
      title: `${t('assets.send.1')} ${currency}`,
      reqObj: wallet.transferCoin,
      reqParams: { apiType: 'CREATE_TRANSFER', ...({ subName, currency, money, remark } satisfies Send) },
      inputArray: [_INPUT.VERIFY_CODE, _INPUT.FUND_PASSWORD],
      cb: sheetReport(leave),
    })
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
    available: `${write(record?.money)} ${currency}`,
    minimum: `${write(limits?.withdrawMin)} ${currency}`,
    canSubmit: !!record && !!subName && !!money,
    isSending,
    submit: handlePress,
  }
}
