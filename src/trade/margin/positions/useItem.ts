/*
 * Turns an open position into the contents of its card: labelled cells, a button that closes it,
 * and a handler that opens its details. Prices at which it would end come from `positionPrices`,
 * and closing goes through `useTradeExit`.
 */
import { computed } from 'mobx'
import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import type { Position } from '@/models/margin/trades'
import { useTradeMode } from '../../shared/TradeMode'
import { priceText, productName } from '../marginTexts'
import { rowMargin } from '../rowTexts'
import { useTradeExit } from '../useTradeExit'
import { liquidationPrice, triggerTexts } from './positionPrices'

/** The ratio is the whole account's, so it is calculated once for all rows. */
const marginRatio = computed(() => {
  // MobX caches a computed value only while an observer reads it, and then recalculates it when
  // the wallet data it has read changes.
  const { wallet } = Core.Launcher.user
  return figure(wallet?.position.isCoverKnown ? wallet.getMarginRatio() : undefined, {
    digits: 2,
    suffix: '%',
  })
})

/**
 * Values that depend on the price are returned as functions, so that a quote re-renders only those values.
 */
export function useItem(item: Position) {
  const { t } = useTranslation('translation', { keyPrefix: 'tradeSheet.margin' })
  const mode = useTradeMode()
  const { close } = useTradeExit('row')
  // An isolated position with a margin of 100 and no stop-loss has its liquidation price where the
  // result is -100. A cross position gives undefined until its cover is known.
  const cells = [
    { label: t('positionAmountLabel', { coin: productName(item) }), value: figure(item.volume) },
    { label: t('positionMarginRatioLabel'), value: () => marginRatio.get() },
    { label: t('positionOpenCurrentPrice'), value: [figure(item.opPrice), () => priceText(item.price)] },
    { label: t('positionTPSL'), value: triggerTexts(item, mode, { commas: false }) },
    { label: t('positionLiqPrice'), value: () => figure(liquidationPrice(item, mode)) },
    { label: t('positionMarginLabel', { coin: item.currency }), value: rowMargin(item.mgOR) },
  ]
  return {
    cells,
    remove: { label: t('positionDetail.btns.close'), onPress: () => close(item) },
    handleDetail: () => mode.SheetPosition.setPositionOrder(item),
  }
}
