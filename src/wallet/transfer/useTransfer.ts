import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard } from 'react-native'
import { useInFront } from '@/components/useInFront'
import { useModalHandler } from '@/components/useModalHandler'
import { useSending } from '@/components/useSending'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { cutPadded } from '@/core/numbers/cut'
import { figure } from '@/core/numbers/figure'
import { Store } from '@/core/Store'
import { userGuard } from '@/core/timing/userGuard'
import { acts } from '@/core/toasts/tellAct'
import { toastDone } from '@/core/toasts/toastDone'
import { TRANSFER_ACCOUNT_TYPE } from '@/core/trading/TRANSFER_ACCOUNT_TYPE'
import { navigator } from '@/navigation/route/navigator'
import type { ParamsOf } from '@/navigation/route/routeNames'
import { userOrLogin } from '@/navigation/route/userOrLogin'
import { coinOf } from '../coinOf'
import { accounts, destinations, type OtherKind, sources } from './accounts'
import { sendTransfer } from './sendTransfer'
import { useTransferAmount } from './useTransferAmount'

const { SPOT, MARGIN, COMMISSION, FUNDING } = TRANSFER_ACCOUNT_TYPE

/** Whoever gives up waiting, goes back and enters the same again must not move it twice. */
const transferring = userGuard()

/** Moves a coin between the spot account and one of the user's other accounts. */
export function useTransfer(params?: ParamsOf<'transferPage'>) {
  const { t } = useTranslation()
  const isInFront = useInFront()
  const { showedModalName, showModalWithName, hideModal } = useModalHandler<
    'ACCOUNT' | 'CURRENCY' | 'SUCCESSFULLY_DIALOG'
  >()
  const named = destinations.find((kind) => kind === params?.defAcc)
  // In state, because the coin picker replaces the route's parameters.
  const [other, setOther] = useState<OtherKind>(named ?? MARGIN)
  const [isToSpot, setIsToSpot] = useState(!!params?.isToSpot)
  const [opened, setOpened] = useState(params)
  if (opened !== params) {
    setOpened(params)
    // A button on a later page has led back here, to another account.
    if (named) {
      setOther(named)
      setIsToSpot(!!params?.isToSpot)
    }
  }
  const [earnCoin, setEarnCoin] = useState(params?.coin ?? 'USDT')

  const [from, to] = isToSpot ? [other, SPOT] : [SPOT, other]
  // Only the earn account takes other coins.
  const canChangeCurrency = other === FUNDING
  const coin = canChangeCurrency ? earnCoin : 'USDT'
  const digit = Core.Launcher.app.currency.obj[coin]?.scale ?? 2
  const balance = accounts[from].available(coin)
  const available = balance === undefined ? undefined : cutPadded(balance, digit)
  const { resetAmount, ...entry } = useTransferAmount(available, digit)

  // Depends on the whole params object, not just the coin: the picker may choose the coin that the route
  // already names.
  useFocusEffect(
    useCallback(() => {
      resetAmount()
      setEarnCoin(params?.coin ?? 'USDT')
    }, [params, resetAmount]),
  )
  // Nothing else keeps these two balances up to date.
  useWhileShown(() => void accounts[other].reload?.()?.catch(tellFailure), {
    when: from === COMMISSION || from === FUNDING,
    restartOn: from,
  })

  const { isSending, handlePress } = useSending(async () => {
    if (!userOrLogin()) return
    const { loginTurn } = Store
    const status = await sendTransfer({ other, isToSpot, coin, amount: entry.amount })
    // After an unknown outcome too: one more press could move the money a second time.
    if (status !== 'refused') resetAmount()
    // The earn account's balance may come so late that somebody else has signed in.
    if (status !== 'done' || Store.loginTurn !== loginTurn) return
    if (!isInFront()) return toastDone(t('assets.transfer.transferSuccessfully'), acts.transfer)
    showModalWithName('SUCCESSFULLY_DIALOG')
  }, transferring)

  return {
    ...entry,
    coin,
    fullName: coinOf(coin)?.fullName || coin,
    digit,
    from,
    to,
    available: figure(balance, { digits: digit, commas: false }),
    canChangeCurrency,
    isSending,
    accountVisible: showedModalName === 'ACCOUNT',
    earnCurrencyModalVisible: showedModalName === 'CURRENCY',
    successDialogVisible: showedModalName === 'SUCCESSFULLY_DIALOG',
    accountsSheetData: {
      selected: other,
      list: (isToSpot ? sources : destinations).map((kind) => ({
        key: String(kind),
        value: kind,
        text: t(`assets.transfer.type${kind}`),
      })),
      updateValue(kind: OtherKind) {
        if (kind === other) return
        setOther(kind)
        setEarnCoin('USDT')
        resetAmount()
      },
    },
    hideModal,
    showSelectCoinModal: () => showModalWithName('CURRENCY'),
    handleAccountPress() {
      Keyboard.dismiss()
      showModalWithName('ACCOUNT')
    },
    handleAccountSwitch() {
      setIsToSpot(!isToSpot)
      resetAmount()
    },
    handleSubmit: handlePress,
    handleDeposit: () => navigator.navigate('depositPage', { coin, configName: coin }),
    handleGoHistory() {
      accounts[to].openHistory()
      hideModal()
    },
  }
}
