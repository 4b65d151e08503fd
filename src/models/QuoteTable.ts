import { action, makeObservable, observable, observableRef } from 'mobx'
import { retryLater } from '@/core/loading/retries'
import * as is from '@/core/net/answers'
import type { Req } from '@/core/net/Req'

type Lines = Record<string, number[] | undefined>

const linesAnswer = is.record({ data: is.maybe(is.byKey(is.numbers)) })

const daySeconds = 86400
const dayRetry = 300000

/**
 * State that every market keeps beside its quote rows: whether any have arrived, and the lists' sparklines.
 */
export class QuoteTable {
  isFirstLoading = true
  /** The last day's prices by product. */
  dailyQuotesData: Lines = {}

  constructor(private readonly req: Req) {
    makeObservable<this, 'keepDay'>(this, {
      isFirstLoading: observable,
      dailyQuotesData: observableRef,
      setIsFirstLoading: action,
      keepDay: action,
    })
  }

  setIsFirstLoading(isFirst: boolean) {
    this.isFirstLoading = isFirst
  }

  /**
   * Loads the last day's prices of some products at a given interval. A failed request is retried much later, or when the
   * network is back.
   */
  protected async loadDay(url: string, codes: string[], resolution: number): Promise<void> {
    if (!codes.length) return
    const to = Math.round(Date.now() / 1000)
    const data = { symbols: codes.join(','), resolution, from: to - daySeconds, to }
    try {
      this.keepDay((await this.req.connect({ url, data, answer: linesAnswer })).data)
    } catch {
      retryLater(dayRetry, () => this.loadDay(url, codes, resolution))
    }
  }

  private keepDay(lines?: Lines) {
    this.dailyQuotesData = { ...this.dailyQuotesData, ...lines }
  }
}
