import { networkStatus } from '../net/networkStatus'
import { networkDisconnectAlert } from './networkDisconnectAlert'

/** Warns the user when offline, and runs the action anyway. */
export const warnOffline = (act: () => void) => () => {
  if (!networkStatus.isConnect) networkDisconnectAlert()
  act()
}
