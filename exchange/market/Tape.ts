import { random } from '../random'

export type Bar = { time: number; open: number; high: number; low: number; close: number; volume: number }
/** A length in minutes, or the calendar's week or month. */
export type Period = number | 'W' | 'M'

type Past = {
  /** The day before the exchange started, a price every five minutes, oldest first. */
  day: number[]
  dayVolume: number
  volatility: number
  seed: number
}

const minute = 60_000
const minutesPerDay = 1440
const oldest = 730 * minutesPerDay
/** 1970 began on a Thursday, and weeks begin on Monday. */
const firstMonday = 4 * minutesPerDay

/** The first minute of the bar that contains a given minute. */
function startOf(at: number, period: Period) {
  if (period === 'W') return at - ((at - firstMonday) % (7 * minutesPerDay))
  if (period !== 'M') return at - (at % period)
  const date = new Date(at * minute)
  return Date.UTC(date.getUTCFullYear(), date.getUTCMonth()) / minute
}

/** Jumps further than any bar is long, but never past the next bar. */
const nextOf = (start: number, period: Period) =>
  startOf(start + (period === 'W' ? 7 * minutesPerDay : period === 'M' ? 31 * minutesPerDay : period), period)

/**
 * One product's trading, minute by minute: real data since the start, and two earlier years that are
 * generated on demand. Every bar is summed from these minutes, so all resolutions agree.
 */
export class Tape {
  /**
   * The minute in which the generated history ends: the start, or the closing time if the market was closed
   * then.
   */
  private readonly opened: number
  private readonly live = new Map<number, Omit<Bar, 'time' | 'open'>>()
  /**
   * For each minute before the start, newest first: its close, and a random number from 0 to 1 for its other
   * figures.
   */
  private readonly closes: number[] = []
  private readonly chances: number[] = []
  private readonly random: () => number
  private readonly dayRange: [low: number, high: number]
  private volumeUnit = 0

  constructor(
    private readonly past: Past,
    private readonly closedSince: (time: number) => number | undefined,
  ) {
    this.opened = Math.floor((closedSince(Date.now()) ?? Date.now()) / minute)
    this.random = random(past.seed)
    this.dayRange = [Math.min(...past.day), Math.max(...past.day)]
  }

  record(time: number, price: number, size: number) {
    const at = Math.max(this.opened, Math.floor(time / minute))
    const { high = price, low = price, volume = 0 } = this.live.get(at) ?? {}
    this.live.set(at, {
      high: Math.max(high, price),
      low: Math.min(low, price),
      close: price,
      volume: volume + size,
    })
  }

  /** The bars that begin between two times, in milliseconds. A closed market has none. */
  bars(period: Period, from: number, to: number, now = Date.now()): Bar[] {
    const current = Math.max(this.opened, Math.floor(now / minute))
    const first = Math.max(Math.ceil(from / minute), this.opened - oldest)
    const last = Math.min(Math.floor(to / minute), current)
    if (first > last) return []
    let start = startOf(first, period) < first ? nextOf(startOf(first, period), period) : first
    this.makeUp(this.opened - start + 1)
    let open = this.closeBefore(start)
    const bars: Bar[] = []
    for (; start <= last; start = nextOf(start, period)) {
      const bar = { time: start * minute, open, high: open, low: open, close: open, volume: 0 }
      const end = Math.min(nextOf(start, period), current + 1)
      let wasOpen = false
      for (let at = start; at < end; at += 1) {
        if (this.closedSince(at * minute) !== undefined) continue
        wasOpen = true
        const traded = at < this.opened ? this.pastMinute(this.opened - 1 - at) : this.live.get(at)
        if (!traded) continue
        bar.high = Math.max(bar.high, traded.high)
        bar.low = Math.min(bar.low, traded.low)
        bar.close = traded.close
        bar.volume += traded.volume
      }
      if (wasOpen) bars.push(bar)
      open = bar.close
    }
    return bars
  }

  private closeBefore(start: number) {
    for (let at = start - 1; at >= this.opened; at -= 1) {
      const traded = this.live.get(at)
      if (traded) return traded.close
    }
    return this.closes[Math.max(0, this.opened - start)]!
  }

  private pastMinute(age: number) {
    const [close, open, chance] = [this.closes[age]!, this.closes[age + 1]!, this.chances[age]!]
    const wick = close * 0.0005 * this.past.volatility
    const [low, high] = age < minutesPerDay ? this.dayRange : [0, Infinity]
    return {
      close,
      high: Math.min(high, Math.max(open, close) + wick * chance ** 2),
      low: Math.max(low, Math.min(open, close) - wick * ((chance * 100) % 1) ** 2),
      volume: this.volumeUnit * this.activity(age),
    }
  }

  /** Busy and quiet hours and weeks, and more trade where the price jumps. */
  private activity(age: number) {
    const jump = Math.abs(this.closes[age]! / this.closes[age + 1]! - 1) / (0.0007 * this.past.volatility)
    const tide = Math.exp(
      0.5 * Math.sin(age / 37) +
        0.4 * Math.sin(age / 229) +
        0.3 * Math.sin(age / 1811) +
        0.3 * Math.sin(age / 17389),
    )
    return tide * (0.2 + this.chances[age]! + jump)
  }

  private makeUp(minutes: number) {
    const { day, dayVolume, volatility } = this.past
    const [low, high] = this.dayRange
    const noise = () => (this.random() + this.random() - 1) * 0.0016 * volatility
    for (let age = this.closes.length; age <= Math.max(minutes, minutesPerDay); age += 1) {
      const point = Math.max(0, day.length - 1 - Math.floor(age / 5))
      const [later, earlier] = [day[point]!, day[point - 1] ?? day[0]!]
      if (age < minutesPerDay) {
        const between = (later + ((earlier - later) * (age % 5)) / 5) * (1 + (age % 5 ? noise() / 2 : 0))
        this.closes.push(Math.min(high, Math.max(low, between)))
      } else {
        const next = this.closes[age - 1]!
        // Pulled slowly toward a lower price, so that the long history stays realistic.
        this.closes.push(
          age === minutesPerDay ? day[0]! : next * (1 + noise()) + (day[0]! * 0.8 - next) / 300_000,
        )
      }
      this.chances.push(this.random())
    }
    this.volumeUnit ||=
      dayVolume /
      Array.from({ length: minutesPerDay }, (_, age) => this.activity(age)).reduce((a, b) => a + b)
  }
}
