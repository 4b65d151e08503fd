import { compareStructural, makeAutoObservable, observableRef } from 'mobx'
import { Loader } from '@/core/loading/Loader'
import { poll } from '@/core/loading/poll'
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
  products: false,
  bets: false,
  holds: false,
  endPoll: false,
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
  private readonly products = new Loader({
    ask: () => this.req.connect({ url: list, answer: is.data(is.filled(is.rows(gameProduct))) }),
    take: ({ data }) => this.offer(data),
  })
  private readonly bets = new Loader({
    ask: () => {
      const data = { type: 1, rows: this.isLoaded ? 20 : 100 }
      return this.req.connect({ url: history, data, answer: betsAnswer })
    },
    take: ({ data }) => this.merge(data),
    isWanted: () => Store.login,
  })
  private readonly holds = new Holds(() =>
    whileInFront(() => {
      this.active()
      return () => this.inactive()
    }),
  )
  private endPoll?: () => void = undefined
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

  /** Whether the server has listed this user's bets, and whether the last load of them failed. */
  get isLoaded(): boolean {
    return this.bets.isKnown
  }

  get hasFailed(): boolean {
    return this.bets.hasFailed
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

  start(): Promise<void> {
    return this.products.load()
  }

  /** Futures go on to the next month's contract. Before the first answer, `start` is still asking. */
  refreshProducts() {
    if (this.products.isKnown) this.products.reload()
  }

  /** Keeps the user's bets fresh, while the app is in front, until the returned function is called. Holds are counted. */
  hold() {
    if (this.holds.isHeld) this.refreshPosition()
    return this.holds.hold()
  }

  /** Loads the user's bets now and polls until `inactive`. */
  active() {
    this.endPoll?.()
    this.endPoll = poll(this.bets, betPeriod)
  }

  /** Loads the user's bets once more: they may have changed. Polling needs a hold. */
  refreshPosition() {
    this.bets.reload()
  }

  inactive() {
    this.endPoll?.()
    this.endPoll = undefined
  }

  processing(text?: string) {
    const frame = readCard(text)
    if (frame) for (const { uid } of this.list) this.history[uid]?.quote(frame)
  }

  private clear() {
    this.bets.forget()
    this.positionObj.clear()
    this.position = []
  }

  private offer(products: GameProduct[]) {
    if (compareStructural(products, this.list)) return
    const byUid = <Value>(pick: (product: GameProduct) => Value) =>
      Object.fromEntries(products.map((product) => [product.uid, pick(product)]))
    const before = this.history
    this.history = byUid((product) => this.track(product))
    for (const uid in before) if (before[uid] !== this.history[uid]) before[uid]?.inactive()
    this.map = byUid((product) => product)
    this.list = products
  }

  private merge(rows: BetRow[]) {
    this.positionObj.merge(rows)
    this.position = this.positionObj.sorted
  }

  /** Another contract has another price and needs a new tracker. */
  private track(product: GameProduct) {
    const known = this.history[product.uid]
    if (known?.detail.contractCode === product.contractCode) return known
    const config = this.config[product.code]?.config
    return new Issues(product, this.req, this.quote, () => this.setQuoteDomainUpdate(), config)
  }

  private pointQuote() {
    this.quote.setDomain(hostAddress(this.quoteDomain[this.quoteDomainIndex] ?? '', 'http'))
  }
}
