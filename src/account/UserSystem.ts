import type { Req } from '@/core/net/Req'

export class UserSystem {
  constructor(readonly req: Req) {}

  async start() {}

  reloadWallet() {}
}
