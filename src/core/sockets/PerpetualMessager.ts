import { action, autorun, makeObservable, observableRef, reaction } from 'mobx'
import { currentLogin } from '../net/currentLogin'
import { Store } from '../Store'
import { background } from '../timing/background'
import { MarkPriceHolders } from './MarkPriceHolders'
import { PrivateFilter } from './PrivateFilter'
import { Socket, type SocketOptions } from './Socket'

const MESSAGER_METHODS = {
  heart: 'heart',
  login: 'login',
  subscribe: 'subscribe',
  unsubscribe: 'unsubscribe',
} as const
const MESSAGER_CHANNELS = { flagPrice: 'flagprice', position: 'position', userAsset: 'userAsset' } as const

type Method = keyof typeof MESSAGER_METHODS
type Account = 'userAsset' | 'position'
// biome-ignore lint/suspicious/noExplicitAny: the perpetual engine knows and checks these records.
type Payload = any

const beatPeriod = 3000
const loginAgainAfter = 1000
const split = (codes: string) => codes.split(',').filter(Boolean)

/** The private channel of the perpetual account: balances, order and position events, and mark prices. */
export class PerpetualMessager extends Socket {
  userAsset?: Payload = undefined
  /** The latest mark-price record. */
  info?: Payload = undefined
  position?: { data: Payload[]; t: number } = undefined
  /** Whether figures and events come: the connection is open, and the exchange has not refused its login. */
  isLive = false
  /** Counts the gaps in the events, after reconnections and refused logins. The server doesn't resend them. */
  reconnections = 0
  /** Counts the gaps in the balances, which are dropped while nobody sees them. */
  gaps = 0
  private readonly holders = new MarkPriceHolders()
  private readonly accountChannels = new Set<Account>()
  /** Whether the user who is logged in on this connection is still signed in to the app. */
  private isLoginCurrent?: () => boolean
  private wasRefused = false
  private readonly filter: PrivateFilter
  private readonly endReactions: (() => void)[]

  constructor(options: SocketOptions & { isPerpetualPanel?: () => boolean }, path = 'messager') {
    super(options)
    makeObservable<this, 'catchUp' | 'noteGap' | 'setLive'>(this, {
      userAsset: observableRef,
      info: observableRef,
      position: observableRef,
      isLive: observableRef,
      reconnections: observableRef,
      gaps: observableRef,
      onUserAsset: action,
      onInfo: action,
      onPosition: action,
      catchUp: action,
      noteGap: action,
      setLive: action,
    })
    this.query = path
    this.filter = new PrivateFilter(options.isPerpetualPanel ?? (() => false), this.miss)
    this.open()
    this.endReactions = [
      autorun(() => {
        if (Store.token) this.openAccount()
      }),
      reaction(
        () => Store.login,
        (isLoggedIn) => {
          if (!isLoggedIn) this.closeAccount()
        },
      ),
    ]
  }

  override end() {
    for (const end of this.endReactions) end()
    super.end()
  }

  /** Subscribes to the mark prices of codes joined by ",", until the key releases them. */
  subscribe(codes = '', key = '') {
    if (codes) this.sendMarkPrices('subscribe', this.holders.take(key, split(codes)))
  }

  /** "all" releases the codes of every holder. */
  unsubscribe(codes = '', key = '') {
    const released = codes === 'all' ? this.holders.releaseAll() : this.holders.release(key, split(codes))
    this.sendMarkPrices('unsubscribe', released)
  }

  onUserAsset(data: Payload) {
    this.userAsset = data
  }

  onInfo(data: Payload) {
    this.info = data
  }

  /** Always a new record, so that a repeated event counts too. */
  onPosition(data: Payload) {
    this.position = { data: Array.isArray(data?.types) ? data.types : [], t: Date.now() }
  }

  protected override onopen() {
    if (this.try > 0) {
      this.isLoginCurrent = undefined
      this.login()
      for (const channel of Store.login ? this.accountChannels : []) this.send('subscribe', [{ channel }])
      this.sendMarkPrices('subscribe', this.holders.codes)
      this.noteGap()
    }
    this.setLive(true)
    super.onopen()
    this.startBeat(beatPeriod, () => this.send('heart'))
  }

  protected override onclose() {
    this.filter.forget()
    this.setLive(false)
    super.onclose()
  }

  protected override isSeen() {
    return this.filter.isInSight()
  }

  protected override onmessage({ data: text }: MessageEvent) {
    const { isLoginCurrent } = this
    // Another user may have signed in before a late frame is taken.
    if (this.filter.passes(text, () => isLoginCurrent === this.isLoginCurrent && this.take(text)))
      this.take(text)
  }

  private take(text: string) {
    let frame: { event?: string; data?: Payload; code?: unknown; params?: { channel?: string } }
    try {
      frame = JSON.parse(text) ?? {}
    } catch {
      return
    }
    if (frame.event === 'login') this.takeLogin(String(frame.code) !== '2')
    if (frame.event && frame.event in MESSAGER_METHODS) return
    const channel = frame.params?.channel
    if (channel === MESSAGER_CHANNELS.flagPrice) return this.onInfo(frame.data)
    if (!this.isLoginCurrent?.()) return
    if (channel === MESSAGER_CHANNELS.userAsset) this.onUserAsset(frame.data)
    else if (channel === MESSAGER_CHANNELS.position) this.onPosition(frame.data)
  }

  protected override catchUp() {
    super.catchUp()
    this.gaps += 1
  }

  private noteGap() {
    this.reconnections += 1
  }

  private setLive(isLive: boolean) {
    this.isLive = isLive
  }

  private openAccount() {
    this.login()
    for (const channel of ['userAsset', 'position'] as const) {
      this.accountChannels.add(channel)
      this.send('subscribe', [{ channel }])
    }
  }

  /** Mark prices are public, so they stay subscribed for pages that still show them. */
  private closeAccount() {
    for (const channel of this.accountChannels) this.send('unsubscribe', [{ channel }])
    this.accountChannels.clear()
  }

  private login() {
    if (!Store.hasToken) return
    // After a change of user, frames belong to the previous one until the server has answered this login.
    this.isLoginCurrent ??= currentLogin()
    this.send('login', [{ token: Store.token, timestamp: Date.now() }])
  }

  private takeLogin(isAccepted: boolean) {
    if (isAccepted) {
      this.isLoginCurrent = currentLogin()
      if (this.wasRefused) this.noteGap()
    } else this.loginAgain()
    this.wasRefused = !isAccepted
    this.setLive(isAccepted)
  }

  /** The server refused the login, and with it both account channels. */
  private loginAgain() {
    this.accountChannels.clear()
    background.later(() => {
      if (Store.hasToken && Store.login) this.openAccount()
    }, loginAgainAfter)
  }

  private sendMarkPrices(method: 'subscribe' | 'unsubscribe', codes: string[]) {
    const channel = MESSAGER_CHANNELS.flagPrice
    if (codes.length)
      this.send(
        method,
        codes.map((symbol) => ({ channel, symbol })),
      )
  }

  private send(method: Method, params?: object[]) {
    this.emit({ method: MESSAGER_METHODS[method], params })
  }
}
