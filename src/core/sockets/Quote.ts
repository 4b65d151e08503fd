import { action, makeObservable, observableRef } from 'mobx'
import { Storage } from '../Storage'
import { ChartSubscriber } from './ChartSubscriber'
import { QuoteFilter } from './QuoteFilter'
import { Socket, type SocketOptions } from './Socket'

const commands = { beat: 3000, subscribe: 3001, unsubscribe: 3002, chart: 4001, unchart: 4002 } as const
const beatPeriod = 12000
const rowFrame = /"cmid"\s*:\s*"?3001\b/
const frameCommand = /"cmid"\s*:\s*"?(\d+)/
const cardSymbol = /"symbol\\"\s*:\s*\\"([^\\]*)/

/** A frame replaces the previous one of its stream. Trades and book changes don't, so they have no stream. */
function streamOf(text: string) {
  const command = frameCommand.exec(text)?.[1] ?? ''
  if (command === '6001' || command === '7001') return null
  return (command === '4001' && cardSymbol.exec(text)?.[1]) || command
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
  /** Rows that were asked for and have not come yet. */
  private isAwaitingRows = false
  /** Products whose card was asked for and has not come yet. */
  private readonly awaitedCards = new Set<string>()
  private readonly live = new Set<string>()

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
    this.filter = new QuoteFilter(this.key)
    this.chart = new ChartSubscriber((command, symbols) =>
      this.emit({ cmid: commands[command], symbols, ...(command === 'chart' && { r: '1' }) }),
    )
    this.open()
  }

  /**
   * Subscribes to the quote rows of codes joined by ",", while any key holds them. New codes replace the old
   * ones.
   */
  subscribe(codes: string, key?: string) {
    if (key) this.live.add(key)
    if (this.subscription === codes && codes) return
    this.subscription = codes
    this.askForRows()
  }

  unsubscribe(key?: string) {
    if (key) this.live.delete(key)
    if (this.live.size) return
    this.emit({ cmid: commands.unsubscribe, symbols: this.subscription })
    this.subscription = ''
  }

  chartSubscribe(code: string) {
    if (!this.chart.has(code)) this.awaitedCards.add(code)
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
    this.startBeat(beatPeriod, () => this.emit({ cmid: commands.beat }))
  }

  protected override onmessage({ data: text }: MessageEvent) {
    if (Storage.getIsInBackground()) {
      this.hasMissed = true
      return
    }
    const stream = streamOf(text)
    if (this.isFirstAnswer(text, stream)) this.filter.forget(stream ?? '')
    else if (!this.filter.passes(stream, () => this.take(text))) return
    this.take(text)
  }

  private take(text: string) {
    let frame: { cmid?: number | string; data?: string }
    try {
      frame = JSON.parse(text) ?? {}
    } catch {
      return
    }
    if (!frame.data || typeof frame.data !== 'string') return
    if (Number(frame.cmid) === 3001) this.onData(frame.data)
    else if (Number(frame.cmid) === 4001) this.onQuote(frame.data)
    else if (Number(frame.cmid) === 7001) this.onDepth(frame.data)
    else if (Number(frame.cmid) === 6001) this.onTurnover(frame.data)
  }

  /** Asks for the current prices of all that is held. A quiet product may send none by itself for a long time. */
  protected override catchUp() {
    super.catchUp()
    for (const code of this.chart.codes) this.awaitedCards.add(code)
    this.chart.reopen()
    if (this.subscription) this.askForRows()
  }

  private askForRows() {
    this.isAwaitingRows = true
    this.emit({ cmid: commands.subscribe, symbols: this.subscription })
  }

  /**
   * The first rows and the first card always pass: a rarely traded product may send nothing else for a long
   * time.
   */
  private isFirstAnswer(text: string, stream: string | null) {
    if (stream && this.awaitedCards.delete(stream)) return true
    const isAnswer = this.isAwaitingRows && rowFrame.test(text)
    if (isAnswer) this.isAwaitingRows = false
    return isAnswer
  }
}
