/*
 * Prepares what a card needs to show one open perpetual position and to act on it. Figures fixed
 * in the record are formatted during render, while those that follow the price read a shared
 * computed row when called. The contract's model supplies the decimal places, and the handlers
 * open the detail page or the close page for the same record.
 */
import { computed } from 'mobx'
import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import type { Figure } from '@/core/numbers/math'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { PositionRecord } from '@/models/perpetual/lists/Position'
import type { Cell } from '@/trade/shared/cards/Card'
import { useRowFocus } from '@/trade/shared/cards/useRowFocus'
import { SheetPosition } from '@/trade/sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '@/trade/sheet/stores/SheetPositionPerpetual'
import { openClosePage } from '../close/openClosePage'
import { getPerp } from '../getPerp'
import { getProduct } from '../getProduct'
import { pairOf } from './pairOf'
import { triggerPriceOf } from './triggerPriceOf'

const { EDIT_MODE_TYPES, STRATEGY_TYPES } = PERPETURL

/** Values that depend on prices are returned as functions, so that a quote re-renders only those values. */
export function useItem(record: PositionRecord) {
  const { t } = useTranslation()
  const perpetual = getPerp()
  const { position } = perpetual
  const code = record.symbol.toUpperCase()
  const deal = getProduct(code)
  const pair = pairOf({ aliasPair: position.getAliasPair(code) })

  // The cells and profit() share this one computed, so getParseData needn't run separately for
  // each. The memo keeps it across renders; a new record gets a new one.
  const row = useMemo(() => computed(() => position.getParseData(record)), [position, record])

  const label = (key: string, coin?: string) => t(`tradeSheet.perpetual.${key}`, { coin })
  // While the contract has no model, the precision is undefined and the default of 0 digits
  // applies.
  const cut = (value: Figure, digits = 0) => figure(value, { digits })
  // The order matters: Card lays cells out in pairs, so the amount stands beside the margin ratio
  // and the liquidation price beside the margin.
  const cells: Cell[] = [
    { label: label('positionAmountLabel', pair.name), value: () => figure(row.get().amount) },
    {
      label: label('positionMarginRatioLabel'),
      value: () => figure(row.get().marginRatio, { digits: 2, suffix: '%' }),
    },
    {
      label: label('positionOpenMarkPrice'),
      value: [
        cut(record.avgCostPrice, deal?.precisionListPositionOpenPrice),
        () => cut(row.get().flagPrice, deal?.precisionListPositionFlagPrice),
      ],
    },
    {
      label: label('positionTPSL'),
      value: [
        cut(
          triggerPriceOf(record.orders, STRATEGY_TYPES.TAKE_PROFIT),
          deal?.precisionListPositionTriggerPriceTP,
        ),
        cut(
          triggerPriceOf(record.orders, STRATEGY_TYPES.STOP_LOSS),
          deal?.precisionListPositionTriggerPriceSL,
        ),
      ],
    },
    {
      label: label('positionLiqPrice'),
      value: cut(record.liquidationPrice, deal?.precisionListPositionLiquidationPrice),
    },
    {
      label: label('positionMarginLabel', pair.quote),
      value: cut(record.margin, deal?.precisionListPositionMargin),
    },
  ]

  return {
    ...useRowFocus('perpetual', `${record.symbol}${record.positionId}`, code),
    pair,
    cells,
    // Call it where the result is rendered: the row is read here, so the caller is what follows
    // the price.
    profit() {
      const { profitLoss, retrunOnEquity } = row.get()
      const digits = deal?.precisionListPositionProfitLoss ?? 0
      return {
        amount: { value: profitLoss, text: figure(profitLoss, { digits, signed: true }) },
        rate: { value: retrunOnEquity, text: `${figure(retrunOnEquity, { digits: 2, signed: true })}%` },
      }
    },
    // usePerpetual leaves a detail page whose contract isn't in POSITION mode with the id held by
    // the sheet. Both are therefore set before the page is shown.
    handleDetail() {
      perpetual.updatePositionAndCurrent()
      perpetual.setConfigData({ code, editMode: EDIT_MODE_TYPES.POSITION, position: record })
      SheetPosition.setPerpetualPositionId(record.positionId)
      SheetPositionPerpetual.setShowDetails(true)
    },
    handleDelete: () => openClosePage(record),
  }
}
