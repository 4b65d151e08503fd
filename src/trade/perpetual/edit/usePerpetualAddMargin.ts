/*
 * Drives the sheet that adds margin to a position or takes it away. The typed amount and the
 * direction live on the deal, and a change of either recalculates the estimated liquidation price
 * shown in the infos. Confirming sends the amount with the current direction, then closes the
 * sheet, reloads position and margin data and clears the amount, unless the request was refused.
 */
import { useTranslation } from 'react-i18next'
import { sendMoney } from '@/core/net/sendMoney'
import { figure } from '@/core/numbers/figure'
import { decimalOf } from '@/core/numbers/math'
import { acts } from '@/core/toasts/tellAct'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'
import { getPerp } from '../getPerp'
import { liquidationFormat } from './liquidationFormat'

const { ADD, REMOVE } = PERPETURL.APPEND_MARGIN_TYPES

function estimateLiquidation(deal: Deal) {
  const { appendMargin, appendMarginType } = deal
  if (!appendMargin) deal.setEstimatedLiquidationPrice()
  // The direction becomes the sign: an amount of 50 is passed as 50 when adding and as -50 when
  // removing.
  deal.updateEstimatedLiquidationPrice(appendMarginType === ADD ? appendMargin : 0 - appendMargin)
}

export function useAddMargin(deal: Deal) {
  const { t } = useTranslation()
  const perpetual = getPerp()
  const digit = deal.precisionDealDetailPositionAppendMargin
  const { min, max } = deal.rangeAppendMargin
  const isAdding = deal.appendMarginType === ADD
  const money = (value: number) => figure(value, { digits: digit })
  const text = (key: string) => t(`tradeSheet.perpetual.addMarginSheet.${key}`, { max: money(max) })

  return {
    pair: deal.aliasPair,
    subTitle: text('subTitle'),
    label: text('label'),
    digit,
    placeholder: `${money(min)}~${money(max)}`,
    marginType: text(isAdding ? 'marginType.increase' : 'marginType.reduce'),
    errMsg: text('errMsg'),
    infos: [
      { label: text('margin'), origin: money(deal.positionMarginNum) },
      { label: text('maximumIncrease'), origin: money(deal.rangeAppendMarginIncrease.max) },
      { label: text('maximumReduction'), origin: money(deal.rangeAppendMarginReduce.max) },
      {
        label: text('estimateLiqPrice'),
        origin: figure(deal.estimateLiquidationPrice, liquidationFormat(deal)),
      },
    ],
    // Both limits are allowed: with a range of 1 to 100, 100 passes and 100.01 is exceeded.
    checkExceeded: (amount: string) => decimalOf(amount).lt(min) || decimalOf(amount).gt(max),
    setVisible(isVisible: boolean) {
      SheetPositionPerpetual.setAddMarginVisible(isVisible)
      // Runs on opening and on closing alike, so a removal chosen earlier doesn't carry over to
      // the next visit.
      deal.setAppendMarginType(ADD)
    },
    onChange(amount: string) {
      // The estimate reads the amount from the deal, so this has to come first.
      deal.setAppendMargin(amount)
      estimateLiquidation(deal)
    },
    onTypeChange() {
      // Set before the estimate, which takes its sign from this type.
      deal.setAppendMarginType(isAdding ? REMOVE : ADD)
      estimateLiquidation(deal)
    },
    async onConfirm(amount: string, close: () => void) {
      // Built before the request starts, so the type sent is the one at the moment of the press.
      const change = {
        symbol: deal.code,
        positionId: deal.position.positionId ?? '',
        type: deal.appendMarginType,
        amount: decimalOf(amount).toFixed(),
      }
      const reload = () => perpetual.updateOrderPosition()
      const { status } = await sendMoney(() => perpetual.position.setPositionMargin(change), {
        act: acts.perpetual,
        reload,
      })
      // Without an answer the margin may have changed: the sheet stays only after a refusal.
      if (status === 'refused') return
      close()
      reload()
      perpetual.updateMarginLeverage()
      deal.setAppendMargin(0)
    },
  }
}
