import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { LeverageSheet } from '../../sheet/edit/LeverageSheet'
import type { EditSheets } from '../../sheet/stores/EditSheets'
import { useLeverage } from './useLeverage'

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
