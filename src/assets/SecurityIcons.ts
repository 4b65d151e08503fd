import { badge } from './drawn/badge'
import { fitted } from './drawn/line'
import { things } from './drawn/things'

/** Whether a factor of the account is set, and the forgotten fund password. */
export const SecurityIcons = {
  verified: badge('tick', '#121212', '#00a5ff'),
  unverified: badge('exclamation', '#222', '#d67e25', 17.5),
  modal_password: fitted(things.padlock, 45.714, 60, { color: '#eee', weight: 2.5 }),
}
