/*
 * Composes two 134 × 124 pictures from shared parts when the module loads. Each defines its own
 * gradient first and refers to it by id, so an id must change in both places.
 */
import { blue, cyan, faint, gold, light, panel } from '../drawn/colors'
import { coin, dot, gradient, person, picture, spark } from './parts'

/**
 * The two short links come before the discs, so that the large disc hides the start of the upper
 * one. Dashes of 1 with round ends look like dots.
 */
export const referCover = picture(
  134,
  124,
  gradient('referCover', [20, 96], [76, 44]),
  `<circle cx="67" cy="62" r="47" stroke="${faint}" stroke-width="2" stroke-linecap="round" stroke-dasharray="1 7"/>`,
  `<path d="M62 48l18-6M73 78l11 5" stroke="${light}" stroke-width="2.5" stroke-linecap="round"/>`,
  dot(46, 66, 29, 'url(#referCover)'),
  person(46, 66, 1.55, '#fff'),
  `<circle cx="98" cy="36" r="19" fill="${panel}" stroke="${cyan}" stroke-width="2.5"/>`,
  person(98, 36, 1, light),
  coin(101, 90, 18),
  spark(72, 18, 4),
  spark(119, 66, 3.5, gold),
  dot(30, 24, 2.5, blue),
  dot(66, 108, 2.5, cyan),
)

const plate = `fill="${panel}" stroke="${light}" stroke-width="2.5"`

/**
 * The ribbon stays within the outlines, which reach 1.25 inwards: the lid spans 48 to 65 and its
 * ribbon 49.25 to 63.75.
 */
export const referBinaryPrize = picture(
  134,
  124,
  gradient('mysteryBox', [34, 108], [100, 60]),
  `<path d="M67 40V30M50 42l-8-12M84 42l8-12" stroke="${cyan}" stroke-width="2.5" stroke-linecap="round"/>`,
  coin(67, 16, 10),
  coin(35, 20, 8),
  coin(100, 19, 9),
  `<rect x="33" y="64" width="68" height="46" rx="5" ${plate}/>`,
  `<rect x="27" y="48" width="80" height="17" rx="4" ${plate}/>`,
  '<path fill="url(#mysteryBox)" d="M58 49.25h18v14.5H58zM58 66.25h18v42.5H58z"/>',
  '<path d="M62 82a5 5 0 1 1 7.5 4.3c-1.7 1-2.5 2-2.5 4M67 96.5h.01" stroke="#fff" stroke-width="3" stroke-linecap="round"/>',
  spark(15, 52, 3.5, gold),
  spark(120, 48, 4),
  dot(16, 88, 2.5, blue),
  dot(118, 86, 2.5, cyan),
)
