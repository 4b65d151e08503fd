import { useEffect } from 'react'
import { networkStatus } from '@/core/net/networkStatus'
import { networkDisconnectAlert } from '@/core/toasts/networkDisconnectAlert'

/** Tells the user when a screen opens while the device is offline. */
export function useOfflineNotice() {
  useEffect(() => {
    if (!networkStatus.isConnect) networkDisconnectAlert()
  }, [])
}
