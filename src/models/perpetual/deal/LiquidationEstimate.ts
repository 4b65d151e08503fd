import { api } from '@/core/net/api/api'
import { setDelay } from '@/core/timing/setDelay'
import type { Raw } from '../raw'
import type { Deal } from './Deal'

/** Requests a position's liquidation price after a change of its margin. */
export class LiquidationEstimate {
  /** Sends the request half a second after the last call. */
  readonly askSoon = setDelay('estimateLiquidationPrice', (changeMargin: Raw) => this.ask(changeMargin), 0.5)
  private turn = 0

  constructor(private readonly deal: Deal) {}

  /** Cancels the scheduled request and ignores any pending response. */
  cancel() {
    this.askSoon.cancel()
    this.turn += 1
  }

  private async ask(changeMargin: Raw): Promise<void> {
    const turn = ++this.turn
    const symbol = this.deal.id
    const positionId = this.deal.position.positionId ?? undefined
    try {
      const answer = await api.perpetual.usd.fetchCalcLiquidationPrice({ symbol, positionId, changeMargin })
      if (turn === this.turn) this.deal.setEstimatedLiquidationPrice(answer.data ?? undefined)
    } catch {
      // The last estimate stays.
    }
  }
}
