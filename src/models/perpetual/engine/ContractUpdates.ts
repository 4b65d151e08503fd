import { api } from '@/core/net/api/api'
import { Holds } from '@/core/timing/Holds'
import { setDelay } from '@/core/timing/setDelay'
import { setTimer } from '@/core/timing/setTimer'
import { whileInFront } from '@/core/timing/whileInFront'
import { coinDigits } from '@/core/trading/coinDigits'
import type { PERPETUAL } from '../PERPETUAL'
import { fundingOf } from './fundingOf'

const { common } = api.perpetual

/**
 * Keeps the contracts current: details, funding and risk tiers of the contract in use, and the countdown to the next
 * funding.
 */
export class ContractUpdates {
  /** The same time for all contracts. */
  nextFundRateTime?: number = 0
  /** Whether a screen wants the contract in use to be refreshed every minute. */
  isWatched = false
  readonly minuteTimer = setTimer('common', () => this.isWatched && this.refresh(), 60)
  readonly countdown = setTimer('fundRateCountdown', () => this.countDown())
  readonly holds = new Holds(() =>
    whileInFront(() => {
      this.engine.openTimer(true)
      return () => this.engine.openTimer(false)
    }),
  )
  private readonly fundingSoon = setDelay('fundRateCountdown', () => this.updateFunding(), 0.5)
  private readonly riskListAgain = setDelay('retryRiskList', () => this.updateRiskList(), 1)

  constructor(private readonly engine: PERPETUAL) {}

  refresh() {
    this.updateProductDetail()
    this.updateCommonInfo()
    this.updateRiskList()
  }

  async updateRiskList(): Promise<void> {
    const { code } = this.engine
    if (!code) return
    try {
      const { data: risk } = await common.fetchRiskList(code.toLowerCase())
      await this.engine.total[code]?.setConfig({ risk })
      this.engine.deal[code]?.updateRisks(risk)
    } catch {
      // Keep the old values. Without any, the order form would allow no amount at all.
      if (this.engine.deal[code]?.risk.list.length === 0) this.riskListAgain()
    }
  }

  /** Loads the figures of one risk tier. */
  async updateRiskDetail(leverage: number): Promise<void> {
    const { code } = this.engine
    if (!code) return
    try {
      const { data } = await common.fetchRiskDetail(code.toLowerCase(), leverage)
      const tiers = this.engine.total[code]?.config.risk ?? []
      const tier = tiers.find(({ maxUserLeverage }) => maxUserLeverage === data.leverage)
      if (tier) this.engine.deal[code]?.updateRisk(Object.assign(tier, data))
    } catch {
      // Keep the old values.
    }
  }

  /** Gives a deal the decimals of its two coins. The coin list may come after the contracts. */
  updateSysCoinPrecision(code: string) {
    const { priceSymbol = '', baseSymbol = '' } = this.engine.total[code]?.config ?? {}
    this.engine.deal[code]?.updateSysCoinPrecision({
      sysPriceCoinPrecision: coinDigits(priceSymbol),
      sysBaseCoinPrecision: coinDigits(baseSymbol),
    })
  }

  private countDown() {
    const left = (this.nextFundRateTime ?? Number.NaN) - Date.now()
    this.engine.setFundRateCountdown(left)
    if (!(left > 0)) this.fundingSoon()
  }

  private async updateFunding() {
    try {
      const { data } = await common.fetchCommonInfos()
      for (const funding of data) {
        this.engine.total[funding.symbol?.toUpperCase() ?? '']?.setConfig(fundingOf(funding))
        this.nextFundRateTime = funding.nextFundTime
      }
    } catch {
      // The next tick asks again.
    }
  }

  private async updateProductDetail() {
    const { code } = this.engine
    if (!code) return
    try {
      const { data } = await common.fetchProductDetail(code.toLowerCase())
      await this.engine.total[code]?.setConfig(data)
      this.engine.deal[code]?.updateConfig(data)
      this.engine.chart[code]?.updateConfig(data)
      this.updateSysCoinPrecision(code)
    } catch {
      // Keep the old values.
    }
  }

  private async updateCommonInfo() {
    const { code } = this.engine
    const item = this.engine.total[code]
    if (!item) return
    try {
      const { data } = await common.fetchCommonInfo(code.toLowerCase())
      await item.setConfig(fundingOf(data))
      const { flagPrice, indexPrice, fundRate, nextFundRateTime } = item.config
      const info = { flagPrice, indexPrice, fundRate, nextFundRateTime }
      this.engine.deal[code]?.updateTimingPerpInfo(info)
      this.engine.chart[code]?.updateTimingPerpInfo(info)
      this.nextFundRateTime = data.nextFundTime ?? this.nextFundRateTime
    } catch {
      // Keep the old values.
    }
  }
}
