/** A page sees only its own cookies, and of these not the ones kept for the server. */
export async function readCookies(address: string): Promise<Record<string, string>> {
  if (new URL(address, window.location.href).host !== window.location.host) return {}
  const pairs = document.cookie.split('; ').map((pair) => pair.split(/=(.*)/s))
  return Object.fromEntries(pairs.map(([name = '', value = '']) => [name, value]))
}
