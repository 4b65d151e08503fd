import NetInfo from '@react-native-community/netinfo'
import { buildConfig } from './buildConfig'

// Whether the network is there is asked of our own server, not of somebody else's.
NetInfo.configure({
  reachabilityUrl: `${buildConfig.DOMAIN}/`,
  reachabilityTest: async (answer) => answer.ok,
})

/** Reports the connection now and at every change; null when the device can't tell. Returns what ends it. */
export const onNetworkChange = (report: (isConnected: boolean | null) => void): (() => void) =>
  NetInfo.addEventListener((state) => report(state.isConnected))
