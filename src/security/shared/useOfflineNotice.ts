import { useEffect } from 'react'
import { networkStatus } from '@/core/net/networkStatus'
import { networkDisconnectAlert } from '@/core/toasts/networkDisconnectAlert'

/** Says that the network is away when a screen opens without it. */
export function useOfflineNotice() {
  useEffect(() => {
    if (!networkStatus.isConnect) networkDisconnectAlert()
  }, [])
}
