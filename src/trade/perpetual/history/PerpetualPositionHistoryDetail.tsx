/*
 * Lays out one closed position as a detail sheet. The record gives the values, and the contract's
 * model gives the number of digits for each. The lines are built first and then handed to the
 * sheet as a single section, beside a badge with side, margin terms and status.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import type { PublishedClosedPosition } from '@/models/perpetual/lists/PositionHistory'
import { DetailSheet } from '../../sheet/detail/DetailSheet'
import { getProduct } from '../getProduct'
import { isLong } from '../isLong'
import { marginTerms } from '../marginTerms'
import { detailLines } from '../positions/detailLines'
import { pairOf } from '../positions/pairOf'
import { unrealisedProfit } from './unrealisedProfit'

type Props = { record: PublishedClosedPosition; onClose: () => void }

export const PerpetualPositionHistoryDetail = observer(({ record, onClose }: Props) => {
  const { t } = useTranslation()
  // May be undefined when there is no model for the symbol. The lines are still built, with
  // undefined digits.
  const deal = getProduct(record.symbol)
  const { name, title } = pairOf(record)
  const line = detailLines(t, 'positionHistoryDetail', name)
  // Only 1 and 2 have a text: a status of "2" takes the key ending in Executed2, and 3 leaves the
  // badge without one.
  const status = Number(record.status)
  // When this is empty, the line shows "--" and isn't marked as negative.
  const running = unrealisedProfit(record)
  const lines = [
    line.figure('openPrice', record.avgPrice, deal?.precisionDealDetailHistoryAvgFilledPrice),
    line.figure('closePrice', record.avgClosePrice, deal?.precisionDealDetailHistoryAvgFilledPrice),
    line.figure('closedAmount', record.amount, deal?.precisionDealDetailHistoryFilledVolume),
    line.profit('realisedPnl', record.pnl, deal?.precisionDealDetailHistoryTradePnl),
    {
      label: line.text('unrealisedPnl'),
      text: running ? `${running.amount} USDT ${running.rate}` : '--',
      isNegative: running && running.value < 0,
    },
    line.figure('maxPosition', record.maxPosition, deal?.precisionDealDetailHistoryFilledVolume),
    line.time('timeUpdated', record.mtime),
  ]
  return (
    <DetailSheet
      title={title}
      subTitle={line.text('subTitle')}
      badge={{
        isBuy: isLong(record.side),
        types: marginTerms(t, record.marginType),
        status: [1, 2].includes(status) && t(`tradeSheet.perpetual.positionHistoryDetailExecuted${status}`),
      }}
      sections={[lines]}
      onClose={onClose}
    />
  )
})
