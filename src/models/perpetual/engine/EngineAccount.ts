import { api } from '@/core/net/api/api'
import type { ServerSetting } from '@/core/net/api/perpetualAnswers'
import { Store } from '@/core/Store'
import { setDelay } from '@/core/timing/setDelay'
import type { Setting } from '../Item'
import { parseNum } from '../raw'
import { EngineState } from './EngineState'

const { common, usd } = api.perpetual

/** The user's side of perpetual futures: the account, the agreement, the settings, and the lists' reloads. */
export class EngineAccount extends EngineState {
  /** Bursts of triggers end in one reload each. */
  protected readonly orderPositionSoon = setDelay('orderPosition', () => this.fetchOrderPosition(), 0.1)
  private readonly marginLeverageSoon = setDelay(
    'marginLeverage',
    () => this.updateLeverageMarginTypeAll(),
    0.1,
  )
  private readonly positionSoon = setDelay('position', () => this.updatePositionAndCurrent(), 0.1)
  private readonly orderSoon = setDelay('order', () => this.updateOrder(), 0.1)
  private readonly positionAgain = setDelay('retryPosition', () => this.updatePositionAndCurrent(), 0.5)
  private readonly orderAgain = setDelay('retryOrder', () => this.updateOrder(), 1)

  async updateAssets(rejectOnError = false): Promise<void> {
    if (!Store.login) return
    try {
      const { data } = await usd.fetchSumFunds()
      this.takeAssets(data)
    } catch (error) {
      if (rejectOnError) throw error
    }
  }

  /** Takes an account record, also for the order form in use. */
  takeAssets(assets: EngineState['rawAssets'] = {}) {
    this.setRawAssets(JSON.stringify(assets), assets)
    this.deal[this.code]?.updateAssets(assets.accounts?.USDT)
  }

  async updateAgreement(): Promise<void> {
    if (!Store.login) return
    try {
      const { data } = await common.fetchAgreement()
      this.setIsAccept(data)
    } catch {
      // Nobody is asked to accept what may be accepted already.
    }
  }

  /** Accepts the futures agreement. */
  async setAccept(): Promise<void> {
    if (this.isAccept) return
    Store.setLoading(true)
    try {
      await common.pushAgreement()
      this.setIsAccept(true)
    } finally {
      Store.setLoading(false)
    }
  }

  /** Sets the user's leverage for the contract in use. What follows from it loads on its own. */
  async setLeverage(leverage: number): Promise<void> {
    if (!this.code) return
    await usd.pushLeverage(this.code, leverage)
    const loads = [this.updateLeverageMarginType(), this.updateRiskDetail(leverage), this.position.setList()]
    Promise.all(loads).then(() => this.updateCurrentPosition())
  }

  async setMarginType(type: number): Promise<void> {
    const leverage = this.deal[this.code]?.risk.leverage ?? 1
    await usd.pushMarginType(this.code, type)
    this.updateLeverageMarginType()
    this.updateRiskDetail(leverage)
  }

  transferFromSpotToPerp(money: number | string) {
    return common.pushWalletTrans({ srcWallet: 'CH', desWallet: 'PERPETUAL', currency: 'USDT', money })
  }

  transferFromPerpToSpot(money: number | string) {
    return common.pushWalletTrans({ srcWallet: 'PERPETUAL', desWallet: 'CH', currency: 'USDT', money })
  }

  /** Loads the positions, and renews the one that the order model holds. */
  async updatePositionAndCurrent(): Promise<void> {
    if (!Store.login) return
    try {
      await this.position.setList(true)
      this.updateCurrentPosition()
    } catch {
      if (Store.login) this.positionAgain()
    }
  }

  async updateOrder(): Promise<void> {
    if (!Store.login) return
    try {
      await this.order.setList(true)
    } catch {
      if (Store.login) this.orderAgain()
    }
  }

  /** Rows carry the live prices by themselves: a reload is all that is needed. */
  updatePositionAndRealTime() {
    this.updatePositionAndCurrent()
  }

  updateOrderAndRealTime() {
    this.updateOrder()
  }

  /** Starts the trades, or with `keep` goes on with them. */
  updateHistory(onError?: (message: string) => void, keep = false) {
    if (Store.login) this.history.initList(onError, keep)
  }

  updateTradeHistory(onError?: (message: string) => void) {
    this.updateHistory(onError, true)
  }

  updatePositionHistory(onError?: (message: string) => void) {
    if (Store.login) this.positionHistory.initList(onError)
  }

  updateOrderPosition() {
    this.orderPositionSoon()
  }

  updateMarginLeverage() {
    this.marginLeverageSoon()
  }

  getPositionOrderTotalValueByCode = (code: string) => ({
    position: this.position.getPositionTotalValueByCode(code),
    order: this.order.getOrderTotalValueByCode(code),
  })

  getCrossProfitLoss = () => this.assets.position.cross.profitLoss

  protected fetchOrderPosition() {
    this.updateRiskList()
    this.updatePositionAndCurrent()
    this.updateOrder()
  }

  protected async updateRiskList(): Promise<void> {
    const { code } = this
    if (!code) return
    try {
      const { data: risk } = await common.fetchRiskList(code.toLowerCase())
      await this.total[code]?.setConfig({ risk })
      this.deal[code]?.updateRisks(risk)
    } catch {
      // The tiers that are known stay.
    }
  }

  protected async updateLeverageMarginTypeAll(): Promise<void> {
    if (!Store.login) return
    try {
      const { data } = await usd.fetchLeverageAll()
      const settings = data.filter(({ symbol }) => symbol)
      const areNew = settings.map((setting) => this.takeSetting(setting))
      if (!areNew.includes(true)) return
      this.positionSoon()
      this.orderSoon()
    } catch {
      // The settings that are known stay.
    }
  }

  private async updateLeverageMarginType(): Promise<void> {
    const { code } = this
    if (!code) return
    try {
      const { data } = await usd.fetchLeverage(code)
      this.takeSetting({ ...data, symbol: code })
    } catch {
      // As above.
    }
  }

  /** Takes a contract's settings in and tells whether they are new. */
  private takeSetting({ symbol = '', leverageLevel, marginType }: ServerSetting): boolean {
    const code = symbol.toUpperCase()
    const [item, deal] = [this.total[code], this.deal[code]]
    const isNew = deal?.risk.leverage !== (parseNum(leverageLevel) || 1) || item?.marginType !== marginType
    const setting: Setting = { leverage: leverageLevel, marginType }
    item?.setConfig({ setting })
    deal?.updateRiskLeverage(leverageLevel)
    deal?.setMarginType(parseNum(marginType))
    return isNew
  }

  /** Renews the figures of one risk tier. */
  private async updateRiskDetail(leverage: number): Promise<void> {
    const { code } = this
    if (!code) return
    try {
      const { data } = await common.fetchRiskDetail(code.toLowerCase(), leverage)
      const tiers = this.total[code]?.config.risk ?? []
      const tier = tiers.find(({ maxUserLeverage }) => maxUserLeverage === data.leverage)
      if (tier) this.deal[code]?.updateRisk(Object.assign(tier, data))
    } catch {
      // As above.
    }
  }

  /** Hands the listed record of the position being edited to its order model. */
  private updateCurrentPosition() {
    const deal = this.deal[this.code]
    const listed = this.position.rawData.find(({ positionId }) => positionId === deal?.position.positionId)
    if (listed) deal?.updatePosition(listed)
  }
}
