type Link = { route: string; params: [string, string, string]; image?: string }

/** A path such as "spotPage/BTCUSDT_CC?img=…": a route, up to three parameters and perhaps an address. */
export function parseLink(text: string): Link {
  const [path = '', query = ''] = text.split('?')
  const [route = '', first = '', second = '', third = ''] = path
    .replace(/\/+/g, '/')
    .replace(/^\//, '')
    .split('/')
  return { route, params: [first, second, third], image: new URLSearchParams(query).get('img') ?? undefined }
}
