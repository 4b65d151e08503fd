import { Contract } from '@/core/engine/Contract'
import type { InitialConfig } from '@/core/engine/InitialConfig'
import type { Quote } from '@/core/sockets/Quote'
import { Game } from './binary/Game'

const list = { inactive() {} }

export class CFD extends Contract {
  readonly game = new Game()
  readonly position = list
  readonly record = list
  readonly order = list

  async start(_domains: string[], _common: InitialConfig, _socket: Quote): Promise<true | undefined> {
    return undefined
  }
}
