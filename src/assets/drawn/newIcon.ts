/*
 * Composes the shortcut pictures as SVG texts when the module loads. Their light lines and cyan
 * accents are fixed in the text, so these shapes don't follow the caller's colour.
 */
import { cyan, light } from './colors'
import { fitted, type Shape } from './line'
import { marks } from './marks'
import { things } from './things'
import { twoTone } from './twoTone'

/**
 * The grid takes 30 of the 35 points, which leaves a margin of 2.5 on each side. A grid of 30 also
 * makes `twoTone` choose the weight 1.75.
 */
const button = (shape: Shape) => twoTone(shape, 35, 30)

/** Pictures of the shortcut buttons, read by the button's key. */
export const newIcon: Record<string, string> = {
  margin: button(marks.candles),
  perpetual: button(things.infinity),
  binary: button(things.upDown),
  spot: button(things.coins),
  demoTrading: button(marks.monitor),
  deposit: button(things.deposit),
  c2c: button(things.users),
  buyCrypto: button(things.card),
  withdraw: button(things.withdraw),
  transfer: button(marks.transfer),
  history: button(things.history),
  financialEarn: fitted(things.coinInHand, 28, 24, { color: light, accent: cyan, weight: 1.75 }),
  rewards: button(things.gift),
  referral: button(things.userPlus),
  binaryPrize: button(things.trophy),
  support: button(things.headset),
  faq: button(marks.question),
  about: button(marks.info),
  announcement: button(things.megaphone),
  more: button(marks.grid),
}
