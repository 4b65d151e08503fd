/*
 * Answers two requests: the start-up configuration, built from the product list, and an
 * instrument's order book. The socket addresses reuse the request's Host header, so a client is
 * sent back to the host name it already reached.
 */
import type { Exchange } from '../Exchange'
import { take } from '../http'
import { type Product, products, productsOf } from '../market/products'
import type { Routes } from '../routes'

/**
 * Groups product codes under every key that keysOf returns, so one product can be in several
 * lists. If A has keys x and y and B has y, x holds "A" and y holds "A;B". Keys keep the order in
 * which they are first met.
 */
const listBy = (kinds: Product['kind'][], keysOf: (product: Product) => string[]) => {
  const lists = new Map<string, string[]>()
  for (const product of products.filter(({ kind }) => kinds.includes(kind))) {
    for (const key of keysOf(product)) lists.set(key, [...(lists.get(key) ?? []), product.code])
  }
  return [...lists].map(([key, codes]) => ({ key, list: codes.join(';') }))
}

/** The initial configuration. All hosts point to this server, over insecure sockets. */
const initial = (host: string) => ({
  names: [...productsOf('margin'), ...productsOf('spot')].map(({ code, name }) => `${code}:${name}`),
  group: listBy(['margin', 'spot'], ({ groups }) => groups).map(({ key, list }) => ({
    code: key,
    name: key,
    list,
  })),
  zones: listBy(['margin', 'spot'], ({ zone }) => [zone]).map(({ key, list }) => ({ code: key, list })),
  quoteDomainList: [[`ws://${host}/`], [`ws://${host}/`]],
  brand: {
    code: 'QZR',
    geetest: false,
    nedun: false,
    iosVersion: '1.0.0',
    androidVersion: '1.0.0',
    androidVersionMe: '1.0.0',
  },
})

export const commonRoutes = (exchange: Exchange): Routes => ({
  'GET /api/trade/commodity/initial': ({ query, headers }) => {
    take(query, [])
    return initial(headers.host ?? '')
  },
  'GET /mkpai/depth-v2': ({ query }) => {
    const { businessType, size } = take(query, ['businessType', 'dType', 'size'])
    // An unknown businessType gives no instrument; the reply then has two empty sides and version
    // 0 instead of an error.
    const instrument = exchange.market.instrument(businessType)
    const levels = (side: 'bids' | 'asks') =>
      (instrument?.levels(side, Number(size)) ?? []).map(([price, amount]) => ({ price, amount }))
    return { data: { bids: levels('bids'), asks: levels('asks'), v: instrument?.version ?? 0 } }
  },
})
