import { useEffect, useMemo } from 'react'
import type { OperationCall } from './VerificationCall'
import { VerificationStore } from './VerificationStore'

/**
 * The verification sheet as one form opens it. It holds what was typed there, so it closes with the form. It also closes
 * when `terms` change, such as a fee, or an address from a slow scanner: they stand on the form, which the sheet covers.
 */
export function useOwnSheet(terms?: string) {
  const sheet = useMemo(() => {
    let own: OperationCall | undefined
    return {
      open(call: OperationCall) {
        own = call
        VerificationStore.initialAndShow(call)
      },
      /** Leaves a sheet alone that another form has opened meanwhile. Returns whether it has closed its own. */
      close() {
        const isOpen = !!own && VerificationStore.call === own
        if (isOpen) VerificationStore.hideAndReset()
        return isOpen
      },
    }
  }, [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: other terms end the effect, and that closes the sheet.
  useEffect(() => () => void sheet.close(), [sheet, terms])
  return sheet
}
