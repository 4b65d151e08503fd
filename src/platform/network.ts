import NetInfo from '@react-native-community/netinfo'

// Use the phone's own connection state; don't ping a server.
NetInfo.configure({ reachabilityShouldRun: () => false })

/** `type` is wifi, cellular and so on. `isConnected` is null when the device can't tell. */
export type Network = { isConnected: boolean | null; type: string }

/** Reports the network now and on every change. Returns an unsubscribe function. */
export const onNetworkChange = (report: (network: Network) => void): (() => void) =>
  NetInfo.addEventListener(report)
