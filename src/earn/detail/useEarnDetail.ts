import { useEffect, useState } from 'react'
import { useModalHandler } from '@/components/useModalHandler'
import { useSending } from '@/components/useSending'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { Store } from '@/core/Store'
import { TRANSFER_ACCOUNT_TYPE } from '@/core/trading/TRANSFER_ACCOUNT_TYPE'
import { navigator } from '@/navigation/route/navigator'
import type { EarnProduct } from '../EarnProduct'
import { EARN_MODAL_TYPE, type EarnModal } from '../earnConstants'
import { useProducts } from '../useProducts'

/** The record that the page was opened with. How much of the product its user has is not for the next one to read. */
function useOpened(record?: EarnProduct) {
  const loginTurn = Store.shownLoginTurn
  const [opened, setOpened] = useState({ record, loginTurn })
  if (opened.record !== record) setOpened({ record, loginTurn })
  if (!record || opened.loginTurn === loginTurn) return record
  return { ...record, historyPurchasedAmount: undefined }
}

/** The newest record of the product that was opened, the sheets over its detail, and the balances, loaded at opening. */
export function useEarnDetail(record?: EarnProduct) {
  const opened = useOpened(record)
  const { showedModalName, showModalWithName } = useModalHandler<EarnModal>()
  const { earn } = Core.Launcher.user
  const hasProduct = !!opened
  const products = useProducts(hasProduct)
  // Whoever comes back to a page that has waited must not subscribe at an old rate, however slow the new one comes.
  const { isSending: isRefreshing, handlePress: refresh } = useSending(products.load)
  useWhileShown(() => void refresh(), { when: hasProduct })
  const product = products.value?.find(({ id }) => id === opened?.id) ?? opened

  useEffect(() => {
    if (hasProduct) earn?.updateUserEarnAssetList().catch(tellFailure)
  }, [earn, hasProduct])

  return {
    product,
    isRefreshing,
    /** Rejects when it can't be had now. */
    async loadNewest() {
      products.reload()
      await products.need({ animate: true })
      return products.value?.find(({ id }) => id === opened?.id)
    },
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
