/*
 * Lists the open orders as cards, with the dialog that confirms cancelling all of them. useOrder
 * starts the updates and hands over the store; OpenList passes its raw records to the cards, and
 * each card parses its own through useItem. From a card, an order goes either to cancelOrder or,
 * by way of SheetPosition, to the detail page.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import type { Figure } from '@/core/numbers/math'
import type { OrderRecord } from '@/models/perpetual/lists/Order'
import { AskDialog } from '../../shared/AskDialog'
import { Card } from '../../shared/cards/Card'
import { useRowFocus } from '../../shared/cards/useRowFocus'
import { Tag } from '../../shared/Tag'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'
import { getPerp } from '../getPerp'
import { getProduct } from '../getProduct'
import { OpenList } from '../positions/OpenList'
import { pairOf } from '../positions/pairOf'
import { RowTags } from '../positions/RowTags'
import { useWithoutContract } from '../positions/useWithoutContract'
import { cancelOrder } from './cancelOrder'
import { isTriggerOrder } from './isTriggerOrder'

/**
 * Call it from an observer: parsing and the contract's figures are read during render, so a change
 * in them renders that one card again and not the list.
 */
function useItem(item: OrderRecord) {
  const { t } = useTranslation()
  const order = getPerp().order.parseData(item)
  const deal = getProduct(order.symbol)
  const { name, quote } = pairOf(order)
  // The default covers an unknown contract: its precision is undefined, so digits becomes 0 and
  // the cell still gets a text.
  const cell = (key: string, value: Figure, digits = 0) => ({
    label: t(`tradeSheet.perpetual.${key}`, { coin: name }),
    value: figure(value, { digits }),
  })
  return {
    ...useRowFocus('perpetual', order.orderId, order.symbol.toUpperCase()),
    pair: { name, quote },
    terms: { side: order.side, marginType: order.marginType, leverage: deal?.riskLeverageNum },
    triggerTag: isTriggerOrder(order) && t('tradeSheet.btn.tpsl'),
    cells: [
      cell('orderFilledAmount', order.dealAmount, deal?.precisionDealDetailOrderFilledVolume),
      cell('orderOrderAmount', order.amount, deal?.precisionListOrderAmount),
      cell('orderOrderPrice', order.price, deal?.precisionListOrderOrderPrice),
      cell('orderAvgFilledPrice', order.avgPrice, deal?.precisionDealDetailOrderAvgFilledPrice),
    ],
    remove: {
      label: t('tradeSheet.perpetual.orderDetail.btns.cancelOrder'),
      // Whether this asks first or sends at once is decided in cancelOrder by the user's settings.
      onPress: () => cancelOrder(order.orderId),
    },
    handleDetail() {
      // The detail page takes its order from this store, so it is set before the page is shown;
      // otherwise the order chosen earlier could appear. A later cancellation also compares its id
      // with this one to decide whether to close the page.
      SheetPosition.setPerpetualOrder(order)
      SheetPositionPerpetual.setShowDetails(true)
    },
  }
}

const PerpetualOrderCard = observer(({ item }: { item: OrderRecord }) => {
  const { pair, terms, triggerTag, cells, isFocus, remove, handleChart, handleDetail } = useItem(item)
  return (
    <Card
      {...pair}
      tags={
        <>
          <RowTags {...terms} />
          {triggerTag && <Tag text={triggerTag} />}
        </>
      }
      cells={cells}
      isFocus={isFocus}
      remove={remove}
      onPress={handleChart}
      onDetail={handleDetail}
    />
  )
})

/** The open orders of all contracts, kept fresh while their list is mounted. */
function useOrder() {
  // The arrow returns what the call returns, and React runs that as the cleanup at unmount. Braces
  // around the body would drop it.
  useEffect(() => getPerp().updateOrderAndRealTime(), [])
  useWithoutContract()
  return getPerp().order
}

const keyOf = ({ orderId }: OrderRecord) => orderId

/**
 * The dialog's visibility and both of its answers belong to SheetPosition, so it can be opened
 * from outside this list, as by the link beside the tabs.
 */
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
