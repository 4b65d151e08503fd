import { action, makeObservable, observable, observableRef, runInAction } from 'mobx'
import { Loader } from '@/core/loading/Loader'
import * as is from '@/core/net/answers'
import { api } from '@/core/net/api/api'
import type { Funding, RawAssets, ServerSetting } from '@/core/net/api/perpetualAnswers'
import { currentLogin } from '@/core/net/currentLogin'
import { isUnanswered } from '@/core/net/isUnanswered'
import { Store } from '@/core/Store'
import { background } from '@/core/timing/background'
import { setDelay } from '@/core/timing/setDelay'
import { coinDigits } from '@/core/trading/coinDigits'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { PERPETUAL } from '../PERPETUAL'
import { parseNum } from '../raw'
import { fundingOf } from './fundingOf'

const { common, usd } = api.perpetual

const price = is.maybe(is.where(is.figure, (value) => Number(value) > 0))
const markPrice = is.record({
  symbol: is.key,
  currentPrice: price,
  flagPrice: price,
  indexPrice: price,
  fundRate: is.maybe(is.figure),
})

/** A busy exchange may make a change that it hasn't answered after it has told the settings. Milliseconds. */
const lateChange = 15_000

const isSignedIn = () => Store.login

/** The stores that show what the servers say. The engine calls this class, and never the other way round. */
type Stores = Readonly<
  Pick<PERPETUAL, 'code' | 'forChart' | 'total' | 'data' | 'deal' | 'chart'> &
    Pick<PERPETUAL, 'position' | 'order' | 'history' | 'positionHistory'>
>

/**
 * What the servers say about the contracts and the user's account, and which of it may overwrite what.
 *
 * An answer is as old as its request. It never overwrites what has come since then:
 * - a frame of the private channel,
 * - a change of the user's own that the exchange has accepted,
 * - another user, or another contract in use: the answer was for the one before.
 *
 * What an answer or a frame leaves out stays as it was.
 */
export class ServerState {
  /** Undefined until the server has told them. */
  rawAssets?: RawAssets = undefined
  /** True until the server responds, so that no prompt shows. */
  isAccept = true
  /** The same time for all contracts. */
  nextFundRateTime = 0
  /** The last account record as text, to notice a repeated one. */
  private raw?: string
  /** Numbers the frames with mark prices and the requests for them, in their order. Two loaders ask for them. */
  private turn = 0

  readonly money = new Loader({
    ask: () => usd.fetchSumFunds(),
    take: ({ data }) => this.setRawAssets(JSON.stringify(data), data),
    isWanted: isSignedIn,
  })
  readonly agreement = new Loader({
    ask: () => common.fetchAgreement(),
    take: ({ data }) => {
      this.isAccept = data
    },
    isWanted: isSignedIn,
  })
  /** The user's leverage and margin type for each contract. Orders get them, whatever the form shows. */
  readonly settings = new Loader({
    ask: () => usd.fetchLeverageAll(),
    take: ({ data }) => this.takeSettings(data),
    // An answer that comes before the contracts would be known, and hold for none of them.
    isWanted: () => Store.login && Object.keys(this.stores.deal).length > 0,
  })
  /** The mark price and the funding of every contract. */
  readonly marks = new Loader({
    ask: () => this.numbered(common.fetchCommonInfos()),
    take: ({ data, turn }) => {
      for (const funding of data) this.takeFunding(funding.symbol?.toUpperCase() ?? '', funding, turn)
    },
  })
  private readonly mark = this.ofContractInUse(
    (symbol) => this.numbered(common.fetchCommonInfo(symbol)),
    ({ data, turn }) => this.takeFunding(this.stores.code, data, turn),
  )
  private readonly details = this.ofContractInUse(common.fetchProductDetail, ({ data }) => {
    const { code, total, deal } = this.stores
    // The prices among them may be older than the last frame.
    const { flagPrice, indexPrice, fundRate, ...details } = data
    total[code]?.setConfig(details)
    deal[code]?.updateConfig(details)
    this.updateSysCoinPrecision(code)
  })
  /** The risk tiers. Without them no amount can be checked. */
  private readonly tiers = this.ofContractInUse(common.fetchRiskList, ({ data: risk }) => {
    const { code, total, deal } = this.stores
    total[code]?.setConfig({ risk })
    deal[code]?.updateRisks(risk)
  })
  private readonly contractInUse = [this.details, this.mark, this.tiers]
  // Many calls in a short time cause only one reload.
  readonly reloadSoon = setDelay('orderPosition', () => this.reloadAccount(), 0.1)

  constructor(private readonly stores: Stores) {
    makeObservable<this, 'setRawAssets'>(this, {
      rawAssets: observableRef,
      isAccept: observable,
      nextFundRateTime: observable,
      setRawAssets: action,
      forgetUser: action,
    })
  }

  // Loads

  /** Loads the details, the mark price and the risk tiers of the contract in use. */
  refreshContract() {
    for (const loader of this.contractInUse) loader.load()
  }

  /** Forgets the mark prices of all contracts, and asks for them again. */
  renewMarks() {
    for (const item of this.stores.forChart) {
      item.setConfig({ flagPrice: undefined })
      this.takeFunding(item.code, {}, ++this.turn)
    }
    this.marks.forget()
    this.marks.load()
  }

  /** Loads the account's money, positions and orders anew. */
  reloadAccount() {
    this.tiers.load()
    const { position, order } = this.stores
    return Promise.all([this.money.reload(), position.setList(), order.setList()])
  }

  /** Gives a deal the decimals of its two coins. The coin list may come after the contracts. */
  updateSysCoinPrecision(code: string) {
    const { priceSymbol = '', baseSymbol = '' } = this.stores.total[code]?.config ?? {}
    this.stores.deal[code]?.updateSysCoinPrecision({
      sysPriceCoinPrecision: coinDigits(priceSymbol),
      sysBaseCoinPrecision: coinDigits(baseSymbol),
    })
  }

  /** Loads the figures of one risk tier of the contract in use. */
  async updateRiskDetail(leverage: number): Promise<void> {
    const { code, total, deal } = this.stores
    if (!code) return
    try {
      const { data } = await common.fetchRiskDetail(code.toLowerCase(), leverage)
      const tiers = total[code]?.config.risk ?? []
      const tier = tiers.find(({ maxUserLeverage }) => maxUserLeverage === data.leverage)
      if (tier) deal[code]?.updateRisk(Object.assign(tier, data))
    } catch {
      // The next list of all tiers has them too.
    }
  }

  // Frames: always the newest word

  takeAssets(text: string, assets: RawAssets) {
    this.setRawAssets(text, assets)
    if (assets.accounts?.USDT) this.money.know()
  }

  takeMarkPrice(frame: unknown) {
    const record = is.check(markPrice, frame)
    const code = record.symbol
    const { total, data, deal, chart } = this.stores
    const item = total[code]
    if (!item) return
    const { indexPrice = item.config.indexPrice, fundRate = item.config.fundRate } = record
    const flagPrice = record.flagPrice ?? record.currentPrice ?? item.config.flagPrice
    item.markTurn = ++this.turn
    item.setMarkPrice(flagPrice, indexPrice, fundRate)
    const info = { code, flagPrice, indexPrice, fundRate }
    data?.updateInfo(info)
    deal[code]?.updateRealTimePerpPrice(info)
    chart[code]?.updateRealTimePerpPrice(info)
  }

  // Changes of the user's own: newer than an answer under way

  /** Without an answer to the request nobody knows which setting holds. */
  async changeSetting(code: string, setting: ServerSetting, request: Promise<unknown>) {
    try {
      await request
    } catch (failure) {
      if (isUnanswered(failure)) {
        const isSameUser = currentLogin()
        this.settings.forget()
        this.settings.load()
        background.later(() => isSameUser() && this.settings.reload(), lateChange)
      }
      throw failure
    }
    this.settings.overtake()
    this.takeSetting(code, setting)
    this.settings.reload()
  }

  /** A form may have been left with the terms of a position. */
  restoreSetting(code: string) {
    if (this.settings.isKnown) this.takeSetting(code, {})
  }

  async accept() {
    await common.pushAgreement()
    runInAction(() => {
      this.isAccept = true
    })
    this.agreement.know()
  }

  // Another contract, another user: whatever is still to come was asked for the last one

  changeContract() {
    for (const loader of this.contractInUse) loader.forget()
  }

  /** Clears the balances, the agreement, the lists, and each contract's leverage and margin type. */
  forgetUser() {
    const { position, order, history, positionHistory, forChart, deal } = this.stores
    this.raw = undefined
    this.rawAssets = undefined
    this.isAccept = true
    for (const loader of [this.money, this.agreement, this.settings]) loader.forget()
    for (const list of [position, order]) list.clear()
    for (const list of [history, positionHistory]) list.reset()
    for (const item of forChart) item.setConfig({ setting: {} })
    for (const one of Object.values(deal)) one.forgetUser()
  }

  // Answers

  /** Accounts that the record doesn't have stay as they are. */
  private setRawAssets(text: string, assets: RawAssets) {
    const { accounts } = assets.accounts?.USDT ? assets : (this.rawAssets ?? {})
    if (text !== this.raw) this.rawAssets = { ...this.rawAssets, ...assets, accounts }
    this.raw = text
  }

  private takeFunding(code: string, funding: Funding, turn: number) {
    const { total, data, deal, chart } = this.stores
    const item = total[code]
    if (!item) return
    const { flagPrice, indexPrice, fundRate, ...times } = fundingOf(funding)
    // Frames don't tell the times.
    item.setConfig(item.markTurn > turn ? times : fundingOf(funding))
    item.markTurn = Math.max(item.markTurn, turn)
    this.nextFundRateTime = funding.nextFundTime ?? this.nextFundRateTime
    const info = { code, ...item.live, nextFundRateTime: item.config.nextFundRateTime }
    data?.updateInfo(info)
    deal[code]?.updateTimingPerpInfo(info)
    chart[code]?.updateTimingPerpInfo(info)
  }

  private takeSettings(settings: ServerSetting[]) {
    const told = new Map(settings.map((setting) => [setting.symbol?.toUpperCase(), setting]))
    const areNew = this.stores.forChart.map(({ code }) => this.takeSetting(code, told.get(code) ?? {}))
    // Positions and orders change with them. With the first answer they are loaded anyway.
    if (this.settings.isKnown && areNew.includes(true)) this.reloadSoon()
  }

  /**
   * Stores a contract's settings, and returns whether they have changed. What the servers leave out stays as it is
   * known, and else as a new account has it.
   */
  private takeSetting(code: string, { leverageLevel, marginType }: ServerSetting): boolean {
    const [item, deal] = [this.stores.total[code], this.stores.deal[code]]
    const known = item?.config.setting
    const setting = {
      leverage: leverageLevel ?? known?.leverage ?? 1,
      marginType: marginType ?? known?.marginType ?? PERPETURL.MARGIN_TYPES.ISOLATE,
    }
    const leverage = deal?.risk.leverage
    deal?.updateRiskLeverage(setting.leverage)
    deal?.setMarginType(parseNum(setting.marginType))
    const isNew = leverage !== deal?.risk.leverage || known?.marginType !== setting.marginType
    item?.setConfig({ setting })
    return isNew
  }

  private async numbered<Answer extends object>(answer: Promise<Answer>) {
    const turn = ++this.turn
    return { ...(await answer), turn }
  }

  private ofContractInUse<Answer>(
    fetch: (symbol: string) => Promise<Answer>,
    take: (answer: Answer) => void,
  ) {
    return new Loader({
      ask: () => fetch(this.stores.code.toLowerCase()),
      take,
      // Before the contracts have come, nothing could take the answer.
      isWanted: () => !!this.stores.deal[this.stores.code],
    })
  }
}
