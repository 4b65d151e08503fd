import { Loader } from '@/core/loading/Loader'
import { api } from '@/core/net/api/api'
import { Holds } from '@/core/timing/Holds'
import { setTimer } from '@/core/timing/setTimer'
import { whileInFront } from '@/core/timing/whileInFront'
import { coinDigits } from '@/core/trading/coinDigits'
import type { PERPETUAL } from '../PERPETUAL'
import type { MarkPrices } from './MarkPrices'

const { common } = api.perpetual

/** Keeps the contract in use current: its details, its mark price and its risk tiers. */
export class ContractInUse {
  /** Whether a screen wants it to be refreshed every minute. */
  isWatched = false
  readonly minuteTimer = setTimer('common', () => this.isWatched && this.refresh(), 60)
  readonly holds = new Holds(() =>
    whileInFront(() => {
      this.isWatched = true
      return () => {
        this.isWatched = false
      }
    }),
  )

  /** Without them no amount can be checked. */
  readonly tiers = this.loaderOf(common.fetchRiskList, ({ data: risk }) => {
    const { code, total, deal } = this.engine
    total[code]?.setConfig({ risk })
    deal[code]?.updateRisks(risk)
  })
  private readonly details = this.loaderOf(common.fetchProductDetail, ({ data }) => {
    const { code, total, deal } = this.engine
    // The prices among them may be older than the last frame.
    const { flagPrice, indexPrice, fundRate, ...details } = data
    total[code]?.setConfig(details)
    deal[code]?.updateConfig(details)
    this.updateSysCoinPrecision(code)
  })
  private readonly mark: ReturnType<MarkPrices['loaderOf']>

  constructor(
    private readonly engine: Pick<PERPETUAL, 'code' | 'total' | 'deal'>,
    marks: MarkPrices,
  ) {
    this.mark = marks.loaderOf(() => engine.code)
  }

  refresh() {
    for (const loader of this.loaders) loader.load()
  }

  /** Another contract comes into use: whatever is still to come was asked for the last one. */
  change() {
    for (const loader of this.loaders) loader.forget()
  }

  /** Loads the figures of one risk tier. */
  async updateRiskDetail(leverage: number): Promise<void> {
    const { code, total, deal } = this.engine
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

  /** Gives a deal the decimals of its two coins. The coin list may come after the contracts. */
  updateSysCoinPrecision(code: string) {
    const { priceSymbol = '', baseSymbol = '' } = this.engine.total[code]?.config ?? {}
    this.engine.deal[code]?.updateSysCoinPrecision({
      sysPriceCoinPrecision: coinDigits(priceSymbol),
      sysBaseCoinPrecision: coinDigits(baseSymbol),
    })
  }

  private get loaders() {
    return [this.details, this.mark, this.tiers]
  }

  private loaderOf<Answer>(fetch: (symbol: string) => Promise<Answer>, take: (answer: Answer) => void) {
    return new Loader({
      ask: () => fetch(this.engine.code.toLowerCase()),
      take,
      // Before the contracts have come, nothing could take the answer.
      isWanted: () => !!this.engine.deal[this.engine.code],
    })
  }
}
