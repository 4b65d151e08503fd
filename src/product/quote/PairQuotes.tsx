import { observer } from 'mobx-react-lite'
import type { usePair } from '../usePair'
import { QuoteBlock } from './QuoteBlock'
import { changes, priceLimit, quoted, tradedValue } from './quoteFigures'

/** The day and the changes of a margin or spot product, from its quote row and its card. */
export const PairQuotes = observer(({ code, card, list, followRows }: ReturnType<typeof usePair>) => {
  if (!code) return null
  const quote = list.findByCode(code)
  const row = () => {
    followRows()
    return quote
  }
  const day = [
    { titleKey: 'tradeSheet.contract.high24h', read: () => priceLimit(row().max, card?.priceDigit) },
    { titleKey: 'tradeSheet.contract.low24h', read: () => priceLimit(row().min, card?.priceDigit) },
    {
      titleKey: 'tradeSheet.contract.vol24h',
      unit: `(${card?.config.currency || 'USDT'})`,
      read: () => tradedValue(row().price, row().total),
    },
  ]
  return <QuoteBlock rows={[day, changes(() => quoted(card), row)]} />
})
