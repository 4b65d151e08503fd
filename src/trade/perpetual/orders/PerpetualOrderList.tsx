import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import type { OrderRecord } from '@/models/perpetual/lists/Order'
import { AskDialog } from '../../shared/AskDialog'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { getPerp } from '../getPerp'
import { OpenList } from '../positions/OpenList'
import { useWithoutContract } from '../positions/useWithoutContract'
import { PerpetualOrderCard } from './PerpetualOrderCard'

const keyOf = ({ orderId }: OrderRecord) => orderId

export const PerpetualOrderList = observer(() => {
  const { t } = useTranslation()
  useEffect(() => getPerp().updateOrderAndRealTime(), [])
  useWithoutContract()
  return (
    <>
      <OpenList list={getPerp().order} empty="noOrder" keyOf={keyOf} Row={PerpetualOrderCard} />
      <AskDialog
        isVisible={SheetPosition.perpetualRevokeOrderAllDialogIsVisible}
        question={t('tradeSheet.perpetual.confirmRevokeOrderAll')}
        onCancel={SheetPosition.closePerpetualRevokeOrderAllDialog}
        onConfirm={SheetPosition.pressPerpetualRevokeOrderAllDialogConfirmBtn}
      />
    </>
  )
})
