/** A page sees only its own cookies, except the HttpOnly ones. */
export async function readCookies(address: string): Promise<Record<string, string>> {
  if (new URL(address, window.location.href).host !== window.location.host) return {}
  const pairs = document.cookie.split('; ').map((pair) => pair.split(/=(.*)/s))
  return Object.fromEntries(pairs.map(([name = '', value = '']) => [name, value]))
}

export async function removeCookie(address: string, name: string): Promise<void> {
  if (new URL(address, window.location.href).host !== window.location.host) return
  // biome-ignore lint/suspicious/noDocumentCookie: pages without a certificate have no other way to their cookies.
  document.cookie = `${name}=; Path=/; Max-Age=0`
}

/** Pages of this origin share the app's storage. */
export function removePageValue(name: string) {
  localStorage.removeItem(name)
}
