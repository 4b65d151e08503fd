import { account } from '@/models/margin/account'
import type { MarginEngine } from '@/models/margin/MarginEngine'

/**
 * Reloads the account, to show whether an unanswered request went through. Pending orders load with the
 * positions.
 */
export function reloadAccount(engine: MarginEngine) {
  account.refresh()
  return engine.position.refresh()
}
