import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { DetailRow } from '../../shared/DetailRow'
import { ConfirmPage } from '../../shared/sheet/ConfirmPage'
import { useConfirm } from './useConfirm'

export const BinaryConfirmPage = observer(() => {
  const { t } = useTranslation()
  const bet = useConfirm()
  return (
    <ConfirmPage
      kind="binary"
      pair={bet.pair}
      isBuy={bet.isLong}
      sideText={t(bet.isLong ? 'tradeSheet.btn.up' : 'tradeSheet.btn.down')}
      prepareOrder={bet.prepareOrder}
    >
      <DetailRow label={t('tradeSheet.options.orderCutOff')} value={bet.orderCutOffText} />
      <DetailRow label={t('tradeSheet.options.price')} value={bet.orderPriceText} />
      <DetailRow label={t('tradeSheet.options.closingTime')} value={bet.closingTimeText} />
      <DetailRow label={t('tradeSheet.options.amountUSDT')} value={bet.amountText} />
      {!!bet.mantissaText && <DetailRow label={t('tradeSheet.options.mantissa')} value={bet.mantissaText} />}
    </ConfirmPage>
  )
})
