import { account } from '@/models/margin/account'
import type { MarginEngine } from '@/models/margin/MarginEngine'

/** Loads what shows whether a request without an answer went through. Pending orders come with the positions. */
export function reloadAccount(engine: MarginEngine) {
  account.refresh()
  return engine.position.refresh()
}
