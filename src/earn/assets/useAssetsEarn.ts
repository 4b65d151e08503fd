/*
 * Connects the tab's buttons to its modals and to the pages they lead to. The name of the shown
 * modal is the one piece of state: both visibility flags are comparisons with it, so opening one
 * modal replaces the other. Buttons that leave the tab close the modal first.
 */
import { useTranslation } from 'react-i18next'
import { Svgs } from '@/assets/Svgs'
import { useModalHandler } from '@/components/useModalHandler'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { TRANSFER_ACCOUNT_TYPE } from '@/core/trading/TRANSFER_ACCOUNT_TYPE'
import { navigator } from '@/navigation/route/navigator'
import { ASSETS_EARN_MODAL_TYPE, assetsEarnModalTypes } from '../Assets'

/** The tab's buttons and modals. The earn account reloads each time the tab becomes visible. */
export function useAssetsEarn(isFocused: boolean) {
  const { t } = useTranslation()
  const { showedModalName, showModalWithName, hideModal } = useModalHandler(assetsEarnModalTypes)

  // Without an earn account the optional chain skips the whole call, catch included. A failed load
  // goes to tellFailure instead of ending as an unhandled rejection.
  useWhileShown(() => void Core.Launcher.user.earn?.updateData().catch(tellFailure), { when: isFocused })

  // Gives back a press handler and does nothing itself while the list is built. Hiding comes
  // first, so that no modal is still marked as shown when the user returns to the tab.
  const leaving = (open: () => void) => () => {
    hideModal()
    open()
  }
  const btns = [
    {
      text: t('assets.earn.list.button.deposit'),
      source: Svgs.assets.color2.deposit,
      sourceWidth: 22,
      handlePress: () => showModalWithName(ASSETS_EARN_MODAL_TYPE.DEPOSIT),
    },
    {
      text: t('assets.earn.list.button.explore'),
      source: Svgs.earn.earn,
      sourceWidth: 22,
      handlePress: leaving(() => navigator.navigate('earnPage')),
    },
    {
      text: t('assets.earn.list.button.transfer'),
      source: Svgs.assets.color2.transfer,
      sourceWidth: 19,
      handlePress: leaving(() =>
        navigator.navigate('transferPage', { coin: 'USDT', defAcc: TRANSFER_ACCOUNT_TYPE.FUNDING }),
      ),
    },
    {
      text: t('assets.earn.list.button.history'),
      source: Svgs.home.new.history,
      sourceWidth: 26,
      handlePress: leaving(() => navigator.navigate('assetsEarnHistoryPage')),
    },
  ]

  return {
    btns,
    depositCurrencyModalVisible: showedModalName === ASSETS_EARN_MODAL_TYPE.DEPOSIT,
    customizeSelectDateVisible: showedModalName === ASSETS_EARN_MODAL_TYPE.FILTER,
    showCustomizeSelectDate: () => showModalWithName(ASSETS_EARN_MODAL_TYPE.FILTER),
    hideModal,
  }
}
