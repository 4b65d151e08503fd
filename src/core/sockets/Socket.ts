import { reaction } from 'mobx'
import { buildConfig } from '@/platform/buildConfig'
import { md5 } from '@/platform/md5'
import { hostAddress } from '../net/hostAddress'
import { networkStatus } from '../net/networkStatus'
import { Storage } from '../Storage'
import { sleeplessTime } from '../timing/sleeplessTime'

export type SocketOptions = { key: string; url: string[] }
type Frame = string | object

const tryInterval = 3000
const connectTimeout = 10000
const silentPeriodsAllowed = 2
/** Heartbeats are answered more often than this. Milliseconds. */
const longestSilence = 24_000

/**
 * A socket that reconnects after every close, to the next host of its pool. Frames are queued while it is
 * disconnected. Subclasses interpret the frames, and drop those that nobody sees: what these told is asked for again
 * as soon as somebody looks.
 */
export abstract class Socket {
  readonly key: string
  protected query = 'wsquote'
  /** Attempts since the last open; above 0 while reconnecting. */
  protected try = 0
  private index = 0
  private readonly pool: string[]
  private client?: WebSocket
  private readonly queue: string[] = []
  private retryTimer?: ReturnType<typeof setTimeout>
  private attemptTimer?: ReturnType<typeof setTimeout>
  private beatTimer?: ReturnType<typeof setInterval>
  /** Heartbeats sent since the last frame came. */
  private unanswered = 0
  private heardTime = 0
  private isEnded = false
  /** Frames were dropped since the last time that somebody looked. */
  private hasMissed = false
  private endWatches?: (() => void)[]

  constructor({ key, url }: SocketOptions) {
    this.key = key
    this.pool = [...url]
  }

  /** Whether the screen shows what this channel brings. */
  protected abstract isSeen(): boolean

  protected get isOpen() {
    return this.client?.readyState === WebSocket.OPEN
  }

  /** No heartbeat is sent while the device sleeps, so a line that has died meanwhile still looks open. */
  protected get isSilent() {
    return sleeplessTime() - this.heardTime > longestSilence
  }

  open() {
    // Not in the constructor: `isSeen` needs the fields of the subclass.
    this.endWatches ??= [
      reaction(
        () => {
          Storage.followScreen()
          return this.isSeen()
        },
        (isSeen) => isSeen && this.hasMissed && this.catchUp(),
      ),
      // A connection doesn't outlive its network, and may take half a minute to notice.
      reaction(
        () => networkStatus.isConnect === false,
        (isOffline) => (isOffline ? this.close() : this.reconnect()),
      ),
    ]
    try {
      const client = new WebSocket(this.url())
      this.client = client
      clearTimeout(this.attemptTimer)
      this.attemptTimer = setTimeout(() => this.close(), connectTimeout)
      // An abandoned connection may still fire its close event or deliver a last frame.
      const ifCurrent =
        <Event>(handle: (event: Event) => void) =>
        (event: Event) => {
          if (client === this.client) handle(event)
        }
      client.onopen = ifCurrent(() => {
        clearTimeout(this.attemptTimer)
        this.onopen()
      })
      client.onclose = ifCurrent(() => this.close())
      client.onerror = () => {} // Its end is reported as well.
      client.onmessage = ifCurrent((event: MessageEvent) => {
        this.hear()
        this.onmessage(event)
      })
    } catch {
      // The host is missing or invalid: try the next one.
      this.retryLater()
    }
  }

  /** Ends the current connection; a new one follows. */
  close() {
    this.giveUp()
    this.onclose()
  }

  /** Closes the channel permanently. */
  end() {
    this.isEnded = true
    for (const end of this.endWatches ?? []) end()
    this.stopBeat()
    clearTimeout(this.retryTimer)
    this.giveUp()
  }

  emit(frame: Frame) {
    const text = typeof frame === 'string' ? frame : JSON.stringify(frame)
    if (!text) return
    if (this.isOpen) this.client?.send(text)
    else this.delayQueue(text)
  }

  retry() {
    if (this.isEnded || this.isOpen) return
    this.try += 1
    this.index = (this.index + 1) % Math.max(1, this.pool.length)
    this.open()
  }

  /** Connects at once: the network or the app has come back. */
  reconnect() {
    if (this.isOpen && this.isSilent) this.close()
    if (this.isEnded || this.isOpen) return
    clearTimeout(this.retryTimer)
    this.giveUp()
    this.retry()
  }

  /** Asks for what was missed. The servers don't send it again by themselves. */
  protected catchUp() {
    this.hasMissed = false
  }

  /** Call for a frame that is dropped because nobody sees it. */
  protected readonly miss = () => {
    this.hasMissed = true
  }

  protected onopen() {
    this.try = 0
    for (const text of this.queue.splice(0)) this.emit(text)
  }

  protected onclose() {
    this.stopBeat()
    this.retryLater()
  }

  protected onmessage(_event: MessageEvent) {}

  /** Sends a heartbeat every period. After two silent periods the connection counts as dead, even if it is open. */
  protected startBeat(period: number, beat: () => void) {
    this.stopBeat()
    this.hear()
    const ask = () => {
      if (this.unanswered >= silentPeriodsAllowed) return this.close()
      this.unanswered += 1
      beat()
    }
    ask()
    this.beatTimer = setInterval(ask, period)
  }

  private hear() {
    this.unanswered = 0
    this.heardTime = sleeplessTime()
  }

  /** The latest of equal frames counts: subscribe, unsubscribe, subscribe must end subscribed. */
  private delayQueue(text: string) {
    const at = this.queue.indexOf(text)
    if (at >= 0) this.queue.splice(at, 1)
    this.queue.push(text)
  }

  private url() {
    const host = this.pool[this.index]
    if (!host) throw new Error('No host')
    return `${hostAddress(host, 'ws')}${this.query}?${this.book(Date.now())}`
  }

  private book(time: number) {
    const signature = md5(`t=${time}&key=${buildConfig.SOCKET_SIGN_PHRASE}`)
    return `t=${time}&sign=${signature}`
  }

  private giveUp() {
    clearTimeout(this.attemptTimer)
    const client = this.client
    this.client = undefined
    client?.close()
  }

  private retryLater() {
    clearTimeout(this.retryTimer)
    if (!this.isEnded) this.retryTimer = setTimeout(() => this.retry(), tryInterval)
  }

  private stopBeat() {
    clearInterval(this.beatTimer)
  }
}
