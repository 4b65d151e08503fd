import { action, createAtom, makeObservable, observableRef } from 'mobx'
import { Storage } from '../Storage'
import { sleeplessTime } from '../timing/sleeplessTime'
import { ChartSubscriber } from './ChartSubscriber'
import { QuoteFilter } from './QuoteFilter'
import { Socket, type SocketOptions } from './Socket'

const commands = { beat: 3000, subscribe: 3001, unsubscribe: 3002, chart: 4001, unchart: 4002 } as const
const beatPeriod = 12000
/** After this long without the prices that were asked for, those that are there must do. Milliseconds. */
const longestWait = 3000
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
  /** The streams that have not come yet, the rows and the card of each product, with the time when they were asked for. */
  private readonly awaited = new Map<string, number>()
  /** Reports when one of them has come, so that whoever shows `isLive` looks again. */
  private readonly answers = createAtom('answers')
  /** Frames of rows that were held back. They have only the products that moved, so they go out with the next one. */
  private heldRows: string[] = []
  /** The codes that each holder of rows needs. */
  private readonly holders = new Map<string, string[]>()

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
        if (command === 'chart') this.awaited.set(code, sleeplessTime())
        else this.awaited.delete(code)
      }
      this.emit({ cmid: commands[command], symbols, ...(command === 'chart' && { r: '1' }) })
    })
    this.open()
  }

  /** Whether the last prices still hold, however old those of a quiet product are. */
  get isLive() {
    this.answers.reportObserved()
    const now = sleeplessTime()
    const isWaiting = [...this.awaited.values()].some((askedAt) => now - askedAt < longestWait)
    return this.isOpen && !this.isSilent && !isWaiting
  }

  /** Subscribes to the quote rows of codes joined by ",", until the key releases them. */
  subscribe(codes: string, key: string) {
    this.holders.set(key, codes.split(',').filter(Boolean))
    this.followHolders()
  }

  unsubscribe(key: string) {
    this.holders.delete(key)
    if (this.holders.size) return this.followHolders()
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
    if (this.try > 0) this.askAgain()
    super.onopen()
    this.startBeat(beatPeriod, () => this.emit({ cmid: commands.beat }))
  }

  protected override isSeen() {
    return this.filter.isInSight()
  }

  protected override onmessage({ data: text }: MessageEvent) {
    const stream = streamOf(text)
    // What was asked for always passes: a rarely traded product may send nothing else for a long time.
    if (stream && !Storage.getIsInBackground() && this.awaited.delete(stream)) {
      this.filter.forget(stream)
      this.take(text)
      this.answers.reportChanged()
    } else if (this.filter.passes(stream, () => this.take(text))) this.take(text)
    else if (stream === rows && this.filter.isInSight()) this.heldRows.push(text)
  }

  private take(text: string) {
    const { cmid, data } = payloadOf(text)
    if (!data) return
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
    // A new connection asks anyway.
    if (!this.isOpen) return
    // The server doesn't answer a subscription that it has.
    for (const symbols of this.chart.codes) this.emit({ cmid: commands.unchart, symbols })
    if (this.subscription) this.emit({ cmid: commands.unsubscribe, symbols: this.subscription })
    this.askAgain()
  }

  private askAgain() {
    this.chart.reopen()
    if (this.subscription) this.askForRows()
  }

  /** Two engines may share the channel, and for the server a new subscription replaces the last one. */
  private followHolders() {
    const known = new Set(this.subscription.split(','))
    const codes = [...new Set([...this.holders.values()].flat())]
    const symbols = codes.join(',')
    if (this.subscription === symbols && symbols) return
    this.subscription = symbols
    // The answer has the rows of the new ones.
    if (codes.some((code) => !known.has(code))) this.askForRows()
    else this.emit({ cmid: commands.subscribe, symbols })
  }

  private askForRows() {
    this.awaited.set(rows, sleeplessTime())
    this.emit({ cmid: commands.subscribe, symbols: this.subscription })
  }
}
