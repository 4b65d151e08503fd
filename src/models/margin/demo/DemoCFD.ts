import type { Req } from '@/core/net/Req'
import { MarginEngine } from '../MarginEngine'
import { simulatedMoney } from '../terms'

/** The margin engine on simulated money. Its quote rows are those of the other engine. */
export class DemoCFD extends MarginEngine {
  constructor(url: string, name: string, req: Req) {
    super(url, name, req, simulatedMoney)
  }
}
