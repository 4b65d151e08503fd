import { useEffect } from 'react'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { getPerp } from '../getPerp'

/** For a list that covers all contracts. The call also reloads the account and its settings. */
export function useWithoutContract() {
  useEffect(() => getPerp().setConfigData({ editMode: PERPETURL.EDIT_MODE_TYPES.NONE }), [])
}
