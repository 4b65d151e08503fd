import type { Column } from '../rounds/BetRow'

/** The column widths fit nine digits and the largest payout on a screen 360 wide. */
export const betColumns: Column[] = [
  { title: 'tradeSheet.options.price', flex: 66, align: 'flex-start' },
  { title: 'tradeSheet.options.type', flex: 27, align: 'center' },
  { title: 'tradeSheet.options.rate', flex: 34, align: 'center' },
  { title: 'tradeSheet.options.invest', flex: 43, align: 'flex-end' },
  { title: 'tradeSheet.options.mantissa', flex: 67, align: 'center' },
  { title: 'tradeSheet.options.payout', flex: 78, align: 'flex-end' },
]
