import type { Req } from '@/core/net/Req'

/** Data that outside services gather: liquidation statistics. */
export class ThirdParty {
  constructor(readonly req: Req) {}

  async start() {}
}
