import NetInfo from '@react-native-community/netinfo'

// The phone itself knows whether it is connected; nothing is asked of a server for it.
NetInfo.configure({ reachabilityShouldRun: () => false })

/** Reports the connection now and at every change; null when the device can't tell. Returns what ends it. */
export const onNetworkChange = (report: (isConnected: boolean | null) => void): (() => void) =>
  NetInfo.addEventListener((state) => report(state.isConnected))
