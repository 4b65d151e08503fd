import { useEffect } from 'react'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { getPerp } from '../getPerp'

/** For a list that is about no single contract. The call also loads the account and its settings again. */
export function useWithoutContract() {
  useEffect(() => getPerp().setConfigData({ editMode: PERPETURL.EDIT_MODE_TYPES.NONE }), [])
}
