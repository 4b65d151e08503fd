import { reaction } from 'mobx'
import { useLayoutEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { isAwaited } from '@/account/session/isAwaited'
import { useSending } from '@/components/useSending'
import { sendMoney } from '@/core/net/sendMoney'
import { Store } from '@/core/Store'
import { acts, tellAct } from '@/core/toasts/tellAct'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { TRANSFER_ACCOUNT_TYPE } from '@/core/trading/TRANSFER_ACCOUNT_TYPE'
import { navigator } from '@/navigation/route/navigator'
import { useTradeKind } from '../../shared/tradeKinds'
import { Panel } from '../../sheet/panels/Panel'
import { SheetPerpetual } from '../../sheet/stores/SheetPerpetual'
import { applyLeverage } from '../edit/applyLeverage'
import { startTyping } from '../fields/startTyping'
import { getPerp } from '../getPerp'
import { marginTerms } from '../marginTerms'
import { loadTerms } from './loadTerms'
import type { OrderEntry, Quantity } from './OrderEntry'

const { EDIT_TYPES, MARGIN_TYPES, ORDER_TYPES, UNIT_TYPES } = PERPETURL

const onlySignedIn = (act: () => unknown) => () => (Store.login ? act() : navigator.navigate('loginPage'))

export function useMain(entry: OrderEntry) {
  const { t } = useTranslation()
  const { deal } = entry
  const inFocus = useRef<Quantity>(undefined)
  const quantity: Quantity = deal.unitType === UNIT_TYPES.USDT ? 'total' : 'amount'

  useLayoutEffect(() => {
    entry.showNumbers()
    // The money, the risk tiers and the price may come after the amount was typed, and lower it. Only an order at the
    // market follows them: they go and come again with the connection, and a limit order goes out as it was typed.
    const stopPrice = reaction(
      () => [entry.isMarket, entry.price, entry.isMarket && entry.hasMaximum].join(),
      () => entry.followPrice(inFocus.current),
    )
    // The settings of all contracts load together, so they may have arrived before this form mounted.
    const stopLeverage = reaction(
      () => deal.riskLeverageNum,
      (leverage, before) => {
        applyLeverage(deal, leverage)
        // A lower leverage lowers the maximum amount. A limit order keeps what is being typed, and all of it when the form
        // comes back from another page of the sheet.
        if (entry.isMarket || (before && !inFocus.current)) entry.followPrice(inFocus.current)
      },
      { fireImmediately: true },
    )
    return () => {
      stopPrice()
      stopLeverage()
    }
  }, [entry, deal])

  const areTermsKnown = !isAwaited(getPerp().hasSettings)
  // An order gets the margin type of its moment: none goes out while that is changing.
  const { sending } = useTradeKind('perpetual')
  const switchMarginType = useSending(async () => {
    // The press was meant for a margin type that was not shown yet.
    if (!areTermsKnown) return loadTerms()
    const next = deal.marginType === MARGIN_TYPES.CROSS ? MARGIN_TYPES.ISOLATE : MARGIN_TYPES.CROSS
    const reload = () => getPerp().updateMarginLeverage()
    const { status } = await sendMoney(() => getPerp().setMarginType(next), { act: acts.perpetual, reload })
    if (status === 'done') tellAct(acts.perpetual, t('common.1'))
  }, sending)

  const openLeverage = useSending(async () => {
    if (areTermsKnown || (await loadTerms())) SheetPerpetual.setLeverageVisible(true)
  })

  const focusOn = (field: Quantity) => {
    inFocus.current = field
    startTyping(deal, field === 'total' ? EDIT_TYPES.TOTAL : EDIT_TYPES.AMOUNT)
    // A digit typed after "0.000" would be cut off.
    if (!deal[field]) deal.setInput({ [field]: '' })
  }

  return {
    leverage: areTermsKnown ? String(deal.leverage) : '--',
    marginType: areTermsKnown ? marginTerms(t, deal.marginType) : '--',
    isSending: switchMarginType.isSending,
    quantity,
    unit: quantity === 'total' ? deal.priceCoin : deal.baseCoin,
    handleLeverageSheetOpen: onlySignedIn(openLeverage.handlePress),
    handleMarginTypeClick: onlySignedIn(switchMarginType.handlePress),
    handlePriceChange: (text: string) => entry.typePrice(text),
    handleOrderTypeChange: (isMarket: boolean) =>
      deal.setOrderType(isMarket ? ORDER_TYPES.MARKET : ORDER_TYPES.LIMIT),
    handleAmountTotalChange: (text: string) =>
      quantity === 'total' ? entry.typeTotal(text) : entry.typeAmount(text),
    handleTotalAmountInputFocus: () => focusOn(quantity),
    handleTotalAmountInputBlur() {
      inFocus.current = undefined
    },
    handleUnitTypeChange() {
      deal.setUnitType(quantity === 'total' ? UNIT_TYPES.AMOUNT : UNIT_TYPES.USDT)
      // On a phone the field keeps the focus, and now holds the other figure.
      if (inFocus.current) focusOn(quantity === 'total' ? 'amount' : 'total')
    },
    handleBalance() {
      Panel.setPrevVisible(Panel.visible)
      Panel.setVisible(false)
      navigator.navigate('transferPage', { coin: 'USDT', defAcc: TRANSFER_ACCOUNT_TYPE.PERPETUAL })
    },
  }
}
