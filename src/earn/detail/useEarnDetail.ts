import { useEffect } from 'react'
import { useModalHandler } from '@/components/useModalHandler'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { TRANSFER_ACCOUNT_TYPE } from '@/core/trading/TRANSFER_ACCOUNT_TYPE'
import { navigator } from '@/navigation/route/navigator'
import type { EarnProduct } from '../EarnProduct'
import { EARN_MODAL_TYPE, type EarnModal } from '../earnConstants'

/** The sheets over a product's detail, and the fresh balances that it opens with. */
export function useEarnDetail(product?: EarnProduct) {
  const { showedModalName, showModalWithName } = useModalHandler<EarnModal>()
  const { earn } = Core.Launcher.user
  const hasProduct = !!product

  useEffect(() => {
    if (hasProduct) earn?.updateUserEarnAssetList().catch(tellFailure)
  }, [earn, hasProduct])

  return {
    isShowAddFundsBottomSheet: showedModalName === EARN_MODAL_TYPE.ADD_FUNDS,
    showDepositCurrencyModal: showedModalName === EARN_MODAL_TYPE.DEPOSIT,
    showBuyCurrencyModal: showedModalName === EARN_MODAL_TYPE.BUY_CRYPTO,
    handleShowModals(name: EarnModal = EARN_MODAL_TYPE.DEFAULT) {
      showModalWithName(name)
      if (name === EARN_MODAL_TYPE.NAVIGATE_TRANSFER && product?.currency) {
        navigator.navigate('transferPage', { coin: product.currency, defAcc: TRANSFER_ACCOUNT_TYPE.FUNDING })
      }
    },
  }
}
