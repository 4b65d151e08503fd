import { useEffect } from 'react'
import { getPerp } from '../getPerp'
import { useWithoutContract } from '../positions/useWithoutContract'

/** The open orders of all contracts, kept fresh while their list is mounted. */
export function useOrder() {
  useEffect(() => getPerp().updateOrderAndRealTime(), [])
  useWithoutContract()
  return getPerp().order
}
