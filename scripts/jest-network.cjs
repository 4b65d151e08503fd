// Jest's presets for React Native mock the network. Our tests talk to a real local server, so this file,
// loaded before the presets, saves Node's own globals, and `restore` puts them back.
const names = [
  'fetch',
  'Headers',
  'Request',
  'Response',
  'FormData',
  'Blob',
  'AbortController',
  'AbortSignal',
  'URL',
]
const own = Object.fromEntries(names.map((name) => [name, globalThis[name]]))

/** Node's fetch keeps no cookies; a phone does, and the session is one. */
function withCookies(fetch) {
  const jar = new Map()
  globalThis.forgetCookies = () => jar.clear()
  return async (address, options = {}) => {
    const { origin } = new URL(address)
    const cookies = jar.get(origin) ?? new Map()
    const headers = new own.Headers(options.headers)
    if (cookies.size) headers.set('Cookie', [...cookies].map((pair) => pair.join('=')).join('; '))
    const answer = await fetch(address, { ...options, headers })
    for (const line of answer.headers.getSetCookie()) {
      const [, name, value] = /^([^=]+)=([^;]*)/.exec(line)
      cookies.set(name, value)
    }
    jar.set(origin, cookies)
    return answer
  }
}

function counted(fetch) {
  let count = 0
  globalThis.requestsUnderWay = () => count
  return (...request) => {
    count += 1
    const answer = fetch(...request)
    // The body can arrive, or break off, long after the headers.
    answer
      .then((head) => head.clone().arrayBuffer())
      .catch(() => {})
      .then(() => {
        count -= 1
      })
    return answer
  }
}

globalThis.restoreNetwork = () => {
  for (const [name, value] of Object.entries({ ...own, fetch: counted(withCookies(own.fetch)) })) {
    Object.defineProperty(globalThis, name, { value, configurable: true, writable: true, enumerable: true })
  }
}
