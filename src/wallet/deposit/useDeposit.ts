/*
 * Gives the deposit page its data and handlers. `useChains` supplies the chain, and a loader
 * fetches the address for it once both the wallet's record and a chain are there. Until then the
 * state of the chains decides whether the page is loading.
 */
import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { Platform, type View } from 'react-native'
import type { Chain } from '@/account/wallet/answers'
import { useLoader } from '@/components/useLoader'
import { Core } from '@/core/Core'
import { fbLogEvent, logEvent } from '@/core/device/logEvent'
import { figure } from '@/core/numbers/figure'
import { Store } from '@/core/Store'
import { copyText } from '@/core/toasts/copyText'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { saveView } from '@/platform/saveView'
import { shareView } from '@/platform/shareView'
import { useChains } from '../chains/useChains'
import { coinOf } from '../coinOf'

export function useDeposit(coin: string) {
  const { t } = useTranslation()
  const card = useRef<View>(null)
  const network = useChains(coin)
  const { chain } = network
  const record = coinOf(coin)
  // Coins sent to the address of another chain, coin or user are lost, so each of them has a loader of its own.
  const address = useLoader(
    async () => {
      // The loader's key below is falsy until the record and the chain exist, and the two
      // assertions rely on that.
      const query = { currency: coin, chain: chain!.mainnet, snapshotContentContainer: true }
      return (await record!.getAddress(query)).data.address
    },
    record && chain && `${Store.shownLoginTurn} ${coin} ${chain.mainnet}`,
  )

  // A failed load counts only while no address is known. Without a chain, loading ends when the
  // chains are known or have failed. The memo is undefined for coins that need none, which hides
  // its row.
  return {
    network,
    card,
    address: address.value,
    hasFailed: address.hasFailed && !address.isKnown,
    isLoading: chain ? !address.isKnown : !network.isKnown && !network.hasFailed,
    loadAddress: address.load,
    minimum: `${figure(chain?.rechargeMin, { commas: false })} ${coin}`,
    memo: coin === 'EOS' ? String(Core.Launcher.user.user?.userId ?? '') : undefined,
    // Choosing the same chain again would leave the loader's key as it is and load nothing, so the
    // load is started by hand.
    onChangeNetwork(choice: Chain) {
      if (choice.mainnet === chain?.mainnet) address.load()
      else network.onChangeNetwork(choice)
    },
    copyToClipboard(text: string) {
      logEvent('depositCopyAddress')
      copyText(text, t)
      fbLogEvent(Platform.OS === 'ios' ? 'fb_ios_deposit' : 'fb_android_deposit', { coin })
    },
    saveAddress() {
      logEvent('depositSaveAddress')
      // The message depends on the picture being saved; a failure ends here without one.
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
