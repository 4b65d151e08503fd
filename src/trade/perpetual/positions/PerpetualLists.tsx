/*
 * Shows the tabs with the list of the chosen one. The index in SheetPosition drives both, and a
 * press on a tab writes it back. As each tab has its own component, a switch unmounts the old
 * list, which ends the updates it had started.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ListTabs } from '../../shared/cards/ListTabs'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { getPerp } from '../getPerp'
import { PerpetualPositionHistoryList } from '../history/PerpetualPositionHistoryList'
import { PerpetualTradeHistoryList } from '../history/PerpetualTradeHistoryList'
import { PerpetualOrderList } from '../orders/PerpetualOrderList'
import { PerpetualPositionList } from './PerpetualPositionList'

/** By the index of their tabs. */
const lists = [
  PerpetualPositionList,
  PerpetualOrderList,
  PerpetualPositionHistoryList,
  PerpetualTradeHistoryList,
]

/** The four tabs, and the list of the chosen one. */
export const PerpetualLists = observer(() => {
  const { t } = useTranslation()
  const { position, order } = getPerp()
  const { PerpetualTabIndex: indexes, perpetualTabIndex: index } = SheetPosition
  // The two open lists show their length; the histories pass none.
  const tabs = [
    { text: t('tradeSheet.perpetual.thPosition'), value: indexes.position, len: position.rawData.length },
    { text: t('tradeSheet.perpetual.thOrders'), value: indexes.orders, len: order.rawData.length },
    { text: t('tradeSheet.perpetual.thPositionHistory'), value: indexes.positionHistory },
    { text: t('tradeSheet.perpetual.thHistory'), value: indexes.history },
  ]
  // Each tab but the positions gets the cancel text, and closeAllVisible decides whether the link
  // appears.
  const closeAll = {
    text: t(index === indexes.position ? 'tradeSheet.closeAll' : 'tradeSheet.cancelAll'),
    onPress: () => SheetPosition.closeAll(t),
  }
  // The array's order must match the values of PerpetualTabIndex. An index outside it, such as 4,
  // gives undefined and falls back to the positions.
  const List = lists[index] ?? PerpetualPositionList
  return (
    <>
      <ListTabs
        tabs={tabs}
        value={index}
        link={SheetPosition.closeAllVisible ? closeAll : undefined}
        onChange={SheetPosition.setPerpetualTabIndex}
      />
      <List />
    </>
  )
})
