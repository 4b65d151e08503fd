import { action, makeObservable, observableRef } from 'mobx'
import { api } from '@/core/net/api/api'
import { math } from '@/core/numbers/math'
import { setDelay } from '@/core/timing/setDelay'
import { merged, parseNum, type Raw } from '../raw'
import type { DealSources } from './DealContract'
import { DealSlider } from './DealSlider'

const noTexts = {
  price: '',
  amount: '',
  total: '',
  leverage: '',
  appendMargin: '',
  takeProfit: '',
  stopLoss: '',
}
type Texts = typeof noTexts

/** The texts as the fields show them while somebody types, and what follows from the figures typed. */
export class DealInput extends DealSlider {
  input: Texts = noTexts
  /** Where the position would be liquidated after the margin change being edited. */
  estimateLiquidationPrice = 0
  private estimateTurn = 0
  private readonly estimateSoon = setDelay(
    'estimateLiquidationPrice',
    (changeMargin: Raw) => this.estimate(changeMargin),
    0.5,
  )

  constructor(sources: DealSources) {
    super(sources)
    makeObservable(this, {
      input: observableRef,
      estimateLiquidationPrice: observableRef,
      setInput: action,
      setEstimatedLiquidationPrice: action,
    })
  }

  /** Replaces the texts given. */
  setInput(texts: Partial<Texts> = {}) {
    const given = Object.entries(texts).filter(([name, text]) => name in noTexts && text !== undefined)
    this.input = merged(this.input, Object.fromEntries(given))
  }

  /** The number of contracts that the amount makes. */
  get calcOrderQty() {
    const factor = this.contractFactorNum
    return factor ? new math(this.amount).div(factor).toNumber() : 0
  }

  setEstimatedLiquidationPrice(price: unknown = this.position.liquidationPrice) {
    this.estimateLiquidationPrice = parseNum(price)
  }

  /** Asks the exchange half a second after the last change. */
  updateEstimatedLiquidationPrice(changeMargin: Raw) {
    this.estimateSoon(changeMargin)
  }

  /** Nobody waits for the last estimate any more: the form is about another position now. */
  protected dropEstimate() {
    this.estimateSoon.cancel()
    this.estimateTurn += 1
  }

  private async estimate(changeMargin: Raw) {
    this.estimateTurn += 1
    const turn = this.estimateTurn
    const symbol = this.id
    const positionId = this.position.positionId ?? undefined
    try {
      const answer = await api.perpetual.usd.fetchCalcLiquidationPrice({ symbol, positionId, changeMargin })
      if (turn === this.estimateTurn) this.setEstimatedLiquidationPrice(answer.data ?? undefined)
    } catch {
      // The last estimate stays.
    }
  }
}
