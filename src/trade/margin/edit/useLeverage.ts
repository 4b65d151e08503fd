import { useTranslation } from 'react-i18next'
import type { Position } from '@/models/margin/trades'
import { useTradeMode } from '../../shared/TradeMode'
import { leverageLimits } from '../leverageLimits'
import { tradeTitle } from '../marginTexts'
import { sendChange } from './sendChange'

/** The leverage sheet of an open cross position. */
export function useLeverage(position: Position) {
  const { t } = useTranslation('translation', { keyPrefix: 'tradeSheet.margin.leverageSheet' })
  const { engine, SheetPositionMargin } = useTradeMode()
  const limits = leverageLimits(engine.trade.store[position.code])
  return {
    ...limits,
    pair: tradeTitle(position),
    subTitle: t('subTitle'),
    label: t('label'),
    tip1: t('tip1'),
    tip2: t('tip2'),
    errMsg: t('errMsg', limits.range),
    // The field follows this value, and must keep what was typed when the change is refused.
    value: position.leverOR,
    setVisible: SheetPositionMargin.setLeverageVisible,
    onChange(leverage: string, close: () => void) {
      position.modifyLever(leverage)
      return sendChange(position, 'lever', { engine, close })
    },
  }
}
