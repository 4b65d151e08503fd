/*
 * Takes spot orders, lists open and past ones, and cancels them. A new order is read by
 * `ticketOf`, which checks its fields against the pair and against each other before
 * `exchange.spot` sees it. A set of used identities, shared by all users of this route table,
 * keeps the same request from being placed twice. Both lists come from one `page` function, which
 * differs only in whether it asks for open orders.
 */
import BigNumber from 'bignumber.js'
import type { Exchange } from '../Exchange'
import { type Fields, Refusal, take } from '../http'
import { spotConfig } from '../market/configs'
import { productsOf } from '../market/products'
import type { Call, Routes } from '../routes'
import { windowOf } from '../serverTime'
import { signedIn } from '../Users'

const figure = (text: string, digits: number) => {
  const value = new BigNumber(text)
  const isPlain = /^\d+(\.\d+)?$/.test(text)
  // The pattern is tested first because `dp()` is null for NaN. Trailing zeros do not count as
  // decimals, so '1.500' passes where one digit is allowed.
  if (!isPlain || value.dp()! > digits)
    throw new Refusal(`Not a figure with at most ${digits} decimals: ${text}`)
  return value
}

const mustBe = (fields: Fields, wanted: Fields) => {
  for (const [name, value] of Object.entries(wanted)) {
    if (fields[name] !== value) throw new Refusal(`${name} must be ${value}, not ${fields[name]}`)
  }
}

/** Reads an order and checks that its fields agree with each other. */
function ticketOf(fields: Fields) {
  const product = productsOf('spot').find(({ code }) => code === fields.commodity)
  if (!product) throw new Refusal(`No such pair: ${fields.commodity}`)
  const isBuy = fields.buy === 'true'
  const isMarket = fields.type === '1'
  // Other texts than 'true' or '1' were read as a sale or a limit order above. Comparing the
  // fields with the exact texts catches them: a buy of 'yes' is refused because it must be
  // 'false'. The currencies have to swap places with the direction, and a market order has to send
  // '0' as its price.
  mustBe(fields, {
    buy: String(isBuy),
    type: isMarket ? '1' : '0',
    srcCurrency: isBuy ? product.currency : product.base,
    desCurrency: isBuy ? product.base : product.currency,
    platform: 'app',
    chargeEagle: '0',
    ...(isMarket && { price: '0' }),
  })
  const volume = figure(fields.volume!, product.sizeDigit)
  const total = figure(fields.totalAmount!, 8)
  if (volume.lt(spotConfig(product).volumeMin)) throw new Refusal('The amount is too small')
  const price = figure(fields.price!, product.priceDigit)
  if (!isMarket && price.isZero()) throw new Refusal('A limit order needs a price')
  // Amount and total are both truncated, so they may differ by one step of each.
  const slack = price.shiftedBy(-product.sizeDigit).plus(0.0001)
  // At a price of 200 with two size decimals the slack is 2.0001. For an amount of 1.5 the product
  // is 300, so a total of 298 passes and 297 is refused.
  if (!isMarket && total.minus(price.times(volume)).abs().gt(slack)) {
    throw new Refusal('The total does not match price and amount')
  }
  // The missing price tells a market order from a limit order.
  return { product, isBuy, volume, total, price: isMarket ? undefined : price }
}

export const spotRoutes = (exchange: Exchange): Routes => {
  // Lives as long as the route table and is never emptied, so an identity can be used once in that
  // time, whichever user sent it.
  const identities = new Set<string>()
  const page = (isOpen: boolean) => (call: Call) => {
    const fields = take(call.query, ['page', 'rows', 'createTimeGe', 'createTimeLe'])
    const orders = exchange.spot.list(
      signedIn(call),
      isOpen,
      ...windowOf(fields.createTimeGe, fields.createTimeLe),
    )
    // The rows are cut after the whole list is fetched, so that `total` can give the full number
    // of orders in the period.
    const start = (Number(fields.page) - 1) * Number(fields.rows)
    return { data: orders.slice(start, start + Number(fields.rows)), total: orders.length }
  }
  return {
    'POST /api/order/open': (call) => {
      const user = signedIn(call)
      const fields = take(call.query, [
        'identity',
        'commodity',
        'buy',
        'type',
        'srcCurrency',
        'desCurrency',
        'price',
        'volume',
        'totalAmount',
        'platform',
        'chargeEagle',
      ])
      if (fields.identity.length !== 16 || identities.has(fields.identity))
        throw new Refusal('Repeated order')
      const ticket = ticketOf(fields)
      // Remembered after the fields are accepted but before the order is placed. A request with a
      // wrong field can thus be corrected and sent again under its identity, while one that got as
      // far as `place` cannot.
      identities.add(fields.identity)
      exchange.spot.place(user, ticket)
      return { message: 'Order placed' }
    },
    'GET /api/order/position': page(true),
    'GET /api/order/history': page(false),
    'POST /api/order/revoke': (call) => {
      const user = signedIn(call)
      if (call.kind !== 'json' || !Array.isArray(call.json))
        throw new Refusal('A JSON list of orders is needed')
      // Orders are checked and cancelled one by one, so a refusal stops the loop with the earlier
      // ones already cancelled.
      for (const order of call.json) {
        const { orderId, brand, source } = take(order, ['orderId', 'brand', 'source'], ['price', 'symbol'])
        if (brand !== 'QZR' || Number(source) !== 1) throw new Refusal('Unknown brand or source')
        exchange.spot.cancel(user, Number(orderId))
      }
      return { message: 'Order cancelled' }
    },
  }
}
