/*
 * Prepares the take-profit and stop-loss sheet of an open position and submits what the user
 * confirms. The stored amounts prefill the sheet and also serve as exceptions to the range checks,
 * so an untouched leg stays valid. On confirm the range is calculated again, the rates are turned
 * into ratios on the position, and sendChange submits them or restores the old values.
 */
import type { TFunction } from 'i18next'
import { useTranslation } from 'react-i18next'
import { cut } from '@/core/numbers/cut'
import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure, math } from '@/core/numbers/math'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { TRADE_TYPE_CROSS } from '@/core/trading/tradeTypes'
import { account } from '@/models/margin/account'
import type { Position } from '@/models/margin/trades'
import { useTradeMode } from '../../shared/TradeMode'
import type { TpslField, TpslValue } from '../../sheet/edit/tpslValue'
import { BASE } from '../../sheet/edit/triggerPrice'
import { notionalOf, profitRate, tradeTitle } from '../marginTexts'
import { sendChange } from './sendChange'
import { type Bounds, tpslRange } from './tpslRange'

function errMsg(t: TFunction, range: Record<TpslField, Bounds>) {
  const message = (key: string, { min, max }: Bounds) =>
    t(`tradeSheet.margin.tpslSheet.${key}`, { min: figure(min), max: figure(max) })
  return {
    tpPrice: message('exceedTpRange', range.tpPrice),
    profit: message('exceedTpRange', range.profit),
    profitRate: message('exceedTpRange', range.profitRate),
    slPrice: message('exceedSlRange', range.slPrice),
    loss: message('exceedSlRange', range.loss),
    lossRate: message('exceedSlRange', range.lossRate),
  }
}

/** An empty trigger is valid. So is the stored one, which may be just outside the truncated bounds. */
function isExceeded(text: string, stored: string, { min, max }: Bounds) {
  // Text that parses to NaN fails both comparisons, so the negated range test reports it as
  // exceeded. Writing it as below min or above max would let such text through.
  const amount = new math(text)
  return text !== '' && !amount.eq(stored) && !(amount.gte(min) && amount.lte(max))
}

/**
 * Zero means no trigger and becomes the empty text that isExceeded accepts. toFixed without digits
 * avoids exponent notation for very small amounts.
 */
const amountText = (amount: Position['_stopLoss']) => (Number(amount) ? decimalOf(amount).toFixed() : '')

/** The take-profit and stop-loss sheet of an open position. */
export function useTpsl(position: Position) {
  const { t } = useTranslation()
  const { engine, SheetPositionMargin } = useTradeMode()
  const { isBuy, opPrice, mgOR, leverOR } = position
  const data = { profit: amountText(position._stopProfit), loss: amountText(position._stopLoss) }
  const digits = { price: position.priceDigit, rate: 2, total: account.usdtScale }
  const range = tpslRange(position, digits)
  const marginType = position.marginType === TRADE_TYPE_CROSS ? 'cross' : 'isolated'

  return {
    pair: tradeTitle(position),
    subTitle: t('tradeSheet.margin.tpslSheet.subTitle'),
    base: BASE.PNL,
    data,
    digits,
    entryPrice: opPrice,
    margin: mgOR,
    totalOrPositionAmount: notionalOf(mgOR, leverOR),
    info: {
      isBuy,
      types: `${t(`tradeSheet.margin.tpslSheet.${marginType}`)} ${leverOR}X`,
      entryPrice: figure(opPrice, { digits: digits.price }),
    },
    errMsg: errMsg(t, range),
    checkPnlExceeded: (amount: string) => isExceeded(amount, data.profit, range.profit),
    checkLossExceeded: (amount: string) => isExceeded(amount, data.loss, range.loss),
    setVisible: SheetPositionMargin.setTpslVisible,
    async onConfirm(value: TpslValue, close: () => void) {
      // The price may have moved since the sheet was drawn.
      const now = tpslRange(position, digits)
      // One leg out of range stops both. The sheet stays open, because close is not called on this
      // path.
      if (isExceeded(value.profit, data.profit, now.profit) || isExceeded(value.loss, data.loss, now.loss)) {
        return toastMsgShow(t('tradeSheet.contract.errorTpsl'))
      }
      // Stored amounts are cut, and the sheet cuts their rates once more: a leg that was left alone would move.
      const ratio = (rate: string, stored: Figure) => {
        // The sign is dropped, so the loss ratio is passed on as a positive number like the profit
        // ratio.
        const shown = decimalOf(rate).abs()
        const exact = profitRate(stored, position.mgOR).abs()
        // For example, 30% of a 333.33 margin is stored as 99.99, which is 29.9973%. The sheet
        // shows 29.99, equal to the cut rate, so the rounded 30.00 is used and the ratio stays
        // 0.3.
        return (shown.eq(cut(exact, 2)) ? exact.dp(2) : shown).div(100).toNumber()
      }
      position.seTpsl(
        ratio(value.profitRate, position._stopProfit),
        ratio(value.lossRate, position._stopLoss),
      )
      await sendChange(position, 'tpsl', { engine, close })
    },
  }
}
