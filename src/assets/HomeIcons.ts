/*
 * Gathers icons from three sources into one table when the module loads: shared drawings given a
 * size, colour and weight, a solid brand mark, and finished pictures that are passed on as they
 * are.
 */
import { brandMark } from './drawn/brand'
import { fitted } from './drawn/line'
import { marks } from './drawn/marks'
import { newIcon } from './drawn/newIcon'
import { solid } from './drawn/solid'
import { things } from './drawn/things'
import { referBinaryPrize, referCover } from './pictures/referral'

export const HomeIcons = {
  notice: fitted(things.megaphoneTilted, 13.828, 13.759, { color: '#ededed', weight: 1.15 }),
  list: fitted(marks.list, 19.5, 12.178, { color: '#fafafa', weight: 1.6 }),
  referCover,
  referBinaryPrize,
  referArrow: fitted(marks.chevronRight, 6, 10, { color: '#00a5ff' }),
  yavroWhiteIcon: solid(149, 75.34, brandMark),
  newIcon,
}
