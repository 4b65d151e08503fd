import i18next from 'i18next'
import { tellFailure } from '@/core/net/tellFailure'
import { sleeplessTime } from '@/core/timing/sleeplessTime'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { Deal } from '@/models/perpetual/deal/Deal'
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

/** While a change may still be made, an answer that was under way for longer proves nothing. Milliseconds. */
const longestCheck = 1000

/** Whether an order gets the terms that its page shows. Otherwise a toast says why it doesn't go out. */
export async function doTermsHold(deal: Deal): Promise<boolean> {
  if (!getPerp().areSettingsInDoubt) return true
  const read = () => `${deal.riskLeverageNum} ${deal.marginType}`
  const shown = read()
  const start = sleeplessTime()
  if (!(await loadTerms())) return false
  const isOld = sleeplessTime() - start > longestCheck
  if (!isOld && read() === shown) return true
  toastMsgShow(i18next.t(isOld ? 'network.disconnect' : 'earn.detail.changed'))
  return false
}
