import { Contract } from '@/core/engine/Contract'
import type { InitialConfig } from '@/core/engine/InitialConfig'
import type { PerpetualMessager } from '@/core/sockets/PerpetualMessager'
import type { Quote } from '@/core/sockets/Quote'

export class PERPETUAL extends Contract {
  async start(
    _common: InitialConfig,
    _socket: Quote,
    _messager: PerpetualMessager,
    ..._texts: unknown[]
  ): Promise<true | undefined> {
    return undefined
  }

  openTimer(_isOpen: boolean) {}
}
