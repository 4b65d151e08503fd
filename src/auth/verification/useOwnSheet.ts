import { useEffect, useMemo } from 'react'
import type { OperationCall } from './VerificationCall'
import { VerificationStore } from './VerificationStore'

/** The verification sheet as one form opens it. It holds what was typed there, so it closes with the form. */
export function useOwnSheet() {
  const sheet = useMemo(() => {
    let own: OperationCall | undefined
    return {
      open(call: OperationCall) {
        own = call
        VerificationStore.initialAndShow(call)
      },
      /** Leaves a sheet alone that another form has opened meanwhile. */
      close() {
        if (own && VerificationStore.call === own) VerificationStore.hideAndReset()
      },
    }
  }, [])
  useEffect(() => sheet.close, [sheet])
  return sheet
}
