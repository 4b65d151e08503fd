import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { Withdrawal } from '@/account/wallet/outgoingCoins'
import { Biometrics } from '@/auth/Biometrics'
import { useSupportHandOff } from '@/auth/verification/useSupportHandOff'
import { _INPUT } from '@/auth/verification/VerificationCall'
import { VerificationStore } from '@/auth/verification/VerificationStore'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { useChains } from '../chains/useChains'
import { coinOf } from '../coinOf'
import { sheetReport } from '../outgoing/sheetReport'
import { useOutgoingAmount } from '../outgoing/useOutgoingAmount'
import { useLeave } from '../useLeave'
import { useDestination } from './useDestination'

/** The withdrawal form. Whether address, tag and amount will do is for the server to say. */
export function useWithdraw(coin: string) {
  const { t } = useTranslation()
  const leave = useLeave()
  const { wallet, user } = Core.Launcher.user
  const record = coinOf(coin)
  const network = useChains(coin)
  const { chain } = network
  const destination = useDestination(chain)
  const { write, ...amount } = useOutgoingAmount(record, chain?.withdrawMax)
  const [note, setNote] = useState('')
  useSupportHandOff()

  const withdrawal = {
    currency: coin,
    money: amount.amount,
    chain: chain?.mainnet,
    address: destination.address,
    addressTag: chain?.withdrawTag ? destination.tag : undefined,
    remark: note,
  } satisfies Withdrawal

  const { isSending, handlePress } = useSending(async () => {
    if (!wallet) return
    if (Biometrics.canSign('errorCount_withdraw')) {
      const { money, currency, chain, address, addressTag, remark } = withdrawal
      return Biometrics.signDataWithPrivateKey_withdrawCoin(
        money,
        currency,
        chain,
        address,
        addressTag,
        remark,
        leave,
      )
    }
    VerificationStore.initialAndShow({
      title: `${t('assets.withdraw.1')} ${coin}`,
      reqObj: wallet.withdrawCoin,
      reqParams: { apiType: 'CREATE_WITHDRAW', ...withdrawal },
      inputArray: [_INPUT.VERIFY_CODE, _INPUT.FUND_PASSWORD],
      cb: sheetReport(leave),
    })
  })

  return {
    ...network,
    ...destination,
    ...amount,
    note,
    setNote,
    fullName: record?.fullName || coin,
    available: `${write(record?.money)} ${coin}`,
    fee: `${write(chain?.withdrawFee)} ${coin}`,
    minimum: `${write(chain?.withdrawMin)} ${coin}`,
    savedAddresses: (user?.addressList ?? []).filter(
      (entry) => entry.currency === coin && entry.chain === chain?.chain,
    ),
    canSubmit: !!record && !!withdrawal.address && !!withdrawal.money,
    isSending,
    submit: handlePress,
  }
}
