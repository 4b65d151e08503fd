import CookieManager from '@preeternal/react-native-cookie-manager'

/** The cookies that the requests and web pages of the app hold for an address, by name. */
export async function readCookies(address: string): Promise<Record<string, string>> {
  const cookies = await CookieManager.get(address)
  return Object.fromEntries(Object.entries(cookies).map(([name, { value }]) => [name, value]))
}
