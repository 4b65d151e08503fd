/*
 * Lays out a closed trade as a read-only detail page: result and size, triggers, fees, then times
 * and the order id. Nothing is loaded here; the figures come from the trade passed in, and some
 * are derived from it. Closing the page lowers the shared details flag, which brings the list
 * back.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import { decimalOf } from '@/core/numbers/math'
import { TimeZone } from '@/core/time/TimeZone'
import type { ClosedTrade } from '@/models/margin/trades'
import { useTradeMode } from '../../shared/TradeMode'
import { DetailSheet } from '../../sheet/detail/DetailSheet'
import { feeText, notionalOf, productName, profitRate, termsText, tradeTitle, usdtText } from '../marginTexts'
import { openShareCard } from '../share/openShareCard'
import { closedTriggerTexts } from './closedTriggerTexts'

/**
 * A time of 0 counts as not set and shows dashes instead of the epoch date.
 */
const timeText = (time: number) => (time ? TimeZone.formatTime(time) : '--')

/**
 * The percentage relates the income to the margin, not to the leveraged value: an income of 5 on a
 * margin of 100 at 10x is 5%, not 0.5%.
 */
const profitText = ({ income, currency, margin }: ClosedTrade) =>
  `${figure(income, { signed: true })} ${currency} (${figure(profitRate(income, margin), { digits: 2, signed: true })}%)`

/**
 * The overnight fee is the single deferred fee times the number of deferrals, so 0.5 over 3
 * deferrals is 1.5.
 */
export const MarginHistoryDetail = observer(({ trade }: { trade: ClosedTrade }) => {
  const { t } = useTranslation()
  // In demo mode the page gets an empty button list, so a demo trade has no share button.
  const { SheetPositionContract, isDemo } = useTradeMode()
  // The product name is passed with each label, so a translation can include it wherever its text
  // needs it.
  const text = (name: string) => t(`tradeSheet.margin.historyDetail.${name}`, { crypto: productName(trade) })
  const line = (name: string, value?: string) => ({ label: text(name), text: value })
  const [takeProfit, stopLoss] = closedTriggerTexts(trade)
  return (
    <DetailSheet
      title={tradeTitle(trade)}
      subTitle={text('subTitle')}
      badge={{
        isBuy: trade.isBuy,
        types: termsText(t, trade.marginType, trade.lever),
        status: trade.closeSource,
      }}
      sections={[
        [
          line('openPrice', figure(trade.opPrice)),
          line('closePrice', figure(trade.cpPrice)),
          line('amount', figure(trade.volume)),
          line('margin', figure(trade.margin)),
          { ...line('pnl', profitText(trade)), isNegative: trade.income < 0 },
          line('total', usdtText(notionalOf(trade.margin, trade.lever))),
        ],
        [line('takeProfit', takeProfit), line('stopLoss', stopLoss)],
        [
          line('overnightFee', feeText(decimalOf(trade.deferFee).times(trade.deferDays))),
          line('deferredCount', figure(trade.deferDays)),
          line('singleDeferredFees', feeText(trade.deferFee)),
          line('fee', feeText(trade.serviceCharge)),
          line('bonusDeduction', feeText(trade.luckyDeduction)),
        ],
        [
          line('openTime', timeText(trade.time)),
          line('closeTime', timeText(trade.tradeTime)),
          { ...line('orderId', trade.uid), isCopy: true },
        ],
      ]}
      btns={isDemo ? [] : [{ title: text('btns.share'), rise: true, onPress: () => openShareCard(trade) }]}
      onClose={() => SheetPositionContract.setShowDetails(false)}
    />
  )
})
