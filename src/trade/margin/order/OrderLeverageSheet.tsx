/*
 * Connects the shared leverage sheet to the ticket of the next order. The limits and the shown
 * value come from the ticket, and a new leverage goes to `OrderSize`, which keeps the total and
 * recalculates the margin, or cuts the total if it exceeds the new maximum.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { pairName } from '../../shared/pairName'
import { useTradeMode } from '../../shared/TradeMode'
import { LeverageSheet } from '../../sheet/edit/LeverageSheet'
import { leverageLimits } from '../leverageLimits'
import { useTicket } from './useTicket'

/** Sets the leverage of the next order. */
export const OrderLeverageSheet = observer(() => {
  const { t } = useTranslation()
  const { SheetMargin } = useTradeMode()
  const { ticket, size } = useTicket()
  const limits = leverageLimits(ticket)
  // `done` is called in the same pass, even when there is no ticket to change.
  const handleLeverageChange = (leverage: string, done: () => void) => {
    size?.changeLeverage(leverage)
    done()
  }
  return (
    <LeverageSheet
      {...limits}
      visible={SheetMargin.sheetVisible.leverage}
      height={266}
      pair={pairName(ticket)}
      subTitle={t('tradeSheet.margin.adjustLeverage')}
      label={t('tradeSheet.margin.leverage')}
      value={ticket?.lever ?? ''}
      errMsg={t('tradeSheet.margin.leverageErrMsg', limits.range)}
      tip1={t('tradeSheet.margin.leverageTips.row1')}
      setVisible={SheetMargin.setLeverageVisible}
      onChange={handleLeverageChange}
    />
  )
})
