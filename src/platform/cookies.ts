import CookieManager from '@preeternal/react-native-cookie-manager'

/** The cookies that the requests and web pages of the app hold for an address, by name. */
export async function readCookies(address: string): Promise<Record<string, string>> {
  const cookies = await CookieManager.get(address)
  return Object.fromEntries(Object.entries(cookies).map(([name, { value }]) => [name, value]))
}

/** Takes a cookie out of the requests' jar and the web pages', which are two on iOS. */
export async function removeCookie(address: string, name: string): Promise<void> {
  for (const iosCookieStore of ['foundation', 'webKit'] as const) {
    await CookieManager.clearByName(address, name, { iosCookieStore })
  }
}

/** The app can't reach what its web pages keep; it writes these values anew before each page loads. */
export function removePageValue(_name: string) {}
