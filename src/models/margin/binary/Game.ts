import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import { hostAddress } from '@/core/net/hostAddress'
import { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import { background } from '@/core/timing/background'
import { Holds } from '@/core/timing/Holds'
import { whileInFront } from '@/core/timing/whileInFront'
import { readCard } from '../../card'
import { account } from '../account'
import type { Products } from '../products/Item'
import { betsAnswer, type GameProduct, gameProduct } from './answers'
import { type BetRound, BetRounds, type BetRow } from './BetRounds'
import { Issues } from './Issues'

const { list, history } = apiPaths.game
const productRetry = 3000
const betPeriod = 2000

const byReference = {
  list: observableRef,
  map: observableRef,
  history: observableRef,
  position: observableRef,
}
/** Private fields that are not observable. */
const hidden = {
  config: false,
  req: false,
  positionObj: false,
  holds: false,
  isPolling: false,
  cancelPoll: false,
  quote: false,
  quoteDomain: false,
  quoteDomainIndex: false,
} as const
type Unobserved = Exclude<keyof typeof hidden, 'config'>

/** The game of short rounds: its products, a round tracker for each, and the user's bets. */
export class Game {
  list: GameProduct[] = []
  /** Products and their round trackers by `uid`. */
  map: { [uid: string]: GameProduct | undefined } = {}
  history: { [uid: string]: Issues | undefined } = {}
  /** The user's bets by round, newest first. */
  position: BetRound[] = []
  private readonly positionObj = new BetRounds()
  /** The server has listed this user's bets at least once. */
  isLoaded = false
  /** The latest load of this user's bets has failed. */
  hasFailed = false
  private readonly holds = new Holds(() =>
    whileInFront(() => {
      this.active()
      return () => this.inactive()
    }),
  )
  private isPolling = false
  private cancelPoll?: () => void = undefined
  private readonly quote = new Req()
  private quoteDomain: string[] = []
  private quoteDomainIndex = 0

  constructor(
    readonly config: Products,
    private readonly req: Req,
  ) {
    makeAutoObservable<this, Unobserved>(this, { ...byReference, ...hidden })
    background.reaction(
      () => Store.login,
      (isLoggedIn) => !isLoggedIn && this.clear(),
    )
  }

  get sysPriceCoinPrecision() {
    return account.usdtScale
  }

  setQuoteDomain(hosts: string[]) {
    this.quoteDomain = [...new Set([...this.quoteDomain, ...hosts])]
    this.pointQuote()
  }

  /** Switches to the next quote host. */
  setQuoteDomainUpdate() {
    this.quoteDomainIndex = (this.quoteDomainIndex + 1) % Math.max(1, this.quoteDomain.length)
    this.pointQuote()
  }

  async start(): Promise<void> {
    try {
      const { data } = await this.req.connect({ url: list, answer: is.data(is.filled(is.rows(gameProduct))) })
      const byUid = <Value>(pick: (product: GameProduct) => Value) =>
        Object.fromEntries(data.map((product) => [product.uid, pick(product)]))
      const [map, trackers] = [byUid((product) => product), byUid((product) => this.track(product))]
      runInAction(() => {
        this.list = data
        this.map = map
        this.history = trackers
      })
    } catch {
      background.later(() => this.start(), productRetry)
    }
  }

  /** Keeps the user's bets fresh, while the app is in front, until the returned function is called. Holds are counted. */
  hold() {
    if (this.holds.isHeld) this.refreshPosition()
    return this.holds.hold()
  }

  /** Loads the user's bets now and polls until `inactive`. */
  active() {
    this.isPolling = true
    this.poll()
  }

  /** Loads the user's bets now. Polling needs a hold. */
  refreshPosition() {
    this.poll()
  }

  inactive() {
    this.isPolling = false
    this.cancelPoll?.()
  }

  processing(text?: string) {
    const frame = readCard(text)
    if (frame) for (const { uid } of this.list) this.history[uid]?.quote(frame)
  }

  private clear() {
    this.positionObj.clear()
    this.position = []
    this.isLoaded = false
    this.hasFailed = false
  }

  private async poll() {
    const data = { type: 1, rows: this.isLoaded ? 20 : 100 }
    try {
      const answer = await this.req.connect({ url: history, data, answer: betsAnswer })
      this.merge(answer.data)
    } catch {
      runInAction(() => {
        this.hasFailed = Store.login
      })
    }
    this.cancelPoll?.()
    if (this.isPolling) this.cancelPoll = background.later(() => this.poll(), betPeriod)
  }

  private merge(rows: BetRow[]) {
    this.positionObj.merge(rows)
    this.position = this.positionObj.sorted
    this.isLoaded = true
    this.hasFailed = false
  }

  private track(product: GameProduct) {
    const config = this.config[product.code]?.config
    return new Issues(product, this.req, this.quote, () => this.setQuoteDomainUpdate(), config)
  }

  private pointQuote() {
    this.quote.setDomain(hostAddress(this.quoteDomain[this.quoteDomainIndex] ?? '', 'http'))
  }
}
