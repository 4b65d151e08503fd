import i18next from 'i18next'
import { makeAutoObservable, observableRef } from 'mobx'
import { Core } from '@/core/Core'
import { Loader } from '@/core/loading/Loader'
import { poll } from '@/core/loading/poll'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { readNumber } from '@/core/numbers/decimalText'
import type { Figure } from '@/core/numbers/math'
import { Store } from '@/core/Store'
import type { Card } from '../../card'
import { changeText, rateText } from '../../change'
import { account } from '../account'
import type { ProductConfig } from '../products/Item'
import {
  betsAnswer,
  type GameProduct,
  publicBetsAnswer,
  type Round,
  type RoundAnswer,
  roundAnswer,
  type Tick,
  ticksAnswer,
} from './answers'
import { type PublicBetRow, type RoundRecord, RoundRecords } from './RoundRecords'

export type { GameProduct } from './answers'

const { issues, allRefreshData, history, order } = apiPaths.game
const roundPeriod = 1000

type BetMark = { timestamp: number }

const byReference = {
  previous: observableRef,
  current: observableRef,
  next: observableRef,
  record: observableRef,
  q: observableRef,
  history: observableRef,
  showBetRecord: observableRef,
}
/** Private fields that are not observable. */
const hidden = {
  recordObj: false,
  rounds: false,
  records: false,
  ticks: false,
  endPoll: false,
  origin: false,
  req: false,
  quoteReq: false,
  quoteUpdate: false,
  config: false,
} as const
type Unobserved = Exclude<keyof typeof hidden, 'config'>

/** Tracks one game product's rounds and all users' bets on them, and places this user's bets. */
export class Issues {
  previous?: Round = undefined
  current?: Round & { commodityName?: string } = undefined
  next?: Round = undefined
  /** When the server has told the rounds, by the phone's clock. */
  private toldAt = 0
  record: RoundRecord[] = []
  price: Figure = 0
  prev: Figure = 0
  /** Direction of the last price move; none when only the volume moved. */
  flux?: boolean = undefined
  volume: Figure = 0
  /** Time of the last quote, in seconds. */
  now = Math.floor(Date.now() / 1000)
  /** The last quote as it came. */
  q: Partial<Card> = {}
  history: Tick[] = []
  /** The bets that the user holds pressed on the chart, by their time. */
  showBetRecord: { [timestamp: number]: BetMark } = {}
  isFirstLoading = true
  readonly interval: number
  readonly min: string
  readonly max: string
  private readonly recordObj = new RoundRecords()
  private readonly rounds = new Loader({
    ask: () => this.req.connect({ url: issues, data: this.product, answer: roundAnswer }),
    take: (answer) => {
      this.update(answer)
      this.records.load()
    },
  })
  private readonly records = new Loader({
    ask: () => {
      const data = { ...this.product, page: 1, rows: this.record.length ? 20 : 100 }
      return this.req.connect({ url: allRefreshData, data, answer: publicBetsAnswer })
    },
    take: ({ data }) => this.merge(data),
  })
  private readonly ticks = new Loader({
    ask: () => this.askForTicks(),
    take: ({ data }) => {
      const ticks = data.list.map((tick) => ({ ...tick, timestamp: Math.trunc(tick.time / 1000) }))
      this.history = ticks.sort((a, b) => a.time - b.time)
    },
  })
  private endPoll?: () => void = undefined

  constructor(
    private readonly origin: GameProduct,
    private readonly req: Req,
    /** A client for one of the quote hosts; `quoteUpdate` switches it to the next. */
    private readonly quoteReq: Req,
    private readonly quoteUpdate: () => void,
    readonly config?: Partial<ProductConfig>,
  ) {
    const limits = String(origin.quizAmountLimit ?? '').split(',')
    this.interval = Number(origin.interval)
    this.min = limits[0] ?? ''
    this.max = limits.at(-1) ?? ''
    makeAutoObservable<this, Unobserved>(this, { ...byReference, ...hidden })
  }

  /** The product's row. */
  get detail() {
    return this.origin
  }

  get isUp() {
    return this.isFirstLoading || Number(this.price) > Number(this.prev)
  }

  get gap() {
    return changeText(this.price, this.prev, this.isUp)
  }

  get rate() {
    return rateText(this.price, this.prev, this.isUp)
  }

  /** The stake slider's range: whole USDT, up to the user's balance as soon as it is known. */
  get sliderRange() {
    const [min, max] = [Number(this.min), Number(this.max)]
    const money = Store.login ? account.spotMoney : undefined
    return { min, max: money === undefined ? max : Math.max(min, Math.min(max, Math.trunc(money))) }
  }

  active() {
    this.inactive()
    this.endPoll = poll(this.rounds, roundPeriod)
  }

  inactive() {
    this.endPoll?.()
    for (const loader of [this.rounds, this.records, this.ticks]) loader.forget()
    this.history = []
  }

  update({ nextIssue, thisIssue, lastIssue }: RoundAnswer) {
    this.next = nextIssue
    this.current = thisIssue && { ...thisIssue, commodityName: this.config?.name }
    this.previous = lastIssue?.[0]
    this.toldAt = Date.now()
  }

  /** The round that a bet joins. While the server doesn't answer, the next one follows when betting on the last one ends. */
  roundAt(now: number) {
    const isOpen = ({ presellEndTime: end = Infinity }: Round) => end > now || end <= this.toldAt
    return [this.current, this.next].find((round) => round && isOpen(round))
  }

  quote(frame: Card) {
    if (frame.symbol !== this.origin.contractCode) return
    this.wave(frame.price, frame.volume)
    this.q = frame
    this.price = frame.price
    this.prev = frame.prev
    this.volume = frame.volume
    this.now = frame.now ?? this.now
    this.isFirstLoading = false
  }

  wave(price: Figure, volume: Figure) {
    const isKnown = this.price !== undefined && this.price !== null
    if (isKnown && this.price !== price) this.flux = Number(price) > Number(this.price)
    else if (Number(volume) !== Number(this.volume)) this.flux = undefined
  }

  /** Asks for the rounds now, and not only at the next poll. */
  updateRounds() {
    return this.rounds.reload()
  }

  updateHistory() {
    return this.ticks.reload()
  }

  /** The user's latest bets on this product, in the answer's `data`. */
  getBetRecord() {
    return this.req.connect({
      url: history,
      data: { type: 1, ...this.product, page: 1, rows: 20 },
      answer: betsAnswer,
    })
  }

  /** Places a bet on a rise or a fall, or on the last digit of the end price. Rejects a stake outside the limits. */
  async order(isUp: boolean, amount: Figure, digits: (number | string)[] | string = '') {
    const volume = readNumber(amount)
    const { min, max } = this
    if (!(Number.isFinite(volume) && volume >= Number(min) && volume <= Number(max))) {
      throw new Error(`${i18next.t('tradeSheet.tips.pleaseKeyInAmount')} (${min} - ${max})`)
    }
    const data = { ...this.product, type: 1, volume, buy: isUp, mantissa: String(digits) }
    const answer = await this.req.connect({ url: order, type: 'POST', data, answer: is.reply })
    account.refresh()
    Core.Launcher.game.refreshPosition()
    return answer
  }

  addShowRecord(mark: BetMark) {
    this.showBetRecord = { [mark.timestamp]: mark, ...this.showBetRecord }
  }

  clearShowRecord() {
    this.showBetRecord = {}
  }

  private get product() {
    return { commodityCode: this.origin.code, interval: this.interval }
  }

  private async askForTicks() {
    const data = { contract: this.origin.contractCode, type: 2 }
    try {
      return await this.quoteReq.connect({ url: apiPaths.game.ticks, data, answer: ticksAnswer })
    } catch (failure) {
      this.quoteUpdate()
      throw failure
    }
  }

  private merge(bets: PublicBetRow[]) {
    this.recordObj.merge(bets)
    for (const round of [this.previous, this.current, this.next]) round && this.recordObj.add(round.endTime)
    this.record = this.recordObj.sorted
  }
}
