/*
 * Shows a past spot order as a detail sheet with a single section of labelled lines. Prices and
 * amounts pass through figure, and the labels name the coin that each line is about.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import { coinDigits } from '@/core/trading/coinDigits'
import { DetailSheet } from '../sheet/detail/DetailSheet'
import type { SpotPastOrder } from '../sheet/stores/SheetPosition'
import { badgeOf, coinName, detailLabel, quoteCoin, timeText } from './orderTexts'

/** The fee is paid in the coin received. That of a sale is shown with two more decimals. */
function feeDigits({ buy, desCurrency }: SpotPastOrder) {
  // Returns before the two extra decimals are added, so a currency missing from the app's table
  // gets 0 digits for a sale too.
  if (!Core.Launcher.app.currency.obj[desCurrency]) return 0
  // With 6 digits for the coin, a purchase shows its fee with 6 decimals and a sale with 8.
  return coinDigits(desCurrency) + (buy ? 0 : 2)
}

type Props = { order: SpotPastOrder; onClose: () => void }

export const SpotOrderHistoryDetail = observer(({ order, onClose }: Props) => {
  const { t } = useTranslation()
  const [coin, quote] = [coinName(order), quoteCoin(order)]
  // Labels use the traded coin unless another is passed. The fee line passes the quote coin for a
  // sale, to match the coin it is paid in.
  const line = (name: string, text: string, crypto = coin) => ({
    label: detailLabel(t, `historyDetail.${name}`, order, crypto),
    text,
  })
  return (
    <DetailSheet
      title={`${coin}/${quote}`}
      subTitle={t('tradeSheet.spot.historyDetail.subTitle')}
      badge={badgeOf(t, order, 'historyDetail')}
      sections={[
        [
          line('orderPrice', figure(order.price)),
          line('averageFilledPrice', figure(order.opPrice)),
          line('orderAmount', figure(order.volume)),
          line('filledAmount', figure(order.opVolume)),
          // A coin that is no longer listed has no digits of its own.
          line('orderValue', figure(order.amount, { digits: coinDigits(quote) || coinDigits('USDT') })),
          line('fee', figure(order.charge, { digits: feeDigits(order) }), order.buy ? coin : quote),
          line('timeUpdated', timeText(order.updateTime)),
          { ...line('orderId', String(order.id)), isCopy: true },
        ],
      ]}
      onClose={onClose}
    />
  )
})
