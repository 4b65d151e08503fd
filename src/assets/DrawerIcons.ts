/*
 * Builds a table of icons at module load, most from shared drawings given a size and colour. The
 * logout icon alone is put together here from line segments.
 */
import { grey } from './drawn/colors'
import { fitted } from './drawn/line'
import { marks } from './drawn/marks'
import { bars, solid } from './drawn/solid'
import { things } from './drawn/things'

/**
 * Flat x, y pairs for a frame open on the right: it starts and ends at x 6.2. The arrow enters at
 * y 7.65, halfway between 0.75 and 14.55.
 */
const frame = [
  6.2, 0.75, 2.6, 0.75, 1.89, 0.89, 1.29, 1.29, 0.89, 1.89, 0.75, 2.6, 0.75, 12.7, 0.89, 13.41, 1.29, 14.01,
  1.89, 14.41, 2.6, 14.55, 6.2, 14.55,
]

/** The user's side menu. */
export const DrawerIcons = {
  aboutUs: fitted(marks.info, 17, 17, { color: grey }),
  logout: solid(17, 15.3, bars(1.5, frame, [5.8, 7.65, 16.2, 7.65], [12.2, 3.65, 16.2, 7.65, 12.2, 11.65])),
  notification: fitted(things.bell, 15.231, 18, { color: grey }),
  referral: fitted(things.gift, 17, 16.8, { color: '#999' }),
  security: fitted(things.shield, 15.1, 18.5, { color: grey }),
  addressBook: fitted(things.book, 17.5, 15.9, { color: grey }),
  camera: fitted(things.camera, 18, 15, { color: '#eee' }),
  copy: fitted(marks.copy, 10.364, 12, { color: '#eee', weight: 1.2 }),
}
