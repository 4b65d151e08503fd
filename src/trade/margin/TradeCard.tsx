/*
 * Draws one trade as a card and connects its two gestures to the stores. Pressing the card records
 * the trade for the popup and hands over to the chart; opening the details lets the caller store
 * the trade first and then raises the shared details flag. The row's cells and buttons come from
 * the calling list.
 */
import { observer } from 'mobx-react-lite'
import type { ComponentProps } from 'react'
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import type { ClosedTrade, Order, Position } from '@/models/margin/trades'
import { Card } from '../shared/cards/Card'
import { useRowFocus } from '../shared/cards/useRowFocus'
import { SideTag } from '../shared/SideTag'
import { Tag } from '../shared/Tag'
import { useTradeMode } from '../shared/TradeMode'
import { productName, termsText } from './marginTexts'

type Props = Pick<ComponentProps<typeof Card>, 'cells' | 'remove' | 'actions' | 'children'> & {
  trade: Position | Order | ClosedTrade
  leverDigits?: number
  /** Stores the trade for its detail page. */
  onDetail: () => void
}

/** What the rows of positions, pending orders and closed trades have in common. */
export const TradeCard = observer(({ trade, leverDigits = 0, onDetail, ...card }: Props) => {
  const { t } = useTranslation()
  const { SheetPosition, SheetPositionContract } = useTradeMode()
  const { isFocus, handleChart } = useRowFocus('margin', trade.uid, trade.code)
  const handlePress = () => {
    SheetPosition.setPositionPopUpOrder(trade)
    handleChart()
  }
  // The order matters: the details flag swaps the list for a page that stays blank while its slot
  // holds no trade.
  const handleDetail = () => {
    onDetail()
    SheetPositionContract.setShowDetails(true)
  }
  const tags = (
    <>
      <SideTag isBuy={trade.isBuy} />
      <Tag text={termsText(t, trade.marginType, figure(trade.lever, { digits: leverDigits }))} />
    </>
  )
  return (
    <Card
      {...card}
      name={productName(trade)}
      quote={trade.currency}
      tags={tags}
      isFocus={isFocus}
      onPress={handlePress}
      onDetail={handleDetail}
    />
  )
})
