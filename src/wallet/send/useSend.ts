/*
 * Holds the entries of the send form and joins two hooks: useOutgoingAmount caps the amount, and
 * useOutgoingRequest has it proven and sent. The chosen currency decides the record, the limits
 * and the request's parameters.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { Send } from '@/account/wallet/outgoingCoins'
import { Biometrics } from '@/auth/Biometrics'
import { useLoader } from '@/components/useLoader'
import { Core } from '@/core/Core'
import { coinOf } from '../coinOf'
import { useOutgoingAmount } from '../outgoing/useOutgoingAmount'
import { useOutgoingRequest } from '../outgoing/useOutgoingRequest'

/** The form that sends a coin to another user. The server validates name and amount. */
export function useSend(firstCoin: string) {
  const { t } = useTranslation()
  const [currency, setCurrency] = useState(firstCoin)
  const [subName, setSubName] = useState('')
  const [remark, setRemark] = useState('')
  // Trimmed once, so the sheet, the passkey call and canSubmit share one name; a name of mere
  // blanks counts as empty.
  const receiver = subName.trim()
  const { wallet } = Core.Launcher.user
  const record = coinOf(currency)
  const limits = useLoader(async () => wallet?.getTransferLimit(currency), record && currency).value
  // Unknown limits stay undefined and cap nothing. A known answer without withdrawMax counts as 0,
  // which turns any larger amount into "0".
  const outgoing = useOutgoingAmount(record, limits && (limits.withdrawMax ?? 0))
  const { amount: money, write, onChangeAmount, setMax, clearAmount } = outgoing

  const request = useOutgoingRequest({
    title: `${t('assets.send.1')} ${currency}`,
    reqObj: wallet?.transferCoin,
    reqParams: {
      apiType: 'CREATE_TRANSFER',
      ...({ subName: receiver, currency, money, remark } satisfies Send),
    },
    counter: 'errorCount_transfer',
    // The rest arguments are the success handler, the failure handler and the check to run after
    // the prompt, in the order that Request declares.
    sendWithPasskey: (...outcome) =>
      Biometrics.signDataWithPrivateKey_transferCoin(receiver, currency, money, remark, ...outcome),
    clearAmount,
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
    minimum: `${write(limits && (limits.withdrawMin ?? 0))} ${currency}`,
    canSubmit: !!record && !!receiver && !!money,
    ...request,
  }
}
