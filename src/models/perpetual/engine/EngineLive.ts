import { api } from '@/core/net/api/api'
import type { Funding } from '@/core/net/api/perpetualAnswers'
import { Store } from '@/core/Store'
import type { PerpetualMessager } from '@/core/sockets/PerpetualMessager'
import type { Quote } from '@/core/sockets/Quote'
import { background } from '@/core/timing/background'
import { Holds } from '@/core/timing/Holds'
import { setDelay } from '@/core/timing/setDelay'
import { setTimer } from '@/core/timing/setTimer'
import { whileInFront } from '@/core/timing/whileInFront'
import { coinDigits } from '@/core/trading/coinDigits'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { EngineAccount } from './EngineAccount'

const { common } = api.perpetual
const { CLOSE, NONE, OPEN, POSITION } = PERPETURL.EDIT_MODE_TYPES

type Choice = { code?: unknown; editMode?: number; position?: object }

/** A contract's figures of the moment, as its configuration names them. */
export const fundingOf = ({ flagPrice, indexPrice, fundRate, nextFundTime, thirdPriceWeight }: Funding) => ({
  flagPrice,
  indexPrice,
  fundRate,
  nextFundRateTime: nextFundTime,
  thirdPriceWeight,
})

/** What keeps the engine's knowledge current: timers, the contract in use, and the screens' subscriptions. */
export class EngineLive extends EngineAccount {
  protected socket?: Quote
  protected socketMessager?: PerpetualMessager
  /** One time for all contracts. */
  protected nextFundRateTime?: number = 0
  /** Opens the gate to the sockets, once the contracts are there. */
  protected finishStart = () => {}
  private readonly started = new Promise<void>((resolve) => {
    this.finishStart = resolve
  })
  private isOpenTimer = false
  private readonly subscribeCount = new Map<string, number>()
  private readonly countdown = setTimer('fundRateCountdown', () => this.countDown())
  private readonly commonTimer = setTimer('common', () => this.refresh(), 60)
  private readonly fundingSoon = setDelay('fundRateCountdown', () => this.updateFunding(), 0.5)
  private readonly loginSoon = setDelay('timer', (isLoggedIn: boolean) => this.runTimer(isLoggedIn), 0.5)
  private readonly timerHolds = new Holds(() =>
    whileInFront(() => {
      this.openTimer(true)
      return () => this.openTimer(false)
    }),
  )

  /** Keeps the timer open, while the app is in front, until the returned function is called. Holds are counted. */
  holdTimer() {
    return this.timerHolds.hold()
  }

  /** Lets the contract in use be refreshed every minute. The last caller decides. */
  openTimer(isOpen: boolean) {
    this.isOpenTimer = isOpen
  }

  /** Chooses the contract in use, and what its order form edits. */
  setConfigData({ code, editMode, position }: Choice) {
    const needsCode = editMode === OPEN || editMode === POSITION || editMode === CLOSE
    if (needsCode && (typeof code !== 'string' || !code)) return
    if (editMode === NONE) this.setCode('')
    if (needsCode) this.choose(code as string, editMode, position)
    this.refreshContract()
    this.updateAssets()
    this.updateLeverageMarginTypeAll()
  }

  /** Takes the quote rows of all contracts, for as long as any key holds them. */
  async startData(key: string) {
    this.subscribeCount.set(key, (this.subscribeCount.get(key) ?? 0) + 1)
    await this.started
    this.socket?.subscribe(Store.getPerpetualSymbol(), key)
  }

  async endData(key: string) {
    const left = Math.max(0, (this.subscribeCount.get(key) ?? 0) - 1)
    this.subscribeCount.set(key, left)
    if (left) return
    await this.started
    this.socket?.unsubscribe(key)
  }

  /** Takes one contract's quote card, depth and trades. */
  async startChart(code: string) {
    await this.started
    this.socket?.chartSubscribe(code)
    this.depth[code]?.fetchFullDepth()
  }

  async endChart(code: string) {
    await this.started
    this.socket?.chartUnsubscribe(code)
    if (!this.socket?.hasChart(code)) this.depth[code]?.stop()
  }

  /** Takes the mark prices of all contracts. */
  async startInfo(key = '') {
    await this.started
    this.socketMessager?.subscribe(Store.getPerpetualSymbol(), key)
  }

  async endInfo(key = '') {
    await this.started
    this.socketMessager?.unsubscribe(Store.getPerpetualSymbol(), key)
  }

  protected followTimeAndLogin() {
    this.countdown.run()
    background.reaction(
      () => Store.login,
      (isLoggedIn) => {
        if (!isLoggedIn) this.forgetUser()
        this.loginSoon(isLoggedIn)
      },
      { fireImmediately: true },
    )
  }

  /** The coin list may come after the contracts. */
  protected updateSysCoinPrecision(code: string) {
    const { priceSymbol = '', baseSymbol = '' } = this.total[code]?.config ?? {}
    this.deal[code]?.updateSysCoinPrecision({
      sysPriceCoinPrecision: coinDigits(priceSymbol),
      sysBaseCoinPrecision: coinDigits(baseSymbol),
    })
  }

  private choose(code: string, editMode: number | undefined, position?: object) {
    if (editMode === OPEN && code !== this.code) this.deal[this.code]?.resetOpen()
    this.setCode(code)
    const deal = this.deal[code]
    if (editMode === OPEN) deal?.updateOpenOrderEditValue()
    else deal?.updatePositionByEditMode(position, editMode!)
  }

  /** A session may also end without a logout, and the next user must not see this one's money and lists. */
  private forgetUser() {
    this.forgetAccount()
    this.position.clear()
    this.order.clear()
    this.history.reset()
    this.positionHistory.reset()
  }

  private runTimer(isLoggedIn: boolean) {
    this.commonTimer.destroy()
    if (!isLoggedIn) return
    this.updateAssets()
    // Orders go out with the account's own leverage and margin type, whatever the form shows.
    this.updateLeverageMarginTypeAll()
    this.fetchOrderPosition()
    this.commonTimer.run()
  }

  private refresh() {
    if (this.isOpenTimer) this.refreshContract()
  }

  private refreshContract() {
    this.updateProductDetail()
    this.updateCommonInfo()
    this.updateRiskList()
  }

  private countDown() {
    const left = (this.nextFundRateTime ?? Number.NaN) - Date.now()
    this.setFundRateCountdown(left)
    if (!(left > 0)) this.fundingSoon()
  }

  private async updateFunding() {
    try {
      const { data } = await common.fetchCommonInfos()
      for (const funding of data) {
        this.total[funding.symbol?.toUpperCase() ?? '']?.setConfig(fundingOf(funding))
        this.nextFundRateTime = funding.nextFundTime
      }
    } catch {
      // The next tick asks again.
    }
  }

  private async updateProductDetail() {
    const { code } = this
    if (!code) return
    try {
      const { data } = await common.fetchProductDetail(code.toLowerCase())
      await this.total[code]?.setConfig(data)
      this.deal[code]?.updateConfig(data)
      this.chart[code]?.updateConfig(data)
      this.updateSysCoinPrecision(code)
    } catch {
      // What is known stays.
    }
  }

  private async updateCommonInfo() {
    const { code } = this
    if (!code) return
    try {
      const { data } = await common.fetchCommonInfo(code.toLowerCase())
      const funding = fundingOf(data)
      await this.total[code]?.setConfig(funding)
      this.deal[code]?.updateTimingPerpInfo(funding)
      this.chart[code]?.updateTimingPerpInfo(funding)
      this.nextFundRateTime = funding.nextFundRateTime
    } catch {
      // As above.
    }
  }
}
