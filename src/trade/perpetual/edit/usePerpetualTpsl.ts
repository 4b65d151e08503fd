/*
 * Connects a position's take-profit and stop-loss to the editing sheet. The triggers present at
 * the first render are kept in state and fill the fields. On confirmation only the legs that
 * differ from this snapshot go to saveTriggers. Its result decides whether the sheet closes, or
 * stays open with the snapshot renewed for those legs.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { type Leg, legs, type TpslTerms, type TpslValue } from '../../sheet/edit/tpslValue'
import { BASE, PRICE } from '../../sheet/edit/triggerPrice'
import type { PriceTypes } from '../../sheet/edit/useTpslSheet'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'
import { isTriggerExceeded, rangeMessages } from '../fields/triggerRanges'
import { getPerp } from '../getPerp'
import { isLong } from '../isLong'
import { marginTerms } from '../marginTerms'
import { saveTriggers, saysSame, type Trigger } from './saveTriggers'

/**
 * Reads the triggers as they are at the time of the call: once for the first snapshot, and again
 * after a save.
 */
const triggersOf = (deal: Deal): Record<Leg, Trigger> => ({
  tpPrice: deal.positionOrdersTakeProfitNum,
  slPrice: deal.positionOrdersStopLossNum,
})

/**
 * The way back from the request's price type to the sheet's. A leg without a trigger starts with
 * the last price.
 */
const priceTypeOf = (trigger: Trigger) =>
  trigger?.priceType === PERPETURL.PRICE_TYPES.FLAG ? PRICE.MARK : PRICE.LAST

export function useTpsl(deal: Deal) {
  const { t } = useTranslation()
  const { position } = deal
  // The fields don't follow a trigger that comes, changes or goes later. So a leg that still says the same as these is
  // left alone: saving it would undo what has happened since.
  const [shown, setShown] = useState(() => triggersOf(deal))
  // One set of terms for the sheet and for the range messages, so that both calculate from the
  // same entry price, size and margin.
  const terms: TpslTerms = {
    entryPrice: deal.positionAvgCostPriceNum,
    totalOrPositionAmount: deal.positionAmount,
    margin: deal.positionMarginNum,
    isBuy: isLong(position.side),
    isPerp: true,
    digits: {
      price: deal.precisionDealDetailPositionTriggerPriceTP,
      rate: 2,
      total: deal.precisionDealDetailPositionTotalValue,
    },
  }
  return {
    ...terms,
    base: BASE.PRICE,
    pair: deal.aliasPair,
    subTitle: t('tradeSheet.perpetual.tpslSheet.subTitle'),
    info: {
      isBuy: terms.isBuy,
      types: marginTerms(t, position.marginType, deal.positionLeverageNum),
      entryPrice: figure(terms.entryPrice, { digits: deal.precisionDealDetailPositionOpenPrice }),
      markPrice: figure(deal.flagPriceNum || undefined, {
        digits: deal.precisionDealDetailPositionFlagPrice,
      }),
    },
    data: { tpPrice: shown.tpPrice?.triggerPrice, slPrice: shown.slPrice?.triggerPrice },
    priceTypes: { tpPrice: priceTypeOf(shown.tpPrice), slPrice: priceTypeOf(shown.slPrice) },
    errMsg: { ...rangeMessages(deal, 'tpPrice', terms, t), ...rangeMessages(deal, 'slPrice', terms, t) },
    // The profit text is ignored: isTriggerExceeded works from the whole value, mainly its price.
    checkPnlExceeded: (_profit: string, value: TpslValue) => isTriggerExceeded(deal, 'tpPrice', value),
    checkLossExceeded: (_loss: string, value: TpslValue) => isTriggerExceeded(deal, 'slPrice', value),
    setVisible: SheetPositionPerpetual.setTpslVisible,
    async onConfirm(value: TpslValue, close: () => void, types: PriceTypes) {
      // Compared with the snapshot, not with the deal. If 100 was shown and is still in the field,
      // while the trigger has meanwhile moved to 120, the leg is left out and 120 stays.
      const changed = legs.filter((leg) => !saysSame(shown[leg], leg, value, types))
      const isOver = await saveTriggers(deal, changed, value, types)
      getPerp().updateOrderPosition()
      if (isOver) return close()
      // The sheet stays open, and a changed trigger has a new id: the next press must know it.
      await getPerp().updatePositionAndCurrent()
      // Read only after the awaited update, so that it holds the new order ids.
      const current = triggersOf(deal)
      // Untouched legs keep their old snapshot, because their fields still show it. With the
      // current trigger instead, an unedited field could look changed at the next press.
      setShown({ ...shown, ...Object.fromEntries(changed.map((leg) => [leg, current[leg]])) })
    },
  }
}
