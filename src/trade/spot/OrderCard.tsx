/*
 * Draws one spot order as a card, for the list of open orders as well as for the history. The list
 * supplies its label set, the average price and a callback that stores the order; the card adds
 * the tags, the amounts and the tap handlers.
 */
import { observer } from 'mobx-react-lite'
import type { ComponentProps } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { figure } from '@/core/numbers/figure'
import { Card } from '../shared/cards/Card'
import { SideTag } from '../shared/SideTag'
import { Tag } from '../shared/Tag'
import { SheetPositionSpot } from '../sheet/stores/SheetPositionSpot'
import { badgeOf, coinName, type ListedOrder, quoteCoin } from './orderTexts'
import { useSpotRow } from './useSpotRow'

type Props = Pick<ComponentProps<typeof Card>, 'remove'> & {
  order: ListedOrder
  /** Each list has its own labels. */
  list: 'order' | 'history'
  /**
   * Arrives as finished text, while the other three values are formatted here with figure.
   */
  avgFilledPrice: string
  /** Stores the order for its detail page. */
  onDetail: () => void
}

/** What the rows of open and past orders have in common. */
export const OrderCard = observer(({ order, list, avgFilledPrice, remove, onDetail }: Props) => {
  const { t } = useTranslation()
  const { isFocus, handleChart } = useSpotRow(order, `${order.id}${order.createTime}`, order.code)
  const { types, status } = badgeOf(t, order, 'orderDetail')
  const coin = coinName(order)
  // The list and the name together form the translation key: "history" and "OrderPrice" give
  // tradeSheet.spot.historyOrderPriceLabel.
  const cell = (name: string, value: string) => ({
    label: t(`tradeSheet.spot.${list}${name}Label`, { coin }),
    value,
  })
  // Stores the order before the page opens, because SpotDetailSwitch draws whichever record is
  // stored and would otherwise show the previous one or nothing.
  const handleDetail = () => {
    onDetail()
    SheetPositionSpot.setShowDetails(true)
  }
  const tags = (
    <>
      <SideTag isBuy={order.buy} />
      <Tag text={types} />
      {status !== false && (
        <View style={styles.status}>
          <Tag text={status} />
        </View>
      )}
    </>
  )
  return (
    <Card
      name={coin}
      quote={quoteCoin(order)}
      tags={tags}
      cells={[
        cell('FilledAmount', figure(order.opVolume)),
        cell('OrderAmount', figure(order.volume)),
        cell('AvgFilledPrice', avgFilledPrice),
        cell('OrderPrice', figure(order.price)),
      ]}
      isFocus={isFocus}
      remove={remove}
      onPress={handleChart}
      onDetail={handleDetail}
    />
  )
})

/**
 * The full width gives the status a line's whole width, and flex-start keeps the tag from
 * stretching across it.
 */
const styles = StyleSheet.create({ status: { width: '100%', alignItems: 'flex-start' } })
