/*
 * Builds the drawings that `Svgs` gathers by group. `icon`, `dialog` and `button` turn a grid
 * shape into a drawing and leave the main colour to the caller. The sizes here set the proportions
 * only, since `Picture` replaces width and height with those of the caller.
 */
import { badge } from '../drawn/badge'
import { drawing } from '../drawn/Drawing'
import { fitted, gridded, type Shape } from '../drawn/line'
import { marks } from '../drawn/marks'
import { solid } from '../drawn/solid'
import { star } from '../drawn/star'
import { things } from '../drawn/things'
import { Icons } from '../Icons'
import { button } from './button'

/**
 * The line stays 1.5 thick at every size, so a small size looks heavier once enlarged:
 * `sheet.chart`, made at 13 and shown at 26, gets a line of 3.
 */
const icon = (shape: Shape, size: number) => drawing(gridded(shape, size))
/**
 * A grid of 56 in a picture of 60 leaves a margin of 2 on each side.
 */
const dialog = (shape: Shape) => drawing(gridded(shape, 60, { weight: 2.5 }, 56))

export const address = {
  copy: drawing(fitted(marks.copy, 12, 12, { weight: 1.2 })),
  del: dialog(marks.statementGone),
}

export const drawer = { notification: dialog(things.bell) }

/**
 * `home.new` takes all three and `earn` takes two, so a change here shows in both. With a grid of
 * 26 the 23-wide `transfer` has a margin of -1.5: its lines are as large as its neighbours', with
 * less space around them.
 */
const funds = {
  deposit: button(things.deposit, 30, 26),
  transfer: button(marks.transfer, 23, 26),
  buyCrypto: button(things.card, 30, 26),
}

export const earn = {
  depositCrypto: funds.deposit,
  transfer: button(marks.transfer, 30, 26),
  buyCrypto: funds.buyCrypto,
  earn: button(things.coinInHand, 22),
}

export const home = {
  comingSoon: dialog(things.rocket),
  new: { ...funds, history: button(things.history, 26) },
}

/**
 * `down` and `back` wrap texts that leave their fill open, so they take the caller's colour.
 * `blueSelected` fixes only its tick; the disc is the caller's too.
 */
export const other = {
  down: drawing(Icons.down),
  back: drawing(Icons.back),
  close: icon(marks.cross, 16),
  blueSelected: drawing(badge('tick', '#121212')),
  dashboard: drawing(gridded(marks.dashboard, 18, { color: '#eee' })),
  emptyBox: drawing(gridded(things.box, 71, { weight: 2 }, 60)),
  favor: drawing(star),
  sortDown: drawing(gridded(marks.sort, 17)),
  notice: dialog(marks.alert),
  arrowRight: drawing(fitted(marks.chevronRight, 12, 12)),
}

export const product = {
  position: icon(marks.statement, 16),
  vector: drawing(
    solid(
      7,
      7,
      'M.5 1.471A.6.6 0 0 1 1.368.934l4.059 2.029a.6.6 0 0 1 0 1.074L1.368 6.066A.6.6 0 0 1 .5 5.529z',
    ),
  ),
}

export const security = {
  password: icon(things.lock, 18),
  loginPassword: icon(things.shieldKey, 18),
  phone: icon(things.phone, 18),
  email: icon(things.mail, 18),
  kyc: icon(things.idCard, 18),
  book: icon(marks.link, 18),
  deleteAccount: icon(things.userCross, 18),
  pc: icon(things.laptop, 18),
  mobile: icon(things.phone, 18),
  verified: icon(marks.check, 21),
}

export const sheet = {
  sidebar: icon(marks.menu, 15),
  orderbook: icon(marks.depth, 23),
  wallet: icon(things.wallet, 20),
  chart: icon(marks.chart, 13),
}

/**
 * `login` and `loginActive` have the same shape, so only the caller's colour can tell them apart.
 */
export const tabbar = {
  assets: icon(things.wallet, 24),
  login: icon(things.user, 24),
  loginActive: icon(things.user, 24),
  market: icon(marks.chart, 24),
  trade: icon(marks.candles, 24),
}
