/*
 * Builds the shared icon table once, when the module loads. Simple shapes are solid paths written
 * here, while the others take a shared drawing and give it a size, colours or a badge. The bars
 * helper takes a thickness and then one flat list of x, y pairs per line, all in the units of the
 * icon's box. It yields path text, so its result can also be appended to a handwritten path, as
 * the arrowhead of the reload icon is. The two sort arrows share one box and mirror each other:
 * their y values run 2.9, 0.85, 2.9 and 0.85, 2.9, 0.85.
 */
import { badge } from './drawn/badge'
import { brandLogo } from './drawn/brand'
import { grey } from './drawn/colors'
import { fitted, gridded } from './drawn/line'
import { marks } from './drawn/marks'
import { bars, cross, solid } from './drawn/solid'
import { star } from './drawn/star'
import { things } from './drawn/things'
import { twoTone } from './drawn/twoTone'

/**
 * One badge stands under two keys of the table, so a change of its colours here shows in both. The
 * blue variant is a separate badge and has to be changed on its own.
 */
const selected = badge('tick', '#292929', '#d67e25')

/** The general icon table. */
export const Icons = {
  close: solid(18, 18, cross),
  back: solid(7.41, 11.999, bars(1.6, [6.2, 0.9, 1.1, 6, 6.2, 11.1])),
  right: solid(4.58, 7, bars(1.2, [0.9, 0.8, 3.6, 3.5, 0.9, 6.2])),
  down: solid(5, 3.333, 'M.42.56A.35.35 0 0 1 .7 0h3.6a.35.35 0 0 1 .28.56l-1.8 2.4a.35.35 0 0 1-.56 0z'),
  upSort: solid(5.711, 3.736, bars(1.1, [0.8, 2.9, 2.855, 0.85, 4.911, 2.9])),
  downSort: solid(5.711, 3.736, bars(1.1, [0.8, 0.85, 2.855, 2.9, 4.911, 0.85])),
  favor: star,
  filter: solid(
    18,
    18,
    bars(
      1.5,
      [2, 4, 7.5, 4],
      [10.5, 2.2, 10.5, 5.8],
      [10.5, 4, 16, 4],
      [2, 9, 6, 9],
      [6, 7.2, 6, 10.8],
      [9, 9, 16, 9],
      [2, 14, 9, 14],
      [12, 12.2, 12, 15.8],
      [12, 14, 16, 14],
    ),
  ),
  reload: solid(
    11.992,
    12,
    `M11.55 6a5.55 5.55 0 1 1-1.426-3.714.65.65 0 0 1-.966.87A4.25 4.25 0 1 0 10.25 6a.65.65 0 0 1 1.3 0z${bars(1.3, [10.9, 0.8, 10.9, 3.7, 8, 3.7])}`,
  ),
  selected,
  tick_1_icon: selected,
  blueSelected: badge('tick', '#121212', '#00a5ff'),
  eyeOn: fitted(marks.eye, 19.5, 14.591, { color: '#00f2ed' }),
  eyeOff: fitted(marks.eyeOff, 20.121, 20.121, { color: grey }),
  transfer: fitted(marks.transfer, 13.5, 11.06, { color: '#eee', weight: 1.3 }),
  share: fitted(marks.share, 10.8, 12, { color: grey, weight: 1 }),
  privacyPolicy: fitted(things.pageWithShield, 15.941, 17.749, { color: grey }),
  riskWarning: fitted(marks.warning, 17.574, 15.219, { color: '#939393' }),
  userAgreement: fitted(things.pageWithPerson, 14.306, 18, { color: grey }),
  yavro: brandLogo,
  referInv: twoTone(things.userPlus, 52, 40),
  referReg: twoTone(marks.candles, 52, 40),
  referEarn: twoTone(things.coinInHand, 52, 40),
  referArrow: fitted(marks.arrowRight, 9, 9, { color: grey, weight: 1.2 }),
  trumpy: twoTone(things.trophy, 32),
  referearning: twoTone(marks.coin, 24),
  referadd: twoTone(things.userPlus, 24),
  referdeposit: twoTone(things.deposit, 24),
  refertrade: twoTone(marks.candles, 24),
  threedot: solid(
    20,
    20,
    'M10 3a1.5 1.5 0 1 0 0 3 1.5 1.5 0 0 0 0-3zm0 5.5a1.5 1.5 0 1 0 0 3 1.5 1.5 0 0 0 0-3zm0 5.5a1.5 1.5 0 1 0 0 3 1.5 1.5 0 0 0 0-3z',
    grey,
  ),
  exclamation: badge('exclamation', '#191919', '#d67e25', 9),
  FaceID: twoTone(things.face, 35),
  emptyBox: gridded(things.box, 126, { color: grey, weight: 2.5 }, 100),
}
