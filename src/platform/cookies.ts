import CookieManager from '@preeternal/react-native-cookie-manager'

/** The cookies that the requests and web pages of the app hold for an address, by name. */
export async function readCookies(address: string): Promise<Record<string, string>> {
  const cookies = await CookieManager.get(address)
  return Object.fromEntries(Object.entries(cookies).map(([name, { value }]) => [name, value]))
}

/** Removes a cookie from both the request and the web view cookie store, which are separate on iOS. */
export async function removeCookie(address: string, name: string): Promise<void> {
  for (const iosCookieStore of ['foundation', 'webKit'] as const) {
    await CookieManager.clearByName(address, name, { iosCookieStore })
  }
}

/** Does nothing: the app can't reach its web pages' storage, and rewrites these values before each load. */
export function removePageValue(_name: string) {}
