/*
 * Serves product settings, charge units, order book steps, daily price lines and bars. The POST
 * requests name products by codes split at semicolons, the history request by codes split at
 * commas. Codes are resolved against the product list, and `tableOf` then builds a record with one
 * entry per code.
 */
import type { Exchange } from '../Exchange'
import { type Fields, Refusal, take } from '../http'
import { chargeUnit, marginConfig, spotConfig } from '../market/configs'
import { type Product, products, productsOf } from '../market/products'
import type { Call, Routes } from '../routes'
import { barColumns } from './bars'

/**
 * An unknown code yields an empty list, which `flatMap` drops, so it is left out of the answer
 * instead of failing the request.
 */
const named = (codes: string) =>
  codes.split(';').flatMap((code) => products.find((product) => product.code === code) ?? [])

const tableOf = (list: Product[], recordOf: (product: Product) => unknown) => ({
  data: Object.fromEntries(list.map((product) => [product.code, recordOf(product)])),
})

/**
 * Both form and multipart fields are read from `call.form`; the kind only decides whether the
 * request is accepted.
 */
const mustBe = (call: Call, kind: Call['kind']): Fields => {
  if (call.kind !== kind) throw new Refusal(`Fields must come as ${kind}`)
  return call.form
}

/** Configurations, fees, daily price lines and bars of the products. */
export const productRoutes = (exchange: Exchange): Routes => {
  // The span covers a whole century, so a product in the holiday set counts as closed on any
  // present day.
  const hoursOf = ({ code }: Product) =>
    exchange.market.hours.holidays.has(code) ? { holiday: '2000-01-01 00:00,2100-01-01 00:00' } : {}
  const lines = ({ query }: Call) => {
    const { symbols, resolution, from, to } = take(query, ['symbols', 'resolution', 'from', 'to'])
    // The period is in seconds and the resolution in minutes: 86400 seconds at 60 give 24 points.
    // A resolution that is no number gives NaN, which becomes 0 and is then raised to the minimum
    // of 2.
    const count = Math.max(2, Math.round((Number(to) - Number(from)) / 60 / Number(resolution)) || 0)
    const found = symbols
      .split(',')
      .flatMap((code) => products.find((product) => product.code === code) ?? [])
    // A request for a single product also gets its bars.
    const only = found.length === 1 && exchange.market.instrument(found[0]!.contractCode)
    // The bars land beside `data`, not inside it. With several products, or none, `only` is false
    // and spreading it adds nothing.
    return {
      ...tableOf(found, ({ asset }) => exchange.market.day(asset, count)),
      ...(only && barColumns(only, resolution, Number(from), Number(to))),
    }
  }
  return {
    'POST /api/trade/commodity/tradeList': (call) =>
      tableOf(named(take(mustBe(call, 'form'), ['code']).code), (product) =>
        product.kind === 'spot' ? spotConfig(product) : { ...marginConfig(product), ...hoursOf(product) },
      ),
    'POST /api/trade/commodity/chargeUnit': (call) => {
      if (!call.user) throw new Refusal('Please sign in', 401)
      return tableOf(named(take(mustBe(call, 'multipart'), ['code']).code), chargeUnit)
    },
    'POST /api/trade/commodity/getChargeUnit': (call) =>
      tableOf(named(take(mustBe(call, 'multipart'), ['code', 'brand']).code), chargeUnit),
    'GET /api/newspot/config/listAll': () => ({
      data: productsOf('spot').map(({ contractCode, priceDigit }) => ({
        symbol: contractCode.toLowerCase(),
        depthConfig: [0, 1, 2]
          .map((step) => (10 ** (step - priceDigit)).toFixed(Math.max(0, priceDigit - step)))
          .join(','),
      })),
    }),
    'GET /api/tv/tradingView/history': lines,
    'GET /api/tv/tradingView/history/v2': lines,
  }
}
