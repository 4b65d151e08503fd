import { networkStatus } from '@/core/networkStatus'
import { networkDisconnectAlert } from '@/core/toasts/networkDisconnectAlert'

/** Tells the user that the network is away, and goes on all the same. */
export const warnOffline = (act: () => void) => () => {
  if (!networkStatus.isConnect) networkDisconnectAlert()
  act()
}
