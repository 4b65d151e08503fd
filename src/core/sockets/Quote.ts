import { action, makeObservable, observableRef } from 'mobx'
import { Storage } from '../Storage'
import { sleeplessTime } from '../timing/sleeplessTime'
import { ChartSubscriber } from './ChartSubscriber'
import { QuoteFilter } from './QuoteFilter'
import { Socket, type SocketOptions } from './Socket'

const commands = { beat: 3000, subscribe: 3001, unsubscribe: 3002, chart: 4001, unchart: 4002 } as const
const beatPeriod = 12000
/** Prices that have been silent for so long are asked for, and then they count as old. Milliseconds. */
const silence = { asked: 1500, old: 4000 }
/** After this long without the rows that were missed, those that come by themselves must do. Milliseconds. */
const longestCatchUp = 10_000
/** More heartbeats are under way only on a line that is too slow, or where answers get lost. */
const mostBeats = 3
/** After this long a heartbeat's answer has been lost. Milliseconds. */
const longestBeat = 20_000
const frameCommand = /"cmid"\s*:\s*"?(\d+)/
const cardSymbol = /"symbol\\"\s*:\s*\\"([^\\]*)/
const beat = String(commands.beat)
const rows = String(commands.subscribe)

/** A frame replaces the previous one of its stream. Trades and book changes don't, so they have no stream. */
function streamOf(text: string) {
  const command = frameCommand.exec(text)?.[1] ?? ''
  if (command === '6001' || command === '7001') return null
  return (command === '4001' && cardSymbol.exec(text)?.[1]) || command
}

function payloadOf(text: string): { cmid?: number; data?: string } {
  try {
    const { cmid, data } = JSON.parse(text) ?? {}
    return { cmid: Number(cmid), data: typeof data === 'string' ? data : undefined }
  } catch {
    return {}
  }
}

/** The newest row of each product. */
function joined(frames: string[]) {
  const latest = new Map<string, string>()
  for (const row of frames.join(';').split(';')) latest.set(row.slice(0, row.indexOf(',')), row)
  return [...latest.values()].join(';')
}

/**
 * The quote channel of the product engines. Its four fields hold the latest payload of each kind as received; the
 * engines react to their changes.
 */
export class Quote extends Socket {
  /** Quote rows, quote card, depth and recent trades. */
  data?: string = undefined
  quote?: string = undefined
  depth?: string = undefined
  turnover?: string = undefined
  private readonly chart: ChartSubscriber
  private readonly filter: QuoteFilter
  private subscription = ''
  /** The streams that were asked for and have not come yet: the rows, and the card of each product. */
  private readonly awaited = new Set<string>()
  /** Frames of rows that were held back. They have only the products that moved, so they go out with the next one. */
  private heldRows: string[] = []
  /** The codes that each holder of rows needs. */
  private readonly live = new Map<string, string[]>()
  /** When each stream last brought prices. */
  private readonly times = new Map<string, number>()
  private catchUpTime = Number.NEGATIVE_INFINITY
  /** When the heartbeats under way were sent, and the last one that has been answered. */
  private beatTimes: number[] = []
  private answeredBeatTime = Number.NEGATIVE_INFINITY

  constructor(options: SocketOptions, path?: string) {
    super(options)
    makeObservable(this, {
      data: observableRef,
      quote: observableRef,
      depth: observableRef,
      turnover: observableRef,
      onData: action,
      onQuote: action,
      onDepth: action,
      onTurnover: action,
    })
    if (path) this.query = path
    // A heartbeat tells nothing, and trades and changes of a book can't be asked for again.
    this.filter = new QuoteFilter(this.key, (stream) => stream && stream !== beat && this.miss())
    this.chart = new ChartSubscriber((command, symbols) => {
      for (const code of symbols.split(',')) {
        this.awaited[command === 'chart' ? 'add' : 'delete'](code)
        // A product that was left keeps its last price: opened again, it waits for a new one.
        if (command === 'unchart') this.times.delete(code)
      }
      this.emit({ cmid: commands[command], symbols, ...(command === 'chart' && { r: '1' }) })
    })
    this.open()
  }

  /** Whether the prices on the screen are those of the moment. A channel may answer heartbeats and bring no prices. */
  get isHeard() {
    const isCatchingUp = this.awaited.has(rows) && sleeplessTime() - this.catchUpTime < longestCatchUp
    return this.isOpen && !isCatchingUp && this.silentFor < silence.old && this.lag < silence.old
  }

  /** How old the prices that come may be at most: on a slow line each has been under way for some time. */
  private get lag() {
    return sleeplessTime() - this.answeredBeatTime
  }

  /** For how long the quietest of the products in use has brought no price. */
  private get silentFor() {
    const streams = this.chart.codes.length ? this.chart.codes : this.subscription ? [rows] : []
    const oldest = Math.min(...streams.map((stream) => this.times.get(stream) ?? Number.NEGATIVE_INFINITY))
    return sleeplessTime() - oldest
  }

  /** Subscribes to the quote rows of codes joined by ",", until the key releases them. */
  subscribe(codes: string, key: string) {
    this.live.set(key, codes.split(',').filter(Boolean))
    this.followHolders()
  }

  unsubscribe(key: string) {
    this.live.delete(key)
    if (this.live.size) return this.followHolders()
    this.emit({ cmid: commands.unsubscribe, symbols: this.subscription })
    this.subscription = ''
  }

  chartSubscribe(code: string) {
    this.chart.subscribe(code)
  }

  hasChart(code: string) {
    return this.chart.has(code)
  }

  chartUnsubscribe(code: string) {
    this.chart.unsubscribe(code)
  }

  onData(text: string) {
    this.data = text
  }

  onQuote(text: string) {
    this.quote = text
  }

  onDepth(text: string) {
    this.depth = text
  }

  onTurnover(text: string) {
    this.turnover = text
  }

  protected override onopen() {
    if (this.try > 0) this.catchUp()
    super.onopen()
    this.beatTimes = []
    this.answeredBeatTime = Number.NEGATIVE_INFINITY
    this.startBeat(beatPeriod, this.sendBeat, () => {
      if (!this.isSeen()) return
      this.sendBeat()
      if (this.silentFor > silence.asked) this.askForPrices()
    })
  }

  /** The answers don't say which one they belong to, but come in the same order. */
  private readonly sendBeat = () => {
    const now = sleeplessTime()
    if (this.beatTimes.length >= mostBeats) {
      if (now - this.beatTimes.at(-1)! < longestBeat) return
      this.beatTimes = []
    }
    this.beatTimes.push(now)
    this.emit({ cmid: commands.beat })
  }

  protected override isSeen() {
    return this.filter.isInSight()
  }

  protected override onmessage({ data: text }: MessageEvent) {
    const stream = streamOf(text)
    if (stream === beat) this.answeredBeatTime = this.beatTimes.shift() ?? this.answeredBeatTime
    // What was asked for always passes: a rarely traded product may send nothing else for a long time.
    if (stream && !Storage.getIsInBackground() && this.awaited.delete(stream)) {
      this.filter.forget(stream)
      if (stream === rows) this.heldRows = []
      this.take(text, stream)
    } else if (this.filter.passes(stream, () => this.take(text, stream))) this.take(text, stream)
    else if (stream === rows && this.filter.isInSight()) this.heldRows.push(text)
  }

  private take(text: string, stream: string | null) {
    const { cmid, data } = payloadOf(text)
    if (!data) return
    if (stream) this.times.set(stream, sleeplessTime())
    if (cmid === 3001) this.onData(this.withHeld(data))
    else if (cmid === 4001) this.onQuote(data)
    else if (cmid === 7001) this.onDepth(data)
    else if (cmid === 6001) this.onTurnover(data)
  }

  private withHeld(data: string) {
    if (!this.heldRows.length) return data
    const held = this.heldRows.flatMap((text) => payloadOf(text).data ?? [])
    this.heldRows = []
    return joined([...held, data])
  }

  protected override catchUp() {
    super.catchUp()
    this.catchUpTime = sleeplessTime()
    this.times.clear()
    this.chart.reopen()
    if (this.subscription) this.askForRows()
  }

  /** The answers tell a quiet market from a dead channel. Order forms show the cards. */
  private askForPrices() {
    if (this.chart.codes.length) this.chart.reopen()
    else this.askForRows()
  }

  /** Two engines may share the channel, and for the server a new subscription replaces the last one. */
  private followHolders() {
    const codes = [...new Set([...this.live.values()].flat())].join(',')
    if (this.subscription === codes && codes) return
    this.subscription = codes
    this.askForRows()
  }

  private askForRows() {
    this.awaited.add(rows)
    this.emit({ cmid: commands.subscribe, symbols: this.subscription })
  }
}
