/*
 * Builds the content of a position's detail sheet: a badge, figures, risks, the order id and three
 * buttons. Live values such as profit and margin ratio are parsed from the listed record, while
 * prices, triggers and digits come from the deal. Without a record the live values are missing,
 * and the sheet counts as gone unless a close is under way. The buttons only open other sheets or
 * the close page, so nothing is sent from here.
 */
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { exactProduct } from '@/core/numbers/exact'
import { figure } from '@/core/numbers/figure'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'
import { closing } from '../close/closing'
import { openClosePage } from '../close/openClosePage'
import { getPerp } from '../getPerp'
import { isLong } from '../isLong'
import { marginTerms } from '../marginTerms'
import { detailLines } from '../positions/detailLines'
import { listedPosition } from '../positions/listedPosition'
import { applyLeverage } from './applyLeverage'
import { liquidationFormat } from './liquidationFormat'

export function usePositionDetail(deal: Deal) {
  const { t } = useTranslation()
  const { position, positionLeverageNum } = deal
  // Missing once the position is no longer listed. So live, total and the close button each check
  // for it.
  const record = listedPosition(deal)
  const live = record && getPerp().position.getParseData(record)
  // The coin is the part before the slash: BTC for BTC/USDT.
  const line = detailLines(t, 'positionDetail', deal.aliasPair.split('/')[0] ?? '')

  // Puts the position's own leverage into the model, again whenever it changes, because the badge
  // below reads deal.leverage. A leverage of 0 becomes 1 in applyLeverage.
  useEffect(() => applyLeverage(deal, positionLeverageNum), [deal, positionLeverageNum])

  const profit = figure(live?.profitLoss, {
    digits: deal.precisionDealDetailPositionProfitLoss,
    signed: true,
  })
  const rate = figure(live?.retrunOnEquity, {
    digits: deal.precisionDealDetailPositionRetrunOnEquity,
    signed: true,
  })
  // Not margin times leverage: that would also multiply added margin and the fee that the margin includes.
  const total = live && exactProduct(live.amount, deal.positionAvgCostPriceNum)
  // A mark or current price of 0 is passed on as undefined, so that it doesn't count as a real
  // price. The total is amount times average cost: 0.5 coins bought at 40000 give 20000, whatever
  // the leverage.
  const figures = [
    line.figure('markPrice', deal.flagPriceNum || undefined, deal.precisionDealDetailPositionFlagPrice),
    line.figure(
      'currentPrice',
      deal.marketPriceNum || undefined,
      deal.precisionDealDetailPositionMarketPrice,
    ),
    line.figure('openPrice', position.avgCostPrice, deal.precisionDealDetailPositionOpenPrice),
    line.figure('amount', live?.amount, deal.precisionDealDetailPositionAmount),
    line.figure('margin', deal.calcMargin, deal.precisionDealDetailPositionMargin),
    {
      label: line.text('pnl'),
      text: `${profit} ${deal.marginCoin} (${rate}%)`,
      isNegative: !!live && live.profitLoss < 0,
    },
    line.figure('total', total, deal.precisionDealDetailPositionTotalValue),
  ]
  // Either trigger may be absent; its line then gets a price of 0.
  const { positionOrdersTakeProfitNum: takeProfit, positionOrdersStopLossNum: stopLoss } = deal
  const risks = [
    line.figure('takeProfit', takeProfit?.triggerPrice ?? 0, deal.precisionDealDetailPositionTriggerPriceTP),
    line.figure('stopLoss', stopLoss?.triggerPrice ?? 0, deal.precisionDealDetailPositionTriggerPriceSL),
    {
      label: line.text('liquidationPrice'),
      text: figure(position.liquidationPrice, liquidationFormat(deal)),
    },
    { label: line.text('marginRatio'), text: `${figure(live?.marginRatio, { digits: 2, commas: false })}%` },
  ]

  // Makes a button that shows another sheet; the setter decides which one.
  const opener = (key: string, setVisible: (isVisible: boolean) => void) => ({
    title: line.text(`btns.${key}`),
    grey1: true,
    onPress: () => setVisible(true),
  })
  // Decides the first button: an isolated position offers a change of margin, any other a change
  // of leverage. Number() lets the comparison work for a numeric string, too.
  const isIsolated = Number(position.marginType) === PERPETURL.MARGIN_TYPES.ISOLATE
  return {
    // The user's own close also removes the position.
    isGone: !record && !closing.isBusy,
    sheet: {
      title: deal.aliasPair,
      subTitle: line.text('subTitle'),
      badge: { isBuy: isLong(position.side), types: marginTerms(t, position.marginType, deal.leverage) },
      sections: [figures, risks, [line.id('orderId', position.positionId)]],
      btns: [
        isIsolated
          ? opener('margin', SheetPositionPerpetual.setAddMarginVisible)
          : opener('leverage', SheetPositionPerpetual.setLeverageVisible),
        opener('tpsl', SheetPositionPerpetual.setTpslVisible),
        { title: line.text('btns.close'), fall: true, onPress: () => record && openClosePage(record) },
      ],
    },
  }
}
