import { fitted } from './drawn/line'
import { marks } from './drawn/marks'
import { cross, solid } from './drawn/solid'
import { things } from './drawn/things'

/** Drawn at their own size in dialogs and in the address book. */
export const ModalIcons = {
  close: solid(18, 18, cross, '#888'),
  del: fitted(things.trash, 12, 12, { color: '#434343', weight: 1.2 }),
  copy: fitted(marks.copy, 10.364, 12, { color: '#888', weight: 1.2 }),
}
