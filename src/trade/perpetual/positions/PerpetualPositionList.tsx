/*
 * Lists the open positions as cards, with a strip of totals and the dialog that confirms closing
 * all of them. The list gets raw records and the totals get parsed ones, both from the same
 * position store. Updates start when the list mounts and feed both.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { isAwaited } from '@/account/session/isAwaited'
import { figure } from '@/core/numbers/figure'
import { math } from '@/core/numbers/math'
import type { PositionRecord } from '@/models/perpetual/lists/Position'
import { AskDialog } from '../../shared/AskDialog'
import { Card } from '../../shared/cards/Card'
import { LiveProfit } from '../../shared/cards/LiveProfit'
import { TotalsStrip } from '../../shared/cards/TotalsStrip'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { getPerp } from '../getPerp'
import { OpenList } from './OpenList'
import { RowTags } from './RowTags'
import { useItem } from './usePerpetualPositionCard'

const PerpetualPositionCard = observer(({ item }: { item: PositionRecord }) => {
  const { t } = useTranslation()
  // The profit is passed on as a reader, so it is LiveProfit that follows the price and not the
  // whole card.
  const card = useItem(item)
  return (
    <Card
      name={card.pair.name}
      quote={card.pair.quote}
      tags={<RowTags side={item.side} marginType={item.marginType} leverage={item.leverage ?? 0} />}
      cells={card.cells}
      isFocus={card.isFocus}
      remove={{ label: t('tradeSheet.btn.closeOrder'), onPress: card.handleDelete }}
      onPress={card.handleChart}
      onDetail={card.handleDetail}
    >
      <LiveProfit read={card.profit} />
    </Card>
  )
})

const coin = 'USDT'

/** The totals under the open positions. */
function usePosition() {
  const { t } = useTranslation()
  const perpetual = getPerp()
  const { position, funds, precisionListFooterProfitLoss, precisionListFooterTotal } = perpetual
  // This is the first term of both sums. NaN makes them NaN until the positions are known, so a
  // total that is still loading is not shown as 0; afterwards an empty list adds up to 0.
  const unknown = isAwaited(position.isKnown) ? Number.NaN : 0
  const pnl = math.sum(unknown, ...position.data.map(({ profitLoss }) => profitLoss))
  const cost = math.sum(unknown, ...position.data.map((row) => row.cost))
  // Profits of 30 and -10 on costs of 150 and 50 give 20 * 100 / 200 = 10 percent. A cost of 0
  // would divide by zero, so the rate is then 0; NaN is not zero and passes through as unknown.
  const rate = cost.isZero() ? 0 : pnl.times(100).div(cost)
  return {
    pnlLabel: t('tradeSheet.perpetual.positionPnlLabel', { coin }),
    pnl: { value: pnl, text: figure(pnl, { digits: precisionListFooterProfitLoss, signed: true }) },
    rate: { value: rate, text: figure(rate, { digits: 2, signed: true, suffix: '%' }) },
    totalLabel: t('tradeSheet.perpetual.positionTotalLabel', { coin }),
    total: figure(isAwaited(perpetual.hasFunds) ? undefined : funds.accounts.USDT.equity, {
      digits: precisionListFooterTotal,
      commas: false,
    }),
  }
}

/**
 * An observer of its own, because it reads the profit of every position: a new price renders the
 * strip again and leaves the list alone.
 */
const PositionTotals = observer(() => <TotalsStrip {...usePosition()} />)

const keyOf = ({ positionId }: PositionRecord) => positionId

export const PerpetualPositionList = observer(() => {
  const { t } = useTranslation()
  // The returned value serves as the effect's cleanup, so the arrow must keep returning it.
  useEffect(() => getPerp().updatePositionAndRealTime(), [])
  return (
    <>
      <OpenList list={getPerp().position} empty="noPosition" keyOf={keyOf} Row={PerpetualPositionCard} />
      {SheetPosition.walletFlag.perpetual && <PositionTotals />}
      <AskDialog
        isVisible={SheetPosition.perpetualRevokePositionAllDialogIsVisible}
        question={t('tradeSheet.perpetual.confirmRevokePositionAll')}
        onCancel={SheetPosition.closePerpetualRevokePositionAllDialog}
        onConfirm={SheetPosition.pressPerpetualRevokePositionAllDialogConfirmBtn}
      />
    </>
  )
})
