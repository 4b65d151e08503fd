import { compareShallow } from 'mobx'
import type { ListedOrder } from './orderTexts'

type Row = { item: ListedOrder }

/** The lists recreate their records on every quote, for a market price that no row shows. */
export const isSameOrder = (before: Row, after: Row) =>
  compareShallow({ ...before.item, marketPrice: 0 }, { ...after.item, marketPrice: 0 })
