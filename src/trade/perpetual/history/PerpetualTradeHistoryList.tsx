/*
 * Draws the trade history as a list of cards. HistoryList hands over raw records, and each card
 * parses its own before it looks up the product and the pair. Pressing a card goes to the chart
 * handler, while its detail button stores the parsed row for the detail sheet and opens that.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import type { Figure } from '@/core/numbers/math'
import type { TradeRecord } from '@/models/perpetual/lists/History'
import { Card } from '../../shared/cards/Card'
import { Profit } from '../../shared/cards/Profit'
import { useRowFocus } from '../../shared/cards/useRowFocus'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'
import { getPerp } from '../getPerp'
import { getProduct } from '../getProduct'
import { pairOf } from '../positions/pairOf'
import { RowTags } from '../positions/RowTags'
import { HistoryList } from './HistoryList'

const PerpetualTradeHistoryCard = observer(({ record }: { record: TradeRecord }) => {
  const { t } = useTranslation()
  const row = getPerp().history.parseData(record)
  const deal = getProduct(row.symbol)
  const { name, quote } = pairOf(row)
  // Id and time together form the key that tells which row has the focus: id 7 at time 100 gives
  // "7100".
  const { isFocus, handleChart } = useRowFocus('perpetual', `${row.id}${row.time}`, row.symbol.toUpperCase())

  // The default of 0 digits applies when the product isn't found and its precision is undefined.
  const cell = (key: string, value: Figure, digits = 0) => ({
    label: t(`tradeSheet.perpetual.tradeHistory${key}`, { coin: name }),
    value: figure(value, { digits }),
  })
  // The signed text is for reading. Profit also gets the unformatted number as its value.
  const pnl = figure(row.tradePnl, { digits: deal?.precisionListHistoryTradePnl ?? 0, signed: true })
  // The row is set before the sheet is shown, so that the sheet doesn't open on the trade viewed
  // before.
  const handleDetail = () => {
    SheetPosition.setPerpetualHistory(row)
    SheetPositionPerpetual.setShowDetails(true)
  }
  return (
    <Card
      name={name}
      quote={quote}
      tags={<RowTags side={row.side} marginType={row.marginType} />}
      cells={[
        cell('Price', row.dealPrice, deal?.precisionListHistoryDealPrice),
        cell('FilledAmount', row.amount, deal?.precisionDealDetailHistoryFilledVolume),
        cell('Fees', row.fee, deal?.precisionDealDetailHistoryFee),
      ]}
      isFocus={isFocus}
      onPress={handleChart}
      onDetail={handleDetail}
    >
      <Profit amount={{ text: pnl, value: row.tradePnl }} />
    </Card>
  )
})

export const PerpetualTradeHistoryList = () => (
  <HistoryList
    history={getPerp().history}
    renderCard={(record) => <PerpetualTradeHistoryCard record={record} />}
  />
)
