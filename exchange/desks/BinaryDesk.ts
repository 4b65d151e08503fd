import BigNumber from 'bignumber.js'
import type { Exchange } from '../Exchange'
import { Refusal } from '../http'
import { MONEY_IN, MONEY_OUT, note } from '../ledger'
import { productsOf } from '../market/products'
import type { User } from '../Users'

const minute = 60000
/** Bets on a round end this long before it does. */
const pause = 30000
const ticksKept = 1200
const plainOdds = new BigNumber(1.8)
const [open, won, lost] = [-1, 1, 0]
const played = ['BTCUSDT', 'ETHUSDT', 'CL', 'NQ']

type Bet = {
  id: number
  user: User
  code: string
  interval: number
  endTime: number
  createTime: number
  livePrice: number
  amount: number
  buy: boolean
  digits: string[]
  endPrice: number | null
  result: number
  income: number | null
}

const timeText = (time: number) => new Date(time).toISOString().slice(0, 19).replace('T', ' ')

/** All ten digits are no choice: such a bet is one on the direction. */
const chosen = ({ digits }: Pick<Bet, 'digits'>) => (digits.length < 10 ? digits : [])

/** What a won bet pays for each unit: the fewer digits it names, the more. */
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
  private readonly endPrices = new Map<string, number>()
  private readonly ticks = new Map<string, { time: number; price: number }[]>()
  private now = Date.now()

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
    const before = this.now
    this.now = now
    for (const { product, interval } of this.products) {
      const price = this.priceOf(product.code)
      if (interval === 1) {
        const ticks = this.ticksOf(product.contractCode)
        ticks.push({ time: now, price })
        ticks.splice(0, ticks.length - ticksKept)
      }
      const length = interval * minute
      for (let end = (Math.floor(before / length) + 1) * length; end <= now; end += length) {
        this.endPrices.set(`${product.code}_${interval}_${end}`, price)
      }
    }
    for (const bet of this.bets) if (bet.result === open && bet.endTime <= now) this.settle(bet)
  }

  /** The round that takes bets now, the one after it and the last that is over. */
  rounds(code: string, interval: number) {
    const length = interval * minute
    const end = (Math.floor((this.clock + pause) / length) + 1) * length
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

  place(
    user: User,
    code: string,
    interval: number,
    stake: { amount: number; buy: boolean; digits: string[] },
  ) {
    user.spot.take('USDT', stake.amount)
    this.note(user, MONEY_OUT, stake.amount)
    this.bets.push({
      ...stake,
      id: 400001 + this.bets.length,
      user,
      code,
      interval,
      endTime: this.rounds(code, interval).thisIssue.endTime,
      createTime: Date.now(),
      livePrice: this.priceOf(code),
      endPrice: null,
      result: open,
      income: null,
    })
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
        commodityName: this.products.find(({ product }) => product.code === bet.code)!.product.name,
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
    const bets = this.bets.filter((bet) => bet.code === code && bet.interval === interval).reverse()
    const rows = bets.map((bet) => ({ uid: masked(bet.user), ...this.publicFields(bet) }))
    const quiet = this.rounds(code, interval)
      .lastIssue.filter(({ endTime }) => !bets.some((bet) => bet.endTime === endTime))
      .map(({ endTime, endPrice }) => ({ uid: null, endTime, endPrice }))
    return [...quiet, ...rows]
  }

  ticksOf(contractCode: string) {
    const ticks = this.ticks.get(contractCode) ?? []
    this.ticks.set(contractCode, ticks)
    return ticks
  }

  private get clock() {
    return Math.max(this.now, Date.now())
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
    const endPrice = this.endPriceOf(bet.code, bet.interval, bet.endTime) ?? this.priceOf(bet.code)
    const digits = chosen(bet)
    const move = endPrice - bet.livePrice
    const isWon = digits.length ? digits.includes(String(endPrice).slice(-1)) : bet.buy ? move > 0 : move < 0
    bet.endPrice = endPrice
    bet.result = isWon ? won : lost
    bet.income = isWon ? payout(bet).times(bet.amount).toNumber() : 0
    if (!isWon) return
    bet.user.spot.add('USDT', bet.income)
    this.note(bet.user, MONEY_IN, bet.income)
  }

  private endPriceOf(code: string, interval: number, endTime: number) {
    return this.endPrices.get(`${code}_${interval}_${endTime}`) ?? null
  }

  private priceOf(code: string) {
    const found = this.products.find(({ product }) => product.code === code)
    if (!found) throw new Refusal(`No such product: ${code}`)
    return Number(this.exchange.market.instrument(found.product.contractCode)!.price)
  }

  private note(user: User, type: typeof MONEY_IN | typeof MONEY_OUT, money: number) {
    note(user, ['binary'], { type, currency: 'USDT', money, explain: 'Flarion' })
  }
}

const masked = ({ id }: User) => `${String(id).slice(0, 3)}***${String(id).slice(-3)}`
