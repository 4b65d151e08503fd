/*
 * Builds drawings for asset screens from shared shapes, badges and the gauge. Shapes without a
 * colour take the caller's; those with one keep it.
 */
import { badge } from '../drawn/badge'
import { drawing } from '../drawn/Drawing'
import { gauge, needle } from '../drawn/gauge'
import { fitted, gridded, svg } from '../drawn/line'
import { marks } from '../drawn/marks'
import { things } from '../drawn/things'
import { button } from './button'

/**
 * The radius 6.75 plus half the stroke, 0.75, makes 7.5, so the ring just fills the 15 × 15
 * picture. The group's `stroke="none"` keeps an outline off the dot.
 */
const radio = (color: string, dot = '') =>
  drawing(
    svg(
      15,
      15,
      `<g stroke="none"><circle cx="7.5" cy="7.5" r="6.75" fill="none" stroke="${color}" stroke-width="1.5"/>${dot}</g>`,
    ),
  )

/**
 * The empty disc colour leaves the badges' discs to the caller. `bxScan` puts a grid of 20 in a
 * picture of 18, so its margin is -1 and the shape looks larger.
 */
export const assets = {
  success: drawing(badge('tick', '#eee', '', 12)),
  fail: drawing(badge('cross', '#eee', '', 12)),
  pending: drawing(badge('hands', '#eee', '', 12)),
  color2: {
    buy: button(things.card, 20),
    deposit: button(things.deposit, 22),
    withdraw: button(things.withdraw, 20),
    transfer: button(marks.transfer, 19),
    history: button(things.history, 26),
    market: button(marks.chart, 22),
    position: button(marks.statement, 22),
    trade: button(marks.candles, 22),
    info: button(marks.info, 22),
  },
  risk_gauge_container: drawing(gauge),
  risk_gauge_pin: drawing(needle),
  bonus_bonsai: drawing(gridded(things.sprout, 18, { color: '#888' })),
  bxScan: drawing(gridded(marks.scan, 18, {}, 20)),
  cloneLine: drawing(gridded(things.contacts, 18)),
  change: drawing(fitted(marks.swapVertical, 9.18, 9.18, { weight: 1.2 })),
  buy_selected_icon: radio('#00a5ff', '<circle cx="7.5" cy="7.5" r="3.5" fill="#00a5ff"/>'),
  buy_unselected_icon: radio('#5c5c5c'),
  search: drawing(fitted(marks.search, 12, 12, { color: '#888', weight: 1.3 })),
}
