import type { Exchange } from '../Exchange'

export class PerpetualDesk {
  constructor(readonly exchange: Exchange) {}

  /** Called at every move of the market, after the prices. */
  tick(_now: number) {}
}
