/*
 * Feeds a leverage editor and sends the choice. A new leverage goes into the model first and is
 * then sent. Success closes the editor and reloads, while any other result puts a leverage back
 * into the model.
 */
import { useTranslation } from 'react-i18next'
import { sendMoney } from '@/core/net/sendMoney'
import { figure } from '@/core/numbers/figure'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { useTradeKind } from '../../shared/tradeKinds'
import { getPerp } from '../getPerp'
import { applyLeverage } from './applyLeverage'

function reload() {
  getPerp().updateOrderPosition()
  getPerp().updateMarginLeverage()
}

export function useLeverage(deal: Deal) {
  const { t } = useTranslation()
  // An order gets the leverage of its moment: none goes out while that is changing.
  const { sending } = useTradeKind('perpetual')
  const range = deal.rangeLeverage
  // Negated so that text that is no number counts as exceeded: NaN fails both comparisons.
  const checkExceeded = (text: string) => !(Number(text) >= range.min && Number(text) <= range.max)
  return {
    value: deal.leverage,
    range,
    placeholder: `${figure(range.min)}~${figure(range.max)}X`,
    errMsg: t('tradeSheet.perpetual.leverageSheet.errMsg', range),
    checkExceeded,
    getMaxVolume: (text: string) =>
      checkExceeded(text) ? '--' : figure(deal.getRiskConfigByEditLeverage(text).maxVolume),
    onChange: (text: string, close: () => void) =>
      sending.run(async () => {
        // Read before applyLeverage overwrites it; it is the fallback while the settings aren't
        // loaded.
        const before = deal.leverage
        // Must come before the request, which sends the cut text from deal.leverage.
        applyLeverage(deal, text)
        const { status } = await sendMoney(() => getPerp().setLeverage(deal.leverage), { reload })
        if (status !== 'done')
          return applyLeverage(deal, getPerp().hasSettings ? deal.riskLeverageNum : before)
        close()
        reload()
      }),
  }
}
