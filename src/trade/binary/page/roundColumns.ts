import { popupWindow } from '../../shared/popupWindow'
import type { Column } from '../rounds/BetRow'

/** The page has wider margins than the trade sheets, which draw the same rows. */
export const roundInset = 20 - popupWindow.gutter

export const roundColumns: Column[] = [
  { title: 'options.trade.price', flex: 90, align: 'flex-start' },
  { title: 'options.trade.type', flex: 45, align: 'center' },
  { title: 'options.trade.rate', flex: 55, align: 'center' },
  { title: 'options.trade.amount', flex: 65, align: 'flex-end' },
  { title: 'options.trade.id', flex: 90, align: 'flex-end' },
]
