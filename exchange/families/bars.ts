/*
 * Turns an instrument's bars into parallel columns, where one index means the same bar in each.
 * Callers use seconds and the tape milliseconds, hence the factor of 1000 both ways.
 */
import { Refusal } from '../http'
import type { Instrument } from '../market/Instrument'
import type { Period } from '../market/Tape'

/**
 * Numbers are minutes, so D becomes 1440. Weeks and months keep symbols.
 */
const periods: Record<string, Period> = {
  1: 1,
  5: 5,
  15: 15,
  30: 30,
  60: 60,
  120: 120,
  240: 240,
  D: 1440,
  W: 'W',
  M: 'M',
}

/** A product's bars as columns. Times are seconds. */
export function barColumns({ tape, product }: Instrument, resolution: string, from: number, to: number) {
  const period = periods[resolution]
  if (!period) throw new Refusal('Unknown resolution')
  // The negated test also refuses NaN; equal bounds are allowed.
  if (!(from <= to)) throw new Refusal('No such span of time')
  const bars = tape.bars(period, from * 1000, to * 1000)
  // Rounds to the product's digits, then returns to a number: with two digits 1.239 becomes 1.24.
  const prices = (name: 'open' | 'high' | 'low' | 'close') =>
    bars.map((bar) => Number(bar[name].toFixed(product.priceDigit)))
  return {
    s: bars.length ? 'ok' : 'no_data',
    t: bars.map(({ time }) => time / 1000),
    o: prices('open'),
    h: prices('high'),
    l: prices('low'),
    c: prices('close'),
    v: bars.map(({ volume }) => Number(volume.toFixed(4))),
  }
}
