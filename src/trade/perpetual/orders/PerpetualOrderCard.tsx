import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import type { Figure } from '@/core/numbers/math'
import type { OrderRecord } from '@/models/perpetual/lists/Order'
import { Card } from '../../shared/cards/Card'
import { useRowFocus } from '../../shared/cards/useRowFocus'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'
import { getPerp } from '../getPerp'
import { getProduct } from '../getProduct'
import { pairOf } from '../positions/pairOf'
import { RowTags } from '../positions/RowTags'
import { cancelOrder } from './cancelOrder'

export const PerpetualOrderCard = observer(({ item }: { item: OrderRecord }) => {
  const { t } = useTranslation()
  const order = getPerp().order.parseData(item)
  const deal = getProduct(order.symbol)
  const { name, quote } = pairOf(order)
  const { isFocus, handleChart } = useRowFocus('perpetual', order.orderId, order.symbol.toUpperCase())
  const cell = (key: string, value: Figure, digits = 0) => ({
    label: t(`tradeSheet.perpetual.${key}`, { coin: name }),
    value: figure(value, { digits }),
  })
  const handleDetail = () => {
    SheetPosition.setPerpetualOrder(order)
    SheetPositionPerpetual.setShowDetails(true)
  }
  return (
    <Card
      name={name}
      quote={quote}
      tags={<RowTags side={order.side} marginType={order.marginType} leverage={deal?.riskLeverageNum} />}
      cells={[
        cell('orderFilledAmount', order.dealAmount, deal?.precisionDealDetailOrderFilledVolume),
        cell('orderOrderAmount', order.amount, deal?.precisionListOrderAmount),
        cell('orderOrderPrice', order.price, deal?.precisionListOrderOrderPrice),
        cell('orderAvgFilledPrice', order.avgPrice, deal?.precisionDealDetailOrderAvgFilledPrice),
      ]}
      isFocus={isFocus}
      remove={{
        label: t('tradeSheet.perpetual.orderDetail.btns.cancelOrder'),
        onPress: () => cancelOrder(order.orderId),
      }}
      onPress={handleChart}
      onDetail={handleDetail}
    />
  )
})
