import { tellFailure } from '@/core/net/tellFailure'
import { getPerp } from '../getPerp'

/**
 * Loads the account's leverage and margin type: orders get them, whatever the form shows. False when that fails, and a
 * toast says why.
 */
export async function loadTerms(): Promise<boolean> {
  try {
    await getPerp().needSettings()
    return true
  } catch (failure) {
    tellFailure(failure)
    return false
  }
}
