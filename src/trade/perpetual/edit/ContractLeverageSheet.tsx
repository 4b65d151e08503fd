import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { sendMoney } from '@/core/net/sendMoney'
import { figure } from '@/core/numbers/figure'
import { acts } from '@/core/toasts/tellAct'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { useTradeKind } from '../../shared/tradeKinds'
import { LeverageSheet } from '../../sheet/edit/LeverageSheet'
import type { EditSheets } from '../../sheet/stores/EditSheets'
import { getPerp } from '../getPerp'
import { applyLeverage } from './applyLeverage'

function reload() {
  getPerp().updateOrderPosition()
  getPerp().updateMarginLeverage()
}

function useLeverage(deal: Deal) {
  const { t } = useTranslation()
  // An order gets the leverage of its moment: none goes out while that is changing.
  const { sending } = useTradeKind('perpetual')
  const range = deal.rangeLeverage
  const checkExceeded = (text: string) => !(Number(text) >= range.min && Number(text) <= range.max)
  return {
    value: deal.leverage,
    range,
    placeholder: `${figure(range.min)}~${figure(range.max)}X`,
    // Until the risk tiers are there, no leverage is known to be wrong.
    errMsg: range.max ? t('tradeSheet.perpetual.leverageSheet.errMsg', range) : undefined,
    checkExceeded,
    getMaxVolume: (text: string) =>
      checkExceeded(text) ? '--' : figure(deal.getRiskConfigByEditLeverage(text).maxVolume),
    onChange: (text: string, close: () => void) =>
      sending.run(async () => {
        const { leverage: before, riskLeverageNum: told } = deal
        applyLeverage(deal, text)
        const { status } = await sendMoney(() => getPerp().setLeverage(deal.leverage), {
          act: acts.perpetual,
          reload,
        })
        // The exchange may have told of the change before its answer was lost.
        const isTold = getPerp().hasSettings || deal.riskLeverageNum !== told
        if (status !== 'done') return applyLeverage(deal, isTold ? deal.riskLeverageNum : before)
        close()
        reload()
      }),
  }
}

/** Sets the account's leverage for a contract, from the order form or from a cross position. */
export const ContractLeverageSheet = observer(({ deal, sheets }: { deal: Deal; sheets: EditSheets }) => {
  const { t } = useTranslation()
  return (
    <LeverageSheet
      {...useLeverage(deal)}
      visible={sheets.sheetVisible.leverage}
      height={298}
      pair={deal.aliasPair}
      subTitle={t('tradeSheet.perpetual.leverageSheet.subTitle')}
      label={t('tradeSheet.perpetual.leverageSheet.label')}
      tip1={t('tradeSheet.perpetual.leverageSheet.tip1')}
      tip2={t('tradeSheet.perpetual.leverageSheet.tip2')}
      setVisible={sheets.setLeverageVisible}
    />
  )
})
