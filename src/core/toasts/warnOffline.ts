import { networkStatus } from '../net/networkStatus'
import { networkDisconnectAlert } from './networkDisconnectAlert'

/** Tells the user that the network is away, and goes on all the same. */
export const warnOffline = (act: () => void) => () => {
  if (!networkStatus.isConnect) networkDisconnectAlert()
  act()
}
