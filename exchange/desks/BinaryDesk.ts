import BigNumber from 'bignumber.js'
import type { Exchange } from '../Exchange'
import { Refusal } from '../http'
import { MONEY_IN, MONEY_OUT, note } from '../ledger'
import { productsOf } from '../market/products'
import { timeText } from '../serverTime'
import type { User } from '../Users'
import { Crowd, type Stake } from './binary/Crowd'
import { pastPrices } from './binary/pastPrices'

const minute = 60000
/** Bets on a round end this long before it does. */
const pause = 30000
/** One a second. */
const ticksKept = 3600
/** How long the game has been running when the exchange starts. */
const pastMinutes = 6
const crowdBetsKept = 3000
const plainOdds = new BigNumber(1.8)
const [open, won, lost] = [-1, 1, 0]
const played = ['BTCUSDT', 'ETHUSDT', 'CL', 'NQ']

type Bet = {
  id: number
  /** None for a bet of the crowd. */
  user?: User
  /** The player's public id. */
  uid: string
  code: string
  interval: number
  endTime: number
  createTime: number
  livePrice: number
  amount: number
  buy: boolean
  digits: string[]
  endPrice: string | null
  result: number
  income: number | null
}

/** The end of the round that is open for bets at a given time. */
const endOfBetsAt = (time: number, interval: number) =>
  (Math.floor((time + pause) / (interval * minute)) + 1) * interval * minute

/** A bet on all ten digits counts as a plain bet on the direction. */
const chosen = ({ digits }: Pick<Bet, 'digits'>) => (digits.length < 10 ? digits : [])

/** Payout per unit staked. The fewer digits a bet names, the more it pays. */
const payout = (bet: Pick<Bet, 'digits'>) => {
  const count = chosen(bet).length
  return count ? new BigNumber(10).div(count).dp(2, BigNumber.ROUND_DOWN).times(plainOdds) : plainOdds
}

/** The game of short rounds: whether a price ends a round above or below where it was, or on which digit. */
export class BinaryDesk {
  readonly products = productsOf('margin')
    .filter(({ code }) => played.includes(code))
    .flatMap((product) => [1, 2].map((interval) => ({ product, interval })))
  private readonly bets: Bet[] = []
  /** With all the product's decimals: a last digit of 0 settles bets like any other. */
  private readonly endPrices = new Map<string, string>()
  private readonly ticks = new Map<string, { time: number; price: number }[]>()
  private crowd = new Crowd()
  private lastId = 400000
  private now = Date.now()
  /** How far `endRound` has put the game's clock ahead. */
  private ahead = 0
  private hasPast = false

  constructor(readonly exchange: Exchange) {}

  get rows() {
    return this.products.map(({ product, interval }) => ({
      uid: `${product.code}_${interval}`,
      code: product.code,
      contractCode: product.contractCode,
      interval: String(interval),
      quizAmountLimit: '1,10,50,100,500',
      priceDigit: product.priceDigit,
      name: product.name,
    }))
  }

  tick(now: number) {
    this.makeUpPast()
    this.pass(now, (code) => this.priceOf(code))
  }

  /**
   * Advances the game's clock to the end of the open round, which settles at the current price. Returns that
   * time.
   */
  endRound(code: string, interval: number) {
    const { endTime } = this.rounds(code, interval).thisIssue
    const now = Date.now()
    this.ahead = endTime - now
    this.tick(now)
    return endTime
  }

  /** Goes on with a product's next contract, as futures do each month. Any contract that is traded can stand for it. */
  rollOver(code: string, contractCode: string) {
    for (const entry of this.products)
      if (entry.product.code === code) entry.product = { ...entry.product, contractCode }
  }

  /** Restarts the game, as if the crowd had played for the given minutes. */
  replay(minutes: number) {
    const [seconds, start] = [minutes * 60, Date.now()]
    const pasts = new Map(
      this.products
        .filter(({ product }) => !this.exchange.market.hours.isClosed(product))
        .map(({ product }) => [product.code, pastPrices(product, this.priceOf(product.code), seconds)]),
    )
    this.hasPast = true
    this.crowd = new Crowd()
    this.bets.length = 0
    this.ticks.clear()
    this.now = start - seconds * 1000
    for (let age = seconds; age > 0; age -= 1)
      this.pass(start - age * 1000, (code) => pasts.get(code)?.[age - 1] ?? this.priceOf(code))
  }

  /** The round that takes bets now, the one after it and the last that is over. */
  rounds(code: string, interval: number) {
    this.makeUpPast()
    const length = interval * minute
    const end = endOfBetsAt(this.clock, interval)
    const last = Math.floor(this.clock / length) * length
    const round = (endTime: number) => ({
      startTime: endTime - length,
      endTime,
      openTime: endTime,
      presellEndTime: endTime - pause,
      endPrice: this.endPriceOf(code, interval, endTime),
    })
    return {
      thisIssue: round(end),
      nextIssue: round(end + length),
      lastIssue: [round(last), round(last - length)],
    }
  }

  place(user: User, code: string, interval: number, stake: Stake) {
    if (this.exchange.market.hours.isClosed(this.productOf(code))) throw new Refusal('The market is closed')
    const { endTime } = this.rounds(code, interval).thisIssue
    user.spot.take('USDT', stake.amount)
    this.note(user, MONEY_OUT, stake.amount)
    const terms = { code, interval, endTime, createTime: Date.now(), livePrice: this.priceOf(code) }
    this.add({ ...stake, ...terms, user, uid: masked(user) })
  }

  /** A user's bets, the newest first, on one product and interval or on all. */
  betsOf(user: User, code?: string, interval?: number) {
    return this.bets
      .filter((bet) => bet.user === user && (!code || (bet.code === code && bet.interval === interval)))
      .reverse()
      .map((bet) => ({
        id: bet.id,
        ...this.publicFields(bet),
        commodityCode: bet.code,
        commodityName: this.productOf(bet.code).name,
        interval: bet.interval,
        startTime: bet.endTime - bet.interval * minute,
        income: bet.income,
        createTimeStr: timeText(bet.createTime),
        clearTimeStr: timeText(bet.endTime),
        bettingOrderStatus: bet.result === open ? '待结算' : '结算成功',
      }))
  }

  /** The latest bets of all users, and a line without a user for a round that had none. */
  everybodysBets(code: string, interval: number) {
    this.makeUpPast()
    const bets = this.bets.filter((bet) => bet.code === code && bet.interval === interval).reverse()
    const rows = bets.map((bet) => ({ uid: bet.uid, ...this.publicFields(bet) }))
    const quiet = this.rounds(code, interval)
      .lastIssue.filter(({ endTime }) => !bets.some((bet) => bet.endTime === endTime))
      .map(({ endTime, endPrice }) => ({ uid: null, endTime, endPrice }))
    return [...quiet, ...rows]
  }

  ticksOf(contractCode: string) {
    this.makeUpPast()
    const ticks = this.ticks.get(contractCode) ?? []
    this.ticks.set(contractCode, ticks)
    return ticks
  }

  private get clock() {
    return Math.max(this.now, Date.now() + this.ahead)
  }

  /**
   * Advances the game to a time: records prices, places the crowd's bets and ends the rounds that are due.
   */
  private pass(time: number, priceOf: (code: string) => number) {
    const before = this.now
    const now = time + this.ahead
    this.now = now
    for (const { product, interval } of this.products) {
      const { code } = product
      const price = priceOf(code)
      if (interval === 1) this.noteTick(product.contractCode, time, price)
      const length = interval * minute
      for (let end = (Math.floor(before / length) + 1) * length; end <= now; end += length) {
        this.endPrices.set(`${code}_${interval}_${end}`, price.toFixed(product.priceDigit))
      }
      if (this.exchange.market.hours.isClosed(product, time)) continue
      const bet = this.crowd.betOn(code, interval, now)
      const endTime = endOfBetsAt(now, interval)
      if (bet) this.add({ ...bet, code, interval, endTime, createTime: time, livePrice: price })
    }
    for (const bet of this.bets) if (bet.result === open && bet.endTime <= now) this.settle(bet)
  }

  /** Runs on first use, because the market is created after the desks. */
  private makeUpPast() {
    if (!this.hasPast) this.replay(pastMinutes)
  }

  private noteTick(contractCode: string, time: number, price: number) {
    const ticks = this.ticksOf(contractCode)
    if (Math.floor((ticks.at(-1)?.time ?? 0) / 1000) === Math.floor(time / 1000)) ticks.pop()
    ticks.push({ time, price })
    ticks.splice(0, ticks.length - ticksKept)
  }

  private add(bet: Omit<Bet, 'id' | 'endPrice' | 'result' | 'income'>) {
    this.lastId += 1
    this.bets.push({ ...bet, id: this.lastId, endPrice: null, result: open, income: null })
    if (!bet.user && this.bets.length > crowdBetsKept) {
      this.bets.splice(
        this.bets.findIndex(({ user }) => !user),
        1,
      )
    }
  }

  private publicFields(bet: Bet) {
    const { endTime, endPrice, createTime, livePrice, amount, buy, result } = bet
    const odds = payout(bet).minus(1).toNumber()
    return {
      endTime,
      endPrice,
      createTime,
      livePrice,
      amount,
      buy,
      mantissa: bet.digits.join(','),
      odds,
      result,
    }
  }

  private settle(bet: Bet) {
    const endPrice = this.endPriceOf(bet.code, bet.interval, bet.endTime)
    if (!endPrice) return
    const digits = chosen(bet)
    const move = Number(endPrice) - bet.livePrice
    const isWon = digits.length ? digits.includes(endPrice.slice(-1)) : bet.buy ? move > 0 : move < 0
    bet.endPrice = endPrice
    bet.result = isWon ? won : lost
    bet.income = isWon ? payout(bet).times(bet.amount).toNumber() : 0
    if (!isWon || !bet.user) return
    bet.user.spot.add('USDT', bet.income)
    this.note(bet.user, MONEY_IN, bet.income)
  }

  private endPriceOf(code: string, interval: number, endTime: number) {
    return this.endPrices.get(`${code}_${interval}_${endTime}`) ?? null
  }

  private productOf(code: string) {
    const found = this.products.find(({ product }) => product.code === code)
    if (!found) throw new Refusal(`No such product: ${code}`)
    return found.product
  }

  private priceOf(code: string) {
    return Number(this.exchange.market.instrument(this.productOf(code).contractCode)!.price)
  }

  private note(user: User, type: typeof MONEY_IN | typeof MONEY_OUT, money: number) {
    note(user, ['binary'], { type, currency: 'USDT', money, explain: 'Flarion' })
  }
}

const masked = ({ id }: User) => `${String(id).slice(0, 3)}***${String(id).slice(-3)}`
