/*
 * Shows the open positions as cards and, when the wallet flag is set, a strip of totals. Each row
 * gets its cells and actions from `useItem`, while the totals come from the position store and the
 * account. Figures that move with the quotes are read as deep in the tree as possible, so the list
 * itself seldom renders.
 */
import { computed } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import { Store } from '@/core/Store'
import { account } from '@/models/margin/account'
import type { Position } from '@/models/margin/trades'
import { LiveProfit } from '../../shared/cards/LiveProfit'
import { TotalsStrip } from '../../shared/cards/TotalsStrip'
import { TradeList } from '../../shared/cards/TradeList'
import { useTradeMode } from '../../shared/TradeMode'
import { priceText, productName, usdtText } from '../marginTexts'
import { rowMargin, rowProfit, signedRate, signedUsdt } from '../rowTexts'
import { TradeCard } from '../TradeCard'
import { useTradeExit } from '../useTradeExit'
import { liquidationPrice, triggerTexts } from './positionPrices'

/** The ratio is the whole account's, so it is calculated once for all rows. */
const marginRatio = computed(() => {
  // Until the cover is known `figure` gets undefined, so no ratio is calculated from incomplete
  // data.
  const { wallet } = Core.Launcher.user
  return figure(wallet?.position.isCoverKnown ? wallet.getMarginRatio() : undefined, {
    digits: 2,
    suffix: '%',
  })
})

/**
 * Values that depend on the price are returned as functions, so that a quote re-renders only those values.
 */
function useItem(item: Position) {
  const { t } = useTranslation('translation', { keyPrefix: 'tradeSheet.margin' })
  const mode = useTradeMode()
  const { close } = useTradeExit('row')
  // The trigger prices follow from the opening price and the stop amounts, not from the quote, so
  // they are plain values. The liquidation price of a cross position depends on the whole account,
  // so it is a function.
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

/**
 * `income` is passed on only once the position is priced; before that the profit counts as
 * unknown, not as zero.
 */
const MarginPositionItem = observer(({ item }: { item: Position }) => {
  const { cells, remove, handleDetail } = useItem(item)
  return (
    <TradeCard trade={item} leverDigits={2} cells={cells} remove={remove} onDetail={handleDetail}>
      <LiveProfit read={() => rowProfit(item.isPriced ? item.income : undefined, item.mgOR)} />
    </TradeCard>
  )
})

const usdt = { coin: 'USDT' }

/** The totals under the open positions. */
function usePosition() {
  const { t } = useTranslation('translation', { keyPrefix: 'tradeSheet.margin' })
  const { income, rate, list, isProfitKnown } = useTradeMode().engine.position
  // A user who is not logged in has no profit to wait for, so the figures count as known.
  const isKnown = isProfitKnown || !Store.login
  // With no open position the total is simply the available money. Logged out, the strip shows 0
  // whatever the account holds.
  const total = list.length ? account.total : account.available
  return {
    pnlLabel: t('positionPnlLabel', usdt),
    pnl: signedUsdt(isKnown ? income : undefined),
    rate: signedRate(isKnown ? rate : undefined),
    totalLabel: t('positionTotalLabel', usdt),
    total: Store.login ? usdtText(total) : '0',
  }
}

/**
 * A separate observer, so a quote that changes the profit re-renders this strip and not the list
 * above it.
 */
const Totals = observer(() => <TotalsStrip {...usePosition()} />)

/** The open positions. The panel keeps them fresh, for their detail page too. */
export const MarginPositionList = observer(() => {
  const { engine, SheetPosition } = useTradeMode()
  return (
    <>
      <TradeList
        store={engine.position}
        Row={MarginPositionItem}
        keyOf={({ uid }) => uid}
        empty="noPosition"
      />
      {SheetPosition.walletFlag.margin && <Totals />}
    </>
  )
})
