/*
 * Prepares the texts and handlers of the margin order form. Texts are read from the current
 * ticket, while entries go through its `OrderSize`, which limits them and recalculates the other
 * figures. For the limit price and the margin it returns the text to keep, which `useTypedText`
 * holds for the field.
 */
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import { Store } from '@/core/Store'
import { TRANSFER_ACCOUNT_TYPE } from '@/core/trading/TRANSFER_ACCOUNT_TYPE'
import { TRADE_TYPE_ISOLATION, UNIT_TYPES } from '@/core/trading/tradeTypes'
import { LIMIT, MARKET } from '@/models/margin/ticket/orderTypes'
import { navigator } from '@/navigation/route/navigator'
import { useLimitFocus } from '../../shared/form/useLimitFocus'
import { useTypedText } from '../../shared/form/useTypedText'
import { useTradeMode } from '../../shared/TradeMode'
import { SheetSettings } from '../../sheet/stores/SheetSettings'
import { marginTypeText, priceText, usdtText } from '../marginTexts'
import { useTicket } from './useTicket'

/**
 * `Store.login` is read on each press, so a handler created before the login works after it.
 */
const forUser = (act: () => void) => () => (Store.login ? act() : navigator.navigate('loginPage'))

export function useMain() {
  const { t } = useTranslation()
  const { Panel, SheetMargin, isDemo } = useTradeMode()
  const { ticket, size } = useTicket()
  // Without a ticket the form counts as a market order.
  const isMarket = ticket?.orderType !== LIMIT
  const isByAmount = ticket?.unitType === UNIT_TYPES.AMOUNT
  const [limitPrice, keepPrice] = useTypedText(ticket?.targetPrice)
  const [marginInput, keepMargin] = useTypedText(ticket?.margin || '')
  const priceEl = useLimitFocus(isMarket)

  // `isMarket` still holds the type from before the press, so the first branch is the switch to a
  // limit order, which starts from the market price. The type must change first, because
  // `enterPrice` recalculates the figures, and `orderPrice` reads `targetPrice` only once the
  // ticket is no longer a market order.
  const handleOrderTypePress = () => {
    if (!ticket) return
    ticket.changeOrderType(isMarket ? LIMIT : MARKET)
    if (isMarket) keepPrice(size?.enterPrice(String(ticket.price)))
    else priceEl.current?.blur()
  }

  return {
    isDemo,
    isMarket,
    isOrderMargin: SheetSettings.isContractOrderMargin,
    priceEl,
    leverageText: String(ticket?.lever ?? ''),
    marginType: marginTypeText(t, ticket?.tradeType ?? TRADE_TYPE_ISOLATION),
    orderType: t(isMarket ? 'tradeSheet.margin.market' : 'tradeSheet.margin.limit'),
    priceInput: isMarket ? priceText(size?.orderPrice, { commas: false, missing: '' }) : limitPrice,
    marginInput,
    currency: ticket?.currency ?? '',
    amountTotalLabel: t(isByAmount ? 'tradeSheet.margin.amount' : 'tradeSheet.margin.total'),
    amountTotalInput: String((isByAmount ? ticket.amount : ticket?.inputTotal) ?? ''),
    unitType: (isByAmount ? ticket.crypto : ticket?.currency) ?? '',
    amountLabel: `${t('tradeSheet.margin.amount')} (${ticket?.crypto ?? ''})`,
    amountText: figure(ticket?.amount || 0),
    marginText: usdtText(ticket?.margin),

    handleLeverageSheetOpen: forUser(() => SheetMargin.setLeverageVisible(true)),
    handleMarginTypeClick: forUser(() => ticket?.switchTradeType()),
    handleOrderTypePress,
    // At a quote of 100 the largest price passed as the cap is 120; before a quote there is no
    // cap.
    handlePriceChange: (text: string) => keepPrice(size?.enterPrice(text)),
    handleMarginChange: (text: string) => keepMargin(size?.enterMargin(text)),
    handleAmountTotalChange: (text: string) => size?.enterSize(text),
    handleUnitTypeChange: () => size?.switchUnit(),
    handleInputFocus: () => Panel.setKeypadIsVisible(true),
    handleBalance() {
      // The visibility must be stored before the next line sets it to false.
      Panel.setPrevVisible(Panel.visible)
      Panel.setVisible(false)
      navigator.navigate('transferPage', { coin: 'USDT', defAcc: TRANSFER_ACCOUNT_TYPE.MARGIN })
    },
  }
}
