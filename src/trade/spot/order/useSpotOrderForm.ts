/*
 * Turns the current ticket and the panel's side into the texts and handlers of the order form.
 * Input goes to an `OrderEntry`, which updates the ticket and returns the text to show, while
 * figures that change in the ticket come back through `entered`. Without a ticket the form counts
 * as a market order and the entry's handlers change nothing.
 */
import { useEffect, useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { displayName } from '@/core/language/displayName'
import { figure } from '@/core/numbers/figure'
import type { Figure } from '@/core/numbers/math'
import { UNIT_TYPES } from '@/core/trading/tradeTypes'
import type { Modal as Ticket } from '@/models/spot/ticket/Modal'
import { useLimitFocus } from '../../shared/form/useLimitFocus'
import { useTypedText } from '../../shared/form/useTypedText'
import { Panel } from '../../sheet/panels/Panel'
import { SpotPanel } from '../../sheet/panels/SpotPanel'
import { currentTicket } from './currentTicket'
import { OrderEntry } from './OrderEntry'

/** The most that the balance buys, or what its sale brings. */
const largestOrder = ({ range, volumeMinDigit, currencyDigit }: Ticket, isBuy: boolean) =>
  isBuy
    ? figure(range.amountMax, { digits: volumeMinDigit })
    : figure(range.totalMax, { digits: currencyDigit })
/** A ticket holds the number 0 where nothing is entered. */
const entered = (value: Figure) => String(value || '')

export function useMain() {
  const { t } = useTranslation('translation', { keyPrefix: 'tradeSheet.spot' })
  const ticket = currentTicket()
  // One entry serves a ticket across renders. When the engine replaces the ticket, a new entry is
  // made, and the effect below calls `leave` on the old one, as it does on unmounting.
  const entry = useMemo(() => ticket && new OrderEntry(ticket), [ticket])
  useEffect(() => () => entry?.leave(), [entry])

  const { isBuy } = SpotPanel
  const isMarket = ticket?.isMarketPrice ?? true
  const isByAmount = ticket?.unitType === UNIT_TYPES.AMOUNT
  const base = displayName(ticket?.name)
  const quote = ticket?.currency ?? ''
  const spent = Core.Launcher.user.wallet?.getCurrencyObj((isBuy ? ticket?.currency : ticket?.crypto) ?? '')
  // The field's text is kept apart from the ticket's figure, since they may differ while typing:
  // "240." in the field is 240 in the ticket.
  const [limitPrice, keepPrice] = useTypedText(entered(ticket?.targetPrice))
  const [size, keepSize] = useTypedText(entered(isByAmount ? ticket.amount : ticket?.total))
  const [fundsVisible, setFundsVisible] = useState(false)
  const priceEl = useLimitFocus(isMarket)
  // Empty while the price is missing or 0. The field then shows its placeholder, and no largest
  // trade is given.
  const marketPrice = Number(ticket?.price)
    ? figure(ticket?.price, { digits: ticket?.priceDigit, commas: false })
    : ''

  const handleOrderTypePress = () => {
    entry?.switchOrderType()
    // `isMarket` still tells the type before the switch. A new limit order therefore starts from
    // the market price, and a new market order gives up the focus of its price field.
    if (isMarket) keepPrice(marketPrice)
    else priceEl.current?.blur()
  }

  return {
    isBuy,
    isMarket,
    priceEl,
    fundsVisible,
    priceLabel: `${t('price')} (${quote || 'USDT'})`,
    priceInput: isMarket ? marketPrice : limitPrice,
    orderType: t(isMarket ? 'market' : 'limit'),
    amountTotalLabel: t(isByAmount ? 'amount' : 'total'),
    amountTotalInput: size,
    unitType: isByAmount ? base : quote,
    balanceLabel: t('avaliableMarginLabel', { unitType: isBuy ? quote : base }),
    balance: figure(spent?.money, { digits: ticket?.balanceDigit }),
    maxTradeLabel: isBuy
      ? t('maxTradeBuyText', { unitType: base })
      : t('maxTradeSellText', { unitType: quote }),
    maxAmountTotal: ticket?.isMoneyKnown && marketPrice ? largestOrder(ticket, isBuy) : figure(undefined),

    handleOrderTypePress,
    // Shows what the entry accepted, not what was typed: at a quote of 250, "400" becomes
    // "275.00".
    handlePriceChange: (text: string) => keepPrice(entry?.enterPrice(text)),
    // On leaving the field its text becomes the price that the ticket holds, so "240." turns into
    // "240".
    handlePriceInputBlur: () => keepPrice(entered(ticket?.targetPrice)),
    handleAmountTotalChange: (text: string) => keepSize(entry?.enterSize(text)),
    // Needs no `keepSize`: the size text follows the ticket, whose other figure is shown after the
    // switch.
    handleUnitTypeChange: () => entry?.switchUnit(),
    handleInputFocus: () => Panel.setKeypadIsVisible(true),
    handleBalance: () => setFundsVisible(true),
    handleFundsSheetClose: () => setFundsVisible(false),
  }
}
