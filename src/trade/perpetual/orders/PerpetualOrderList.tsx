import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import type { OrderRecord } from '@/models/perpetual/lists/Order'
import { AskDialog } from '../../shared/AskDialog'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { OpenList } from '../positions/OpenList'
import { PerpetualOrderCard } from './PerpetualOrderCard'
import { useOrder } from './useOrder'

const keyOf = ({ orderId }: OrderRecord) => orderId

export const PerpetualOrderList = observer(() => {
  const { t } = useTranslation()
  const orders = useOrder()
  return (
    <>
      <OpenList list={orders} empty="noOrder" keyOf={keyOf} Row={PerpetualOrderCard} />
      <AskDialog
        isVisible={SheetPosition.perpetualRevokeOrderAllDialogIsVisible}
        question={t('tradeSheet.perpetual.confirmRevokeOrderAll')}
        onCancel={SheetPosition.closePerpetualRevokeOrderAllDialog}
        onConfirm={SheetPosition.pressPerpetualRevokeOrderAllDialogConfirmBtn}
      />
    </>
  )
})
