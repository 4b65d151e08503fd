import type { Exchange } from '../Exchange'

/** What the exchange publishes: coins, rates, banners, notices, news. */
export class Content {
  constructor(readonly exchange: Exchange) {}
}
