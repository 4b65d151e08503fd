import { Core } from '@/core/Core'
import { shownContract } from '../shownContract'
import { QuoteBlock } from './QuoteBlock'
import { changes, funding, priceLimit, tradedValue } from './quoteFigures'

const card = () => shownContract.card

const rows = [
  [
    { titleKey: 'perpetual.markedPrice', read: () => priceLimit(card()?.flagPrice || 0, card()?.priceDigit) },
    { titleKey: 'perpetual.dayHigh', read: () => priceLimit(card()?.max, card()?.priceDigit) },
    { titleKey: 'perpetual.dayLow', read: () => priceLimit(card()?.min, card()?.priceDigit) },
    { titleKey: 'perpetual.dayVol', read: () => tradedValue(card()?.price, Math.trunc(card()?.volume ?? 0)) },
  ],
  [
    {
      titleKey: 'perpetual.fundRateTime',
      read: () => funding(card()?.fundRate, Core.Launcher.perpetual.fundRateCountdown),
    },
  ],
  changes(card, card),
]

export const PerpetualQuoteInfo = () => <QuoteBlock rows={rows} />
