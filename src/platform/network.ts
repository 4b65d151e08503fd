import NetInfo from '@react-native-community/netinfo'

// Use the phone's own connection state; don't ping a server.
NetInfo.configure({ reachabilityShouldRun: () => false })

/** Reports the connection now and on every change; null when unknown. Returns an unsubscribe function. */
export const onNetworkChange = (report: (isConnected: boolean | null) => void): (() => void) =>
  NetInfo.addEventListener((state) => report(state.isConnected))
