import CookieManager from '@preeternal/react-native-cookie-manager'

/** The cookies that the requests and web pages of the app hold for an address, by name. */
export async function readCookies(address: string): Promise<Record<string, string>> {
  const cookies = await CookieManager.get(address)
  return Object.fromEntries(Object.entries(cookies).map(([name, { value }]) => [name, value]))
}

/** Removes a cookie from both the request and the web view cookie store, which are separate on iOS. */
export async function removeCookie(address: string, name: string): Promise<void> {
  // An old web view of Android can't look a cookie up, but one that has expired replaces it.
  const expire = () => CookieManager.set(address, { name, value: '', path: '/', maxAge: 0 })
  for (const iosCookieStore of ['foundation', 'webKit'] as const) {
    await CookieManager.clearByName(address, name, { iosCookieStore }).catch(expire)
  }
}

/** Does nothing: the app can't reach its web pages' storage, and rewrites these values before each load. */
export function removePageValue(_name: string) {}
