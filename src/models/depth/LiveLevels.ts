import { api } from '@/core/net/api/api'
import { hostAddress } from '@/core/net/hostAddress'
import { cutPadded } from '@/core/numbers/cut'
import type { Figure } from '@/core/numbers/math'
import { background } from '@/core/timing/background'
import { setDelay } from '@/core/timing/setDelay'
import { whileInFront } from '@/core/timing/whileInFront'
import { BookSide } from './BookSide'

/** A message of the quote channel: the levels that changed, or with `type` 1 the whole book. */
export type DepthFrame = {
  s?: string
  v?: number
  type?: number
  bids?: [price: Figure, amount: Figure][] | null
  asks?: [price: Figure, amount: Figure][] | null
}
type Snapshot = { v?: number } & Partial<
  Record<'bids' | 'asks', { price?: Figure; amount?: Figure }[] | null>
>

export type LevelSource = {
  code: string
  /** Getters for the current price and amount decimals, and for the snapshot hosts. */
  digits: () => { price: number; amount: number }
  hosts: () => string[]
  /** The most seconds by which out-of-order messages can delay a snapshot, counted from the first of them. */
  maxWait?: number
}

const snapshotSize = 500
const snapshotWait = 0.5
const maxBuffered = 1000
/** Milliseconds for which a snapshot can be ahead of the messages. Later, a lower version means a restart. */
const maxLead = 2000
/** Buffered messages are dropped when this many snapshots in a row don't reach their version. */
const maxMisses = 3
/** After this many failed requests in a row, retries wait `slowWait` seconds. */
const quickFailures = 4
const slowWait = 5

/**
 * All levels of an order book, kept current by numbered messages. When a number is missing, it buffers the
 * messages until a snapshot arrives.
 */
export class LiveLevels {
  readonly bids = new BookSide(true)
  readonly asks = new BookSide(false)
  /** Whether the levels have changed since they were last shown. The book that shows them resets it. */
  isChanged = false
  private version?: number
  /** The version of the last message. */
  private seen = 0
  private raw?: string
  private held: DepthFrame[] = []
  private heldSince?: number
  private snapshotAt = 0
  private misses = 0
  private failures = 0
  private isStopped = false
  private endWatch?: () => void
  private request?: AbortController
  private domainIndex = 0
  private readonly delayed = setDelay('fetchFull', (size: number) => this.load(size), snapshotWait)
  private readonly slowed = setDelay('fetchFull', (size: number) => this.load(size), slowWait)

  constructor(private readonly source: LevelSource) {}

  get domains() {
    return this.source.hosts()
  }

  /** The host for the next snapshot; without one, the REST client's default. */
  get domain() {
    const host = this.domains[this.domainIndex]
    return host ? hostAddress(host, 'http').slice(0, -1) : ''
  }

  /**
   * Asks for the whole book half a second after the last call, and again on each return from the background, where
   * messages are dropped.
   */
  fetchFullDepth(size = snapshotSize) {
    this.isStopped = false
    background.keep(this.stop)
    this.endWatch?.()
    this.endWatch = whileInFront(() => {
      this.failures = 0
      this.ask(size)
    })
  }

  /** Stops requesting snapshots until the next `fetchFullDepth`. */
  stop = () => {
    background.forget(this.stop)
    this.endWatch?.()
    this.endWatch = undefined
    this.isStopped = true
    this.delayed.cancel()
    this.slowed.cancel()
    this.request?.abort()
    this.request = undefined
    this.held = []
    this.heldSince = undefined
  }

  /** Forgets the book: by the next visit its prices are old. */
  clear() {
    this.bids.clear()
    this.asks.clear()
    this.version = undefined
    this.raw = undefined
  }

  /** Takes one message, as received and as parsed. */
  update(text: string, frame: DepthFrame) {
    if (text === this.raw) return
    this.raw = text
    const { version, seen } = this
    const { v = 0 } = frame
    this.seen = v
    // A snapshot can be ahead of the messages; then it already includes the next ones.
    const isInSnapshot = version !== undefined && v > seen && v <= version && !this.held.length
    if (isInSnapshot && performance.now() - this.snapshotAt < maxLead) return
    const isNext = version === undefined || !v || v === version + 1
    // The snapshot on its way may be older than what is applied meanwhile.
    if (!isNext || this.request) this.hold(frame)
    if (isNext) this.apply(frame)
    else this.resync()
  }

  private ask(size = snapshotSize) {
    if (this.isStopped) return
    if (this.failures < quickFailures) this.delayed(size)
    else this.slowed(size)
  }

  private hold(frame: DepthFrame) {
    this.held.push(frame)
    if (this.held.length > maxBuffered) this.held.shift()
  }

  private apply({ type, v = 0, bids, asks }: DepthFrame) {
    const { price: priceDigit, amount: amountDigit } = this.source.digits()
    this.version = v
    this.isChanged = true
    try {
      for (const [side, pairs] of [
        [this.bids, bids],
        [this.asks, asks],
      ] as const) {
        if (type === 1) side.clear()
        for (const [price, amount] of pairs ?? []) {
          side.set(cutPadded(price, priceDigit), cutPadded(amount, amountDigit))
        }
      }
    } catch {
      // A broken message has been half applied, so reload the book.
      this.ask()
    }
  }

  private takeSnapshot({ v, bids, asks }: Snapshot) {
    const pairs = (levels: Snapshot['bids']) =>
      levels?.map(({ price, amount }): [Figure, Figure] => [price, amount])
    this.apply({ type: 1, v, bids: pairs(bids), asks: pairs(asks) })
    const held = this.held.sort((a, b) => (a.v ?? 0) - (b.v ?? 0))
    for (const frame of held) if (frame.v === this.version! + 1) this.apply(frame)
    // What is left comes after another gap and waits for the next snapshot.
    this.held = held.filter((frame) => frame.v! > this.version! + 1)
    this.snapshotAt = performance.now()
    this.misses = this.held.length ? (this.misses + 1) % maxMisses : 0
    if (this.misses) this.resync()
    else this.held = []
  }

  /** Asks for a snapshot after a gap. More gaps delay the request only for a while, and never cancel a running one. */
  private resync() {
    // After a failure the next request is planned already.
    if (this.request || this.failures) return
    const { maxWait = 2 } = this.source
    const isFirst = this.heldSince === undefined
    this.heldSince ??= performance.now()
    if (isFirst || performance.now() - this.heldSince < (maxWait - snapshotWait) * 1000) this.ask()
  }

  private async load(size: number) {
    const { code } = this.source
    if (!code) return
    this.request?.abort()
    const request = new AbortController()
    this.request = request
    this.heldSince = undefined
    try {
      const { data } = await api.common.fetchDepth(code, size, this.domain, request.signal)
      if (request !== this.request) return
      if (!data) throw new Error('No book')
      this.request = undefined
      this.failures = 0
      this.takeSnapshot(data)
    } catch {
      request.abort() // A request that has timed out is still running.
      if (request !== this.request) return
      this.request = undefined
      this.domainIndex = (this.domainIndex + 1) % Math.max(1, this.domains.length)
      this.failures += 1
      this.ask(size)
    }
  }
}
