import * as WebBrowser from 'expo-web-browser'
import { Linking, Platform } from 'react-native'
import { isWebAddress } from './isWebAddress'

const optionsOf = (barColor?: string): WebBrowser.WebBrowserOpenOptions => ({
  toolbarColor: barColor,
  secondaryToolbarColor: barColor,
  controlsColor: '#FFFFFF',
  dismissButtonStyle: 'done',
  readerMode: false,
  presentationStyle: WebBrowser.WebBrowserPresentationStyle.PAGE_SHEET,
  showTitle: true,
  enableDefaultShareMenuItem: true,
  // Android hides the address bar while the user scrolls.
  enableBarCollapsing: Platform.OS === 'android',
})

/** Opens a web page in the in-app browser, or outside the app where there is none. */
export async function openBrowser(address: string, barColor?: string) {
  if (!isWebAddress(address)) return
  // iOS won't open a second browser, and fails to close one that isn't open.
  if (Platform.OS === 'ios') await WebBrowser.dismissBrowser().catch(() => {})
  await WebBrowser.openBrowserAsync(address, optionsOf(barColor)).catch(() => Linking.openURL(address))
}
