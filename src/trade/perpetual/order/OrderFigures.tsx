/*
 * Shows three read-only figures of the order form. Each waits for its own data: the balance for
 * the funds, the cost for the settings, the maximum for the limits of this deal. Being an observer
 * of its own, it can follow the prices without a render of the form around it.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { isAwaited } from '@/account/session/isAwaited'
import { figure } from '@/core/numbers/figure'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { DetailRow } from '../../shared/DetailRow'
import { AvailableRow } from '../../shared/form/AvailableRow'
import { getPerp } from '../getPerp'
import { isLong } from '../isLong'
import type { Quantity } from './OrderEntry'

type Props = { deal: Deal; quantity: Quantity; unit: string; onAddFunds: () => void }

/** The available balance, the order's cost and the largest order. They change with every price. */
export const OrderFigures = observer(({ deal, quantity, unit, onAddFunds }: Props) => {
  const { t } = useTranslation()
  const digits = deal.precisionDealDetailOpenMargin
  const perpetual = getPerp()
  // The maximum is in the unit that the size is typed in, USDT for a total and coins for an
  // amount.
  const { max } = quantity === 'total' ? deal.rangeTotal : deal.rangeAmount
  // Whatever isn't known yet goes to figure as undefined, since a 0 would read as a real balance
  // or limit. A known balance below zero, such as -3.2, is shown as 0.
  return (
    <View>
      <AvailableRow
        label={t('tradeSheet.perpetual.avaliableMarginLabel')}
        value={figure(perpetual.hasFunds ? Math.max(0, Number(deal.balance)) : undefined, { digits })}
        onAddFunds={onAddFunds}
      />
      <DetailRow
        isSmall
        label={t('tradeSheet.perpetual.avaliableMarginText')}
        value={figure(isAwaited(perpetual.hasSettings) ? undefined : deal.calcMargin, {
          digits,
          commas: false,
        })}
      />
      <DetailRow
        isSmall
        label={t(`tradeSheet.perpetual.maxTrade${isLong(deal.side) ? 'Buy' : 'Sell'}Text`, {
          unitType: unit,
        })}
        value={figure(perpetual.hasLimits(deal) ? max : undefined, { commas: false })}
      />
    </View>
  )
})
