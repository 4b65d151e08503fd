import { api } from '@/core/net/api/api'
import type { ServerSetting } from '@/core/net/api/perpetualAnswers'
import { Store } from '@/core/Store'
import { background } from '@/core/timing/background'
import { setDelay } from '@/core/timing/setDelay'
import type { Setting } from '../Item'
import type { PERPETUAL } from '../PERPETUAL'
import { parseNum } from '../raw'
import type { ContractUpdates } from './ContractUpdates'

const { usd } = api.perpetual

/** Keeps the user's positions, orders and contract settings (leverage and margin type) current. */
export class AccountUpdates {
  // Many calls in a short time cause only one reload.
  readonly reloadListsSoon = setDelay('orderPosition', () => this.reloadLists(), 0.1)
  readonly loadSettingsSoon = setDelay('marginLeverage', () => this.loadSettings(), 0.1)
  private readonly positionSoon = setDelay('position', () => this.loadPositions(), 0.1)
  private readonly orderSoon = setDelay('order', () => this.loadOrders(), 0.1)
  private readonly positionAgain = setDelay('retryPosition', () => this.loadPositions(), 0.5)
  private readonly orderAgain = setDelay('retryOrder', () => this.loadOrders(), 1)
  private readonly settingsAgain = setDelay('retryMarginLeverage', () => this.loadSettings(), 1)
  private readonly loginSoon = setDelay('timer', (isLoggedIn: boolean) => this.afterLogin(isLoggedIn), 0.5)

  constructor(
    private readonly engine: PERPETUAL,
    private readonly contracts: ContractUpdates,
  ) {}

  followLogin() {
    background.reaction(
      () => Store.login,
      (isLoggedIn) => {
        if (!isLoggedIn) this.forgetUser()
        this.loginSoon(isLoggedIn)
      },
      { fireImmediately: true },
    )
  }

  /** Loads the positions, also the one that the deal edits. After a failure it tries again. */
  async loadPositions(): Promise<void> {
    if (!Store.login) return
    try {
      await this.engine.position.setList(true)
      this.updateCurrentPosition()
    } catch {
      if (Store.login) this.positionAgain()
    }
  }

  async loadOrders(): Promise<void> {
    if (!Store.login) return
    try {
      await this.engine.order.setList(true)
    } catch {
      if (Store.login) this.orderAgain()
    }
  }

  async loadSettings(): Promise<void> {
    if (!Store.login) return
    try {
      const { data } = await usd.fetchLeverageAll()
      const settings = data.filter(({ symbol }) => symbol)
      const areNew = settings.map((setting) => this.takeSetting(setting))
      if (!areNew.includes(true)) return
      this.positionSoon()
      this.orderSoon()
    } catch {
      // The form must not show another leverage than the one that its order gets.
      if (Store.login) this.settingsAgain()
    }
  }

  /** The same for the contract in use only. */
  async loadSetting(): Promise<void> {
    const { code } = this.engine
    if (!code) return
    try {
      const { data } = await usd.fetchLeverage(code)
      this.takeSetting({ ...data, symbol: code })
    } catch {
      // Keep the known settings.
    }
  }

  /** Gives the deal the newest record of the position that it edits. */
  updateCurrentPosition() {
    const deal = this.engine.deal[this.engine.code]
    const listed = this.engine.position.rawData.find(
      ({ positionId }) => positionId === deal?.position.positionId,
    )
    if (listed) deal?.updatePosition(listed)
  }

  /** Stores a contract's settings. True when they have changed. */
  private takeSetting({ symbol = '', leverageLevel, marginType }: ServerSetting): boolean {
    const code = symbol.toUpperCase()
    const [item, deal] = [this.engine.total[code], this.engine.deal[code]]
    const isNew = deal?.risk.leverage !== (parseNum(leverageLevel) || 1) || item?.marginType !== marginType
    const setting: Setting = { leverage: leverageLevel, marginType }
    item?.setConfig({ setting })
    deal?.updateRiskLeverage(leverageLevel)
    deal?.setMarginType(parseNum(marginType))
    return isNew
  }

  private reloadLists() {
    this.contracts.updateRiskList()
    this.loadPositions()
    this.loadOrders()
  }

  /** A session may also end without a logout, and the next user must not see this one's money and lists. */
  private forgetUser() {
    this.engine.forgetAccount()
    this.engine.position.clear()
    this.engine.order.clear()
    this.engine.history.reset()
    this.engine.positionHistory.reset()
  }

  private afterLogin(isLoggedIn: boolean) {
    this.contracts.minuteTimer.destroy()
    if (!isLoggedIn) return
    this.engine.updateAssets()
    // Orders use the account's leverage and margin type, whatever the form shows.
    this.loadSettings()
    this.reloadLists()
    this.contracts.minuteTimer.run()
  }
}
