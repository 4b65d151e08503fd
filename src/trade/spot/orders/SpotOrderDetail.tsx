/*
 * Shows one open order in a detail sheet, with a button that cancels it. Labels come from
 * `detailLabel`, which puts the order's own coins into the translated texts, and figures and time
 * are formatted here. The order arrives as a prop, and closing is left to the parent through
 * `onClose`.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import { DetailSheet } from '../../sheet/detail/DetailSheet'
import type { SpotOpenOrder } from '../../sheet/stores/SheetPosition'
import { badgeOf, coinName, detailLabel, quoteCoin, timeText } from '../orderTexts'
import { cancelOrder } from './cancelOrder'

type Props = { order: SpotOpenOrder; onClose: () => void }

export const SpotOrderDetail = observer(({ order, onClose }: Props) => {
  const { t } = useTranslation()
  const text = (name: string) => detailLabel(t, `orderDetail.${name}`, order)
  const line = (name: string, value: string) => ({ label: text(name), text: value })
  const handleCancel = () => {
    // Closes only if the cancellation has gone out, without waiting for its answer. If the user is
    // asked first, the result is "asked" and the sheet stays, since they may still decline.
    if (cancelOrder(order, t) === 'sent') onClose()
  }
  return (
    <DetailSheet
      title={`${coinName(order)}/${quoteCoin(order)}`}
      subTitle={text('subTitle')}
      badge={badgeOf(t, order, 'orderDetail')}
      sections={[
        [
          line('orderPrice', figure(order.price)),
          line('orderAmount', figure(order.volume)),
          line('filledAmount', figure(order.opVolume)),
          line('orderValue', figure(order.amount)),
          line('orderTime', timeText(order.createTime)),
          { ...line('orderId', String(order.id)), isCopy: true },
        ],
      ]}
      btns={[{ title: text('btns.cancelOrder'), fall: true, onPress: handleCancel }]}
      onClose={onClose}
    />
  )
})
