import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { Withdrawal } from '@/account/wallet/outgoingCoins'
import { Biometrics } from '@/auth/Biometrics'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { useChains } from '../chains/useChains'
import { coinOf } from '../coinOf'
import { useOutgoingAmount } from '../outgoing/useOutgoingAmount'
import { useOutgoingRequest } from '../outgoing/useOutgoingRequest'
import { useDestination } from './useDestination'

/** The withdrawal form. The server validates address, tag and amount. */
export function useWithdraw(coin: string) {
  const { t } = useTranslation()
  const { wallet, user } = Core.Launcher.user
  const record = coinOf(coin)
  const network = useChains(coin)
  const { chain } = network
  const destination = useDestination(chain)
  // Another device may have deleted an address.
  useWhileShown(() => void user?.addresses.load())
  // What a chain's record leaves out is 0, but without a chain it is unknown.
  const { write, clearAmount, ...amount } = useOutgoingAmount(record, chain && (chain.withdrawMax ?? 0))
  const [note, setNote] = useState('')

  const withdrawal = {
    currency: coin,
    money: amount.amount,
    chain: chain?.mainnet,
    address: destination.address.trim(),
    addressTag: chain?.withdrawTag ? destination.tag.trim() : undefined,
    remark: note,
  } satisfies Withdrawal

  const fee = `${write(chain && (chain.withdrawFee ?? 0))} ${coin}`
  const tellNewFee = () => toastMsgShow(t('assets.withdraw.feeChanged'))
  /** The fee may have changed since the page has asked for it, and whether the chain needs a tag. */
  const checkTerms = async () => {
    try {
      await network.need()
    } catch (failure) {
      tellFailure(failure)
      return false
    }
    const now = record?.chain.find(({ mainnet }) => mainnet === chain?.mainnet)
    const isSameFee = !now || now.withdrawFee === chain?.withdrawFee
    // The tag's field comes and goes under the sheet: money without its tag is lost at the receiving exchange. Without the
    // network the form has moved on to another one.
    const isSameForm = !!now && !!now.withdrawTag === !!chain?.withdrawTag
    if (!isSameFee) tellNewFee()
    else if (!isSameForm) toastMsgShow(t('network.termsChanged'))
    return isSameFee && isSameForm
  }
  const request = useOutgoingRequest({
    title: `${t('assets.withdraw.1')} ${coin}`,
    reqObj: wallet?.withdrawCoin,
    reqParams: { apiType: 'CREATE_WITHDRAW', ...withdrawal },
    terms: fee,
    checkTerms,
    onTermsChange: tellNewFee,
    counter: 'errorCount_withdraw',
    sendWithPasskey(...outcome) {
      const { money, currency, chain, address, addressTag, remark } = withdrawal
      return Biometrics.signDataWithPrivateKey_withdrawCoin(
        money,
        currency,
        chain,
        address,
        addressTag,
        remark,
        ...outcome,
      )
    },
    clearAmount,
  })

  return {
    network,
    chain,
    ...destination,
    ...amount,
    note,
    setNote,
    fullName: record?.fullName || coin,
    available: `${amount.available} ${coin}`,
    fee,
    minimum: `${write(chain && (chain.withdrawMin ?? 0))} ${coin}`,
    /** What the saved addresses wait for. */
    bookLoader: network.isKnown ? user?.addresses : network,
    savedAddresses: (user?.addressList ?? []).filter(
      (entry) => entry.currency === coin && entry.chain === chain?.chain,
    ),
    canSubmit: !!record && !!chain && !!withdrawal.address && !!withdrawal.money,
    ...request,
  }
}
