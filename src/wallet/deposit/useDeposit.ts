import { useEffect, useReducer, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Platform, type View } from 'react-native'
import type { Chain } from '@/account/wallet/answers'
import type { Currency } from '@/account/wallet/Currency'
import { Core } from '@/core/Core'
import { fbLogEvent, logEvent } from '@/core/device/logEvent'
import { figure } from '@/core/numbers/figure'
import { copyText } from '@/core/toasts/copyText'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { saveView } from '@/platform/saveView'
import { shareView } from '@/platform/shareView'
import { useChains } from '../chains/useChains'
import { coinOf } from '../coinOf'

const noAddress = ' '

type Answer = { record: Currency; chain: Chain; address: string }

/**
 * Coins sent to the address of another chain, coin or user are lost, so each address is stored with what it
 * was requested for.
 */
function useAddress(record?: Currency, chain?: Chain) {
  const [answer, setAnswer] = useState<Answer>()
  const [attempt, askAgain] = useReducer((count: number) => count + 1, 0)
  const [hasFailed, setHasFailed] = useState(false)

  // biome-ignore lint/correctness/useExhaustiveDependencies: `attempt` is there to run the effect again.
  useEffect(() => {
    setHasFailed(false)
    if (!record || !chain) return
    let isWanted = true
    record.getAddress({ currency: record.code, chain: chain.mainnet, snapshotContentContainer: true }).then(
      ({ data }) => isWanted && setAnswer({ record, chain, address: data.address }),
      () => isWanted && setHasFailed(true),
    )
    return () => {
      isWanted = false
    }
  }, [record, chain, attempt])

  const address = answer?.record === record && answer?.chain === chain ? answer?.address : undefined
  return { address, isLoading: !!chain && address === undefined && !hasFailed, askAgain }
}

export function useDeposit(coin: string) {
  const { t } = useTranslation()
  const card = useRef<View>(null)
  const network = useChains(coin)
  const { address, isLoading, askAgain } = useAddress(coinOf(coin), network.chain)

  return {
    ...network,
    card,
    address: address || noAddress,
    hasAddress: !!address,
    isLoading,
    minimum: `${figure(network.chain?.rechargeMin, { commas: false, missing: '' })} ${coin}`,
    memo: coin === 'EOS' ? String(Core.Launcher.user.user?.userId ?? '') : undefined,
    onChangeNetwork(chain: Chain) {
      network.onChangeNetwork(chain)
      askAgain()
    },
    copyToClipboard(text: string) {
      logEvent('depositCopyAddress')
      copyText(text, t)
      fbLogEvent(Platform.OS === 'ios' ? 'fb_ios_deposit' : 'fb_android_deposit', { coin })
    },
    saveAddress() {
      logEvent('depositSaveAddress')
      saveView(card, 'jpg').then(
        () => toastMsgShow(t('common.1')),
        () => {},
      )
    },
    shareAddress() {
      logEvent('depositShareAddres')
      shareView(card, 'jpg').catch(() => {})
    },
  }
}
