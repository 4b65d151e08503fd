import { Contract } from '@/core/engine/Contract'
import type { InitialConfig } from '@/core/engine/InitialConfig'
import type { Quote } from '@/core/sockets/Quote'

export class SPOT extends Contract {
  async start(_domains: string[], _common: InitialConfig, _socket: Quote): Promise<true | undefined> {
    return undefined
  }
}
