/*
 * Builds the perpetual page's statistics as rows for QuoteBlock. The rows are one constant, yet
 * each read function looks the contract up again through shownContract when it is called, so they
 * keep working after the page moves to another contract.
 */
import { Core } from '@/core/Core'
import { shownContract } from '../shownContract'
import { QuoteBlock } from './QuoteBlock'
import { changes, funding, priceLimit, quoted, tradedValue } from './quoteFigures'

const card = () => quoted(shownContract.card)
/** They come over another channel than the quotes. A mark price of 0 hasn't arrived yet. */
const marks = () => (Number(shownContract.card?.flagPrice) > 0 ? shownContract.card : undefined)

const rows = [
  [
    {
      titleKey: 'perpetual.markedPrice',
      read: () => priceLimit(marks()?.flagPrice, marks()?.priceDigit),
    },
    { titleKey: 'perpetual.dayHigh', read: () => priceLimit(card()?.max, card()?.priceDigit) },
    { titleKey: 'perpetual.dayLow', read: () => priceLimit(card()?.min, card()?.priceDigit) },
    { titleKey: 'perpetual.dayVol', read: () => tradedValue(card()?.price, Math.trunc(card()?.volume ?? 0)) },
  ],
  [
    {
      titleKey: 'perpetual.fundRateTime',
      // Without a mark price the rate is written as '-', but the countdown still shows, since it
      // comes from the launcher and not from the card.
      read: () => funding(marks()?.fundRate, Core.Launcher.perpetual.fundRateCountdown),
    },
  ],
  changes(card, card),
]

export const PerpetualQuoteInfo = () => <QuoteBlock rows={rows} />
