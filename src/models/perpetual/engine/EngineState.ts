import { action, computed, makeObservable, observable, observableRef } from 'mobx'
import { accountFigures, type RawAssets } from '@/core/net/api/perpetualAnswers'
import type { Req } from '@/core/net/Req'
import { coinDigits } from '@/core/trading/coinDigits'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { byCode } from '../../byCode'
import type { Chart } from '../Chart'
import type { Data } from '../Data'
import type { Deal } from '../deal/Deal'
import type { Item } from '../Item'
import { History } from '../lists/History'
import { Order } from '../lists/Order'
import { Position } from '../lists/Position'
import { PositionHistory } from '../lists/PositionHistory'
import type { OrderBook } from '../OrderBook'
import { parseNum } from '../raw'
import type { Turnover } from '../Turnover'
import { EnginePrecisions } from './EnginePrecisions'

type Figure = (typeof accountFigures)[number]

const { CROSS, ISOLATE } = PERPETURL.MARGIN_TYPES

/** What the perpetual engine knows: its contracts by upper-case code, the account and the user's lists. */
export class EngineState extends EnginePrecisions {
  /** The contract in use. */
  code = ''
  /** Whether the user has accepted the futures agreement; nobody is asked before the server has answered. */
  isAccept = true
  /** The coin of coin-margined contracts; none for those in USDT. */
  cryptoCoin = ''
  data?: Data = undefined
  deal: Record<string, Deal> = {}
  chart: Record<string, Chart> = {}
  depth: Record<string, OrderBook> = {}
  turnover: Record<string, Turnover> = {}
  rawAssets: RawAssets = {}
  /** Milliseconds to the next funding; negative once its time has passed. */
  fundRateCountdown = 0
  /** All contracts in the server's order. */
  forChart: Item[] = []
  readonly total = byCode<Item>()
  readonly position = new Position(this)
  readonly order = new Order(this)
  readonly history = new History(this)
  readonly positionHistory = new PositionHistory(this)
  private raw?: string

  constructor(url: string, name: string, req: Req) {
    super(url, name, req)
    makeObservable(this, {
      code: observable,
      isAccept: observable,
      cryptoCoin: observable,
      data: observableRef,
      deal: observableRef,
      chart: observableRef,
      depth: observableRef,
      turnover: observableRef,
      rawAssets: observableRef,
      fundRateCountdown: observable,
      funds: computed,
      assets: computed,
      setCode: action,
      setIsAccept: action,
      setCryptoCoin: action,
      setFundRateCountdown: action,
      setRawAssets: action,
      forgetAccount: action,
    })
  }

  get isUsd() {
    return !this.cryptoCoin
  }

  setCode(code: string) {
    this.code = code
  }

  setIsAccept(isAccept: boolean) {
    this.isAccept = isAccept
  }

  setCryptoCoin(coin = '') {
    this.cryptoCoin = coin.toUpperCase()
  }

  setFundRateCountdown(countdown: number) {
    this.fundRateCountdown = countdown
  }

  /** Takes an account record in; what it leaves out stays as it was. */
  setRawAssets(text: string, assets: RawAssets) {
    if (text !== this.raw) this.rawAssets = { ...this.rawAssets, ...assets }
    this.raw = text
  }

  /** The balances, the agreement, and each contract's leverage and margin type. */
  forgetAccount() {
    this.raw = undefined
    this.rawAssets = {}
    this.isAccept = true
    for (const item of this.forChart) item.setConfig({ setting: {} })
    for (const deal of Object.values(this.deal)) deal.forgetUser()
  }

  /** The account in numbers. */
  get funds() {
    const account = this.rawAssets.accounts?.USDT
    const USDT = Object.fromEntries(accountFigures.map((name) => [name, parseNum(account?.[name])]))
    return {
      equitySum: parseNum(this.rawAssets.equitySum),
      accounts: { USDT: USDT as Record<Figure, number> },
    }
  }

  /** The account, and what its isolated and its cross positions hold and earn. */
  get assets() {
    const sumOf = (type: number) => {
      const positions = this.position.data.filter(({ marginType }) => parseNum(marginType) === type)
      return {
        margin: positions.reduce((total, { margin }) => total + parseNum(margin), 0),
        profitLoss: positions.reduce((total, { profitLoss }) => total + profitLoss, 0),
      }
    }
    return { fund: this.funds, position: { isolate: sumOf(ISOLATE), cross: sumOf(CROSS) } }
  }

  precisionTransfer(coin: string) {
    return coinDigits(coin.toUpperCase())
  }
}
