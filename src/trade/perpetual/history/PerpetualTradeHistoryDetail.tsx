/*
 * Lays out one trade from the history for the shared detail sheet. The record gives the raw
 * values, and the product found by its symbol gives the decimals for each figure. That lookup may
 * find nothing, so every precision is read optionally. The lines go out in two sections: the four
 * figures first, then the time and the order id.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { PublishedTrade } from '@/models/perpetual/lists/History'
import { DetailSheet } from '../../sheet/detail/DetailSheet'
import { getProduct } from '../getProduct'
import { isLong } from '../isLong'
import { detailLines } from '../positions/detailLines'
import { pairOf } from '../positions/pairOf'

const { ORDER_TYPES } = PERPETURL

/**
 * Opening and closing orders share a label, so MARKET and MARKET_CLOSE both read "market".
 */
const kinds: Record<number, string> = {
  [ORDER_TYPES.MARKET]: 'market',
  [ORDER_TYPES.MARKET_CLOSE]: 'market',
  [ORDER_TYPES.LIMIT]: 'limit',
  [ORDER_TYPES.LIEMIT_CLOSE]: 'limit',
  [ORDER_TYPES.LIQUIDATION]: 'liquidated',
}

type Props = { record: PublishedTrade; onClose: () => void }

export const PerpetualTradeHistoryDetail = observer(({ record, onClose }: Props) => {
  const { t } = useTranslation()
  const deal = getProduct(record.symbol)
  const { name, title } = pairOf(record)
  const line = detailLines(t, 'tradeHistoryDetail', name)
  // The type may come as text. One that isn't in the table gives undefined, and the badge then
  // gets no type label, just the side.
  const kind = kinds[Number(record.type)]
  const figures = [
    line.figure('price', record.dealPrice, deal?.precisionDealDetailHistoryAvgFilledPrice),
    line.figure('filledAmount', record.amount, deal?.precisionDealDetailHistoryFilledVolume),
    line.profit('realisedPnl', record.tradePnl, deal?.precisionDealDetailHistoryTradePnl),
    line.figure('fee', record.fee, deal?.precisionDealDetailHistoryFee),
  ]
  return (
    <DetailSheet
      title={title}
      subTitle={line.text('subTitle')}
      badge={{ isBuy: isLong(record.side), types: kind && t(`tradeSheet.perpetual.${kind}`) }}
      sections={[figures, [line.time('timeUpdated', record.time), line.id('orderId', record.entrustId)]]}
      onClose={onClose}
    />
  )
})
