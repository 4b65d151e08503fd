import { Loader } from '@/core/loading/Loader'
import * as is from '@/core/net/answers'
import { api } from '@/core/net/api/api'
import type { Funding } from '@/core/net/api/perpetualAnswers'
import { setDelay } from '@/core/timing/setDelay'
import { setTimer } from '@/core/timing/setTimer'
import type { PERPETUAL } from '../PERPETUAL'
import { fundingOf } from './fundingOf'

const { common } = api.perpetual

const price = is.maybe(is.where(is.figure, (value) => Number(value) > 0))
const markPrice = is.record({
  symbol: is.key,
  currentPrice: price,
  flagPrice: price,
  indexPrice: price,
  fundRate: is.maybe(is.figure),
})

/**
 * Mark prices and funding. They come with the frames of the private channel, and by request at the start, after each
 * funding and while that channel is silent. A frame is newer than an answer that was asked for before it.
 */
export class MarkPrices {
  readonly all = new Loader({
    ask: async () => ({ asked: this.frames, ...(await common.fetchCommonInfos()) }),
    take: ({ data, asked }) => {
      for (const funding of data) this.takeAnswer(funding.symbol?.toUpperCase() ?? '', funding, asked)
      this.countDown()
    },
  })
  /** To the next funding. */
  readonly countdown = setTimer('fundRateCountdown', () => this.countDown())
  private readonly loadSoon = setDelay('fundRateCountdown', () => this.all.reload(), 0.5)
  /** The same time for all contracts. */
  private nextFundRateTime = 0
  private frames = 0

  constructor(
    private readonly engine: Pick<PERPETUAL, 'total' | 'data' | 'deal' | 'chart' | 'setFundRateCountdown'>,
  ) {}

  /** Loads those of one contract. */
  loaderOf(code: () => string) {
    return new Loader({
      ask: async () => ({ asked: this.frames, ...(await common.fetchCommonInfo(code().toLowerCase())) }),
      take: ({ data, asked }) => this.takeAnswer(code(), data, asked),
      isWanted: () => !!code(),
    })
  }

  takeFrame(frame: unknown) {
    const record = is.check(markPrice, frame)
    const code = record.symbol
    const { data, deal, chart } = this.engine
    const item = this.engine.total[code]
    if (!item) return
    const { indexPrice = item.config.indexPrice, fundRate = item.config.fundRate } = record
    const flagPrice = record.flagPrice ?? record.currentPrice ?? item.config.flagPrice
    this.frames += 1
    item.lastFrame = this.frames
    item.setMarkPrice(flagPrice, indexPrice, fundRate)
    const info = { code, flagPrice, indexPrice, fundRate }
    data?.updateInfo(info)
    deal[code]?.updateRealTimePerpPrice(info)
    chart[code]?.updateRealTimePerpPrice(info)
  }

  private countDown() {
    const left = this.nextFundRateTime && this.nextFundRateTime - Date.now()
    this.engine.setFundRateCountdown(left)
    // After a failure the loader asks again by itself, less and less often.
    if (left <= 0 && !this.all.hasFailed) this.loadSoon()
  }

  private takeAnswer(code: string, funding: Funding, asked: number) {
    const { data, deal, chart } = this.engine
    const item = this.engine.total[code]
    if (!item) return
    const { flagPrice, indexPrice, fundRate, ...times } = fundingOf(funding)
    item.setConfig(item.lastFrame > asked ? times : fundingOf(funding))
    this.nextFundRateTime = funding.nextFundTime ?? this.nextFundRateTime
    const info = { code, ...item.live, nextFundRateTime: item.config.nextFundRateTime }
    data?.updateInfo(info)
    deal[code]?.updateTimingPerpInfo(info)
    chart[code]?.updateTimingPerpInfo(info)
  }
}
