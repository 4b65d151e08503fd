/*
 * Turns one open margin position into the props of a detail sheet: a title with a badge, three
 * groups of labelled figures and a row of buttons. The figures are worked out anew on every render
 * from the position and the trade mode. The buttons either open one of the mode's edit sheets or
 * hand the position to the shared exit flow, and closing the page clears the flag that shows it.
 */
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import { decimalOf } from '@/core/numbers/math'
import { TimeZone } from '@/core/time/TimeZone'
import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import type { Position } from '@/models/margin/trades'
import { useTradeMode } from '../../shared/TradeMode'
import type { DetailSheetProps } from '../../sheet/detail/DetailSheet'
import {
  feeText,
  notionalOf,
  priceText,
  productName,
  profitRate,
  termsText,
  tradeTitle,
  usdtText,
} from '../marginTexts'
import { useTradeExit } from '../useTradeExit'
import { liquidationPrice, triggerTexts } from './positionPrices'

/** At this leverage and below, margin can't be added. */
const minLeverage = 5

export function useDetail(position: Position): DetailSheetProps {
  const { t } = useTranslation()
  const mode = useTradeMode()
  const { SheetPositionMargin: sheets, SheetPositionContract, isDemo } = mode
  const { close } = useTradeExit('detail')
  // The effect does nothing but return closeSheets as its cleanup, so an edit sheet left open goes
  // away when the page unmounts or the mode's sheets change.
  useEffect(() => sheets.closeSheets, [sheets])

  const { income, mgOR, leverOR, deferDays, deferFee } = position
  const text = (name: string) =>
    t(`tradeSheet.margin.positionDetail.${name}`, { crypto: productName(position) })
  const line = (name: string, value?: string) => ({ label: text(name), text: value })
  const edit = (name: string, show: (isVisible: boolean) => void) => ({
    title: text(`btns.${name}`),
    grey1: true,
    onPress() {
      // Another one may still be waiting to open.
      sheets.closeSheets()
      // Must come after closeSheets, which would otherwise take back the sheet just asked for.
      show(true)
    },
  })

  // Splits the edit buttons: a cross position may offer the leverage, any other the margin, so the
  // two are never offered together.
  const isCross = position.marginType === TRADE_TYPE_CROSS
  // The product's range may still be unknown.
  const canChangeLeverage = isCross && position.leverMax > 0
  // Strictly above the limit: at a leverage of 5 there is no button, at 6 there is. A value that
  // isn't a number compares as false and hides the button too.
  const canAddMargin = !isCross && Number(leverOR) > minLeverage
  const rate = figure(profitRate(income, mgOR), { digits: 2 })
  const profit = position.isPriced
    ? `${figure(income, { signed: true })} ${position.currency} (${rate}%)`
    : figure(undefined)
  const [takeProfit, stopLoss] = triggerTexts(position, mode, { commas: true })
  // A liquidation price below zero can't be reached, so its row reads "-" instead of the number.
  const liquidation = liquidationPrice(position, mode)

  return {
    title: tradeTitle(position),
    subTitle: text('subTitle'),
    badge: { isBuy: position.isBuy, types: termsText(t, position.marginType, position.lever) },
    sections: [
      [
        line('currentPrice', priceText(position.price)),
        line('openedPrice', figure(position.opPrice)),
        line('amount', figure(position.volume)),
        line('margin', figure(mgOR)),
        { ...line('pnl', profit), isNegative: income < 0 },
        line('total', usdtText(notionalOf(mgOR, leverOR))),
      ],
      [
        line('takeProfit', takeProfit),
        line('stopLoss', stopLoss),
        line('liquidationPrice', Number(liquidation) < 0 ? '-' : figure(liquidation)),
      ],
      [
        line('overnightFee', feeText(decimalOf(deferFee).times(deferDays))),
        line('deferredCount', figure(deferDays)),
        line('singleDeferredFees', feeText(deferFee)),
        line('fee', feeText(position.serviceCharge)),
        line('openTime', TimeZone.formatTime(position.tradeTime)),
        { ...line('orderId', position.uid), isCopy: true },
      ],
    ],
    btns: [
      ...(!isDemo && canChangeLeverage ? [edit('lever', sheets.setLeverageVisible)] : []),
      ...(!isDemo && canAddMargin ? [edit('margin', sheets.setAddMarginVisible)] : []),
      edit('tpsl', sheets.setTpslVisible),
      { title: text('btns.close'), fall: true, onPress: () => close(position) },
    ],
    onClose: () => SheetPositionContract.setShowDetails(false),
  }
}
