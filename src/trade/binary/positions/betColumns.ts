import type { Column } from '../rounds/BetRow'

export const betColumns: Column[] = [
  { title: 'tradeSheet.options.price', flex: 66, align: 'flex-start' },
  { title: 'tradeSheet.options.type', flex: 30, align: 'center' },
  { title: 'tradeSheet.options.rate', flex: 38, align: 'center' },
  { title: 'tradeSheet.options.invest', flex: 44, align: 'flex-end' },
  { title: 'tradeSheet.options.mantissa', flex: 70, align: 'center' },
  { title: 'tradeSheet.options.payout', flex: 90, align: 'flex-end' },
]
