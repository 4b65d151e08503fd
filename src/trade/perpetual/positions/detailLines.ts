/*
 * Builds label and text pairs for a detail page, with every label looked up under the page's own
 * translation keys.
 */
import type { TFunction } from 'i18next'
import { type FigureOptions, figure } from '@/core/numbers/figure'
import type { Figure } from '@/core/numbers/math'
import { TimeZone } from '@/core/time/TimeZone'
import type { Line } from '../../sheet/detail/DetailLine'

/** Makes the lines of a detail page. `page` names its texts, `crypto` is the contract's base coin. */
export function detailLines(t: TFunction, page: string, crypto: string) {
  const text = (key: string) => t(`tradeSheet.perpetual.${page}.${key}`, { crypto })
  return {
    text,
    // Options are spread last, so a digits entry in them overrides the digits argument.
    figure: (key: string, value: Figure, digits = 0, options?: FigureOptions): Line => ({
      label: text(key),
      text: figure(value, { digits, ...options }),
    }),
    // A missing value leaves isNegative undefined, neither gain nor loss; -1.5 gives true and 0
    // gives false.
    profit: (key: string, value: Figure, digits = 0): Line => ({
      label: text(key),
      text: figure(value, { digits, signed: true }),
      isNegative: value === undefined || value === null ? undefined : Number(value) < 0,
    }),
    time: (key: string, time: number): Line => ({
      label: text(key),
      text: time ? TimeZone.formatTime(time) : '--',
    }),
    // An id of 0 is shown but can't be copied.
    id: (key: string, id?: string | number | null): Line => ({
      label: text(key),
      text: id ?? '--',
      isCopy: !!id,
    }),
  }
}
