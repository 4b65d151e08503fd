import { groupText, plainText, type RoundMode, roundText } from './decimalText'
import type { Figure } from './math'

export type FigureOptions = {
  /** Decimals. Without them the figure is written as it is held. */
  digits?: number
  /** Cut toward zero by default. */
  round?: RoundMode
  /** Drops trailing zeros. */
  trim?: boolean
  /** Thousands separators; true by default. */
  commas?: boolean
  /** Adds "+" if the figure is above zero after rounding. */
  signed?: boolean
  /** Goes between the sign and the digits: -$1.00. */
  prefix?: string
  suffix?: string
  /** Shown for a non-number: a text without prefix or suffix ("--" by default), or 0 to format it as zero. */
  missing?: string | 0
}

/** A figure as the user reads it: never with an exponent, and never a zero with a sign. */
export function figure(value: Figure, options: FigureOptions = {}): string {
  const { digits, round = 'TRUNC', trim = false, commas = true, signed = false } = options
  const { prefix = '', suffix = '', missing = '--' } = options
  const held = value === '' ? undefined : plainText(value)
  if (held === undefined && missing !== 0) return missing
  const plain = held ?? '0'
  const text = roundText(plain, digits ?? plain.split('.')[1]?.length ?? 0, round, !trim)
  const size = text.replace('-', '')
  const plus = signed && /[1-9]/.test(size) ? '+' : ''
  return `${size === text ? plus : '-'}${prefix}${commas ? groupText(size) : size}${suffix}`
}
