/*
 * Renders the closed positions as cards inside the shared history list. Each card parses its raw
 * record into a row, formats it with the digits of the contract's model and adds the unrealised
 * profit where there is one. Pressing the card and asking for details are separate actions: the
 * first goes through the row focus, the second hands the row to the sheet stores.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import type { ClosedPositionRecord } from '@/models/perpetual/lists/PositionHistory'
import { Card } from '../../shared/cards/Card'
import { Profit } from '../../shared/cards/Profit'
import { useRowFocus } from '../../shared/cards/useRowFocus'
import { profitColor } from '../../shared/profitColor'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'
import { getPerp } from '../getPerp'
import { getProduct } from '../getProduct'
import { pairOf } from '../positions/pairOf'
import { RowTags } from '../positions/RowTags'
import { HistoryList } from './HistoryList'
import { unrealisedProfit } from './unrealisedProfit'

const PerpetualPositionHistoryCard = observer(({ record }: { record: ClosedPositionRecord }) => {
  const { t } = useTranslation()
  // The same history parses the record and gives its key, so the key here matches the one that the
  // list uses.
  const history = getPerp().positionHistory
  const row = history.parseData(record)
  // Without a model for the symbol the card still renders, and the figures below fall back to 0
  // digits.
  const deal = getProduct(row.symbol)
  const { name, quote } = pairOf(row)
  // The focus is tied to the key of the record, not to the symbol, since several closed positions
  // can share a contract.
  const { isFocus, handleChart } = useRowFocus('perpetual', history.keyOf(record), row.symbol.toUpperCase())

  const label = (key: string) => t(`tradeSheet.perpetual.positionHistory${key}`, { coin: name })
  const price = { digits: deal?.precisionListHistoryDealPrice ?? 0 }
  const amount = { digits: deal?.precisionDealDetailHistoryFilledVolume ?? 0 }
  const pnl = figure(row.pnl, { digits: deal?.precisionListHistoryTradePnl ?? 0, signed: true })
  // Can be empty; the cell then shows "--" and gets no profit colour.
  const running = unrealisedProfit(record)
  const handleDetail = () => {
    // Stored before the sheet is told to show, so that the details already have their row. It is
    // the parsed row, not the raw record.
    SheetPosition.setPerpetualPositionHistory(row)
    SheetPositionPerpetual.setShowDetails(true)
  }
  return (
    <Card
      name={name}
      quote={quote}
      tags={<RowTags side={row.side} marginType={row.marginType} />}
      cells={[
        {
          label: label('CloseOpenPrice'),
          value: [figure(row.avgClosePrice, price), figure(row.avgPrice, price)],
        },
        { label: label('CloseAmount'), value: figure(row.amount, amount) },
        {
          label: label('UnrealisedPNL'),
          value: running ? [running.amount, running.rate] : '--',
          color: running && profitColor(running.value),
        },
        { label: label('MaxPosition'), value: figure(row.maxPosition, amount) },
      ]}
      isFocus={isFocus}
      onPress={handleChart}
      onDetail={handleDetail}
    >
      <Profit amount={{ text: pnl, value: row.pnl }} />
    </Card>
  )
})

/**
 * Reads the history at render and passes the same one that the cards ask getPerp for.
 */
export const PerpetualPositionHistoryList = () => (
  <HistoryList
    history={getPerp().positionHistory}
    renderCard={(record) => <PerpetualPositionHistoryCard record={record} />}
  />
)
