import { action, makeObservable, observable, observableRef } from 'mobx'
import { Loader } from '@/core/loading/Loader'
import * as is from '@/core/net/answers'
import type { Req } from '@/core/net/Req'

type Lines = Record<string, number[] | undefined>

const linesAnswer = is.record({ data: is.maybe(is.byKey(is.numbers)) })

const daySeconds = 86400

/**
 * State that every market keeps beside its quote rows: whether any have arrived, and the lists' sparklines.
 */
export class QuoteTable {
  isFirstLoading = true
  /** The last day's prices by product. */
  dailyQuotesData: Lines = {}

  constructor(private readonly req: Req) {
    makeObservable(this, {
      isFirstLoading: observable,
      dailyQuotesData: observableRef,
      setIsFirstLoading: action,
    })
  }

  setIsFirstLoading(isFirst: boolean) {
    this.isFirstLoading = isFirst
  }

  /** Loads the last day's prices of some products at a given interval. Resolves after the first attempt. */
  protected async loadDay(url: string, codes: string[], resolution: number): Promise<void> {
    if (!codes.length) return
    const lines = new Loader({
      ask: () => {
        const to = Math.round(Date.now() / 1000)
        const data = { symbols: codes.join(','), resolution, from: to - daySeconds, to }
        return this.req.connect({ url, data, answer: linesAnswer })
      },
      take: ({ data }) => {
        this.dailyQuotesData = { ...this.dailyQuotesData, ...data }
      },
    })
    await lines.load()
  }
}
