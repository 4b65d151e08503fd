import * as WebBrowser from 'expo-web-browser'

/** Opens a page in the in-app browser. In a web browser it must be called while a tap is handled. */
export const openBrowser = async (address: string) => {
  if (/^https?:\/\//i.test(address)) await WebBrowser.openBrowserAsync(address)
}
