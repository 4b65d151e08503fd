import { fitted } from './drawn/line'
import { marks } from './drawn/marks'
import { things } from './drawn/things'

/** The pickers of wallet and assets. */
export const AssetIcons = {
  search: fitted(marks.search, 12, 12, { color: '#888', weight: 1.3 }),
  empty: fitted(things.box, 45.401, 44.478, { color: '#eee', weight: 1.75 }),
}
