import { computed } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import type { Item as Position } from '@/models/margin/position/Item'
import { Profit } from '../../shared/cards/Profit'
import { useTradeMode } from '../../shared/TradeMode'
import { productName } from '../marginTexts'
import { rowMargin, rowProfit } from '../rowTexts'
import { TradeCard } from '../TradeCard'
import { useTradeExit } from '../useTradeExit'
import { liquidationPrice, triggerTexts } from './positionPrices'

/** The account's, and so the same in every row: it is worked out once for all. */
const marginRatio = computed(() =>
  figure(Core.Launcher.user.wallet?.getMarginRatio(), { digits: 2, suffix: '%' }),
)

const LiveProfit = observer(({ item }: { item: Position }) => (
  <Profit {...rowProfit(item.income, item.mgOR)} />
))

/** What moves with the price is read apart, so that a quote draws only those figures. */
export const MarginPositionItem = observer(({ item }: { item: Position }) => {
  const { t } = useTranslation('translation', { keyPrefix: 'tradeSheet.margin' })
  const mode = useTradeMode()
  const { close } = useTradeExit('row')
  const cells = [
    { label: t('positionAmountLabel', { coin: productName(item) }), value: figure(item.volume) },
    { label: t('positionMarginRatioLabel'), value: () => marginRatio.get() },
    { label: t('positionOpenCurrentPrice'), value: () => [figure(item.opPrice), figure(item.price)] },
    { label: t('positionTPSL'), value: triggerTexts(item, mode, { commas: false }) },
    { label: t('positionLiqPrice'), value: () => figure(liquidationPrice(item)) },
    { label: t('positionMarginLabel', { coin: item.currency }), value: rowMargin(item.mgOR) },
  ]
  return (
    <TradeCard
      trade={item}
      leverDigits={2}
      cells={cells}
      remove={{ label: t('positionDetail.btns.close'), onPress: () => close(item) }}
      onDetail={() => mode.SheetPosition.setPositionOrder(item)}
    >
      <LiveProfit item={item} />
    </TradeCard>
  )
})
