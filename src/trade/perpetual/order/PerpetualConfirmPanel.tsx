/*
 * Shows the order once more before it is sent, and builds it when the user confirms. The hook
 * turns the entry into rows and a function that prepares the order, and the panel passes both to
 * the shared confirm page. The figures are read from the live deal during the render, so they keep
 * following the market while the page is open. The trigger prices come from SheetPerpetual, where
 * the form has stored them.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { logEvent } from '@/core/device/logEvent'
import { figure } from '@/core/numbers/figure'
import type { Figure } from '@/core/numbers/math'
import { SocketMessageSkipHelper } from '@/core/sockets/SocketMessageSkipHelper'
import { DetailRow } from '../../shared/DetailRow'
import { outcomeLog } from '../../shared/sendOrder'
import { ConfirmPage } from '../../shared/sheet/ConfirmPage'
import { useTradeKind } from '../../shared/tradeKinds'
import { SheetPerpetual } from '../../sheet/stores/SheetPerpetual'
import { applyLeverage } from '../edit/applyLeverage'
import { isLong } from '../isLong'
import { marginTerms } from '../marginTerms'
import type { OrderEntry } from './OrderEntry'
import { orderOf } from './orderOf'

function useConfirm(entry: OrderEntry) {
  const { deal, isMarket, notional } = entry
  const { t } = useTranslation()
  const { product, bodies } = useTradeKind('perpetual')
  const { tp, sl } = SheetPerpetual.tradeTpslData
  const label = (name: string) => t(`tradeSheet.perpetual.confirmModal.${name}`)
  // The unit defaults to the coin of the price. The amount row passes the first half of the pair
  // instead, "BTC" of "BTC/USDT".
  const row = (name: string, value: Figure, digits: number, coin = deal.priceCoin) => ({
    label: `${label(name)}(${coin})`,
    value: figure(value, { digits }),
  })
  // The account's leverage may change on another device while the page is open.
  const { riskLeverageNum } = deal
  // The leverage is read during the render, so a change renders the panel again and the effect
  // runs with the new value.
  useEffect(() => applyLeverage(deal, riskLeverageNum), [deal, riskLeverageNum])

  // A market price of 0 means that none is known, and becomes undefined. The total is price times
  // amount and not the typed text: 3.33 coins at 30 make 99.9, even if 100 was typed.
  return {
    isLong: isLong(deal.side),
    marginTypeLeverText: marginTerms(t, deal.marginType, deal.leverage),
    rows: [
      isMarket
        ? row('orderPrice', deal.marketPriceNum || undefined, deal.precisionDealDetailOpenMarketPrice)
        : row('orderPrice', deal.limitPrice, deal.precisionDealDetailOpenLimitPrice),
      row('amount', deal.amount, deal.precisionDealDetailOpenAmount, deal.aliasPair.split('/')[0]),
      row('takeProfitPrice', tp.price, deal.precisionBaseEditTriggerPrice),
      row('stopLossPrice', sl.price, deal.precisionBaseEditTriggerPrice),
      row('total', notional, deal.precisionDealDetailOpenTotal),
      row('margin', deal.calcMargin, deal.precisionDealDetailOpenMargin),
      { label: label('type'), value: t(`tradeSheet.perpetual.${isMarket ? 'market' : 'limit'}`) },
    ],
    prepareOrder() {
      // Logged ahead of the check, so a confirmation that leads back to the form counts too.
      logEvent('perpetualTradeConfirmation')
      // The price has passed a trigger since the form was checked. The form shows the error.
      if (SheetPerpetual.isTradeTpslExceeded) return void product.setPanelFunction(bodies.form)
      SocketMessageSkipHelper.setPerpMessageQuoteLimitNumber(0)
      // The model logs the outcome too, and the advertisers know confirmed orders by this name from every platform.
      return orderOf(entry, outcomeLog('perpetualTrade', 'android'))
    },
  }
}

export const PerpetualConfirmPanel = observer(({ entry }: { entry: OrderEntry }) => {
  // Inside the panel, isLong is the hook's boolean and hides the imported function of that name.
  // The labels serve as keys below, so no two rows may have the same one.
  const { isLong, marginTypeLeverText, rows, prepareOrder } = useConfirm(entry)
  return (
    <ConfirmPage
      kind="perpetual"
      pair={entry.deal.aliasPair}
      isBuy={isLong}
      terms={marginTypeLeverText}
      prepareOrder={prepareOrder}
    >
      {rows.map((row) => (
        <DetailRow key={row.label} {...row} />
      ))}
    </ConfirmPage>
  )
})
