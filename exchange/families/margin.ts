/*
 * Reads margin requests, checks them strictly and passes them to the margin desk. Figures arrive
 * as text and become BigNumbers through figure and above, so sums and comparisons stay decimal. An
 * opening order goes through ticketOf, which recalculates fee and size from the product and the
 * market and refuses an order that disagrees. The other paths work on existing positions or
 * pending orders, and most pass their trade type through isDemoOf to choose real or simulated
 * money.
 */
import BigNumber from 'bignumber.js'
import { feeOf, type MarginTicket } from '../desks/MarginTrade'
import type { Exchange } from '../Exchange'
import { type Fields, Refusal, take } from '../http'
import { marginConfig } from '../market/configs'
import { productsOf } from '../market/products'
import type { Call, Routes } from '../routes'
import { signedIn } from '../Users'

const [isolated, simulated, cross] = ['1', '2', '3']

/**
 * Takes an optional minus, digits and an optional fraction: "-0.5" passes, while "1e3", ".5", an
 * empty string and a missing value are refused. The value is made text first, so a JSON number
 * works as well.
 */
const figure = (name: string, text: unknown) => {
  if (!/^-?\d+(\.\d+)?$/.test(String(text))) throw new Refusal(`${name} is no figure: ${text}`)
  return new BigNumber(String(text))
}

const above = (name: string, text: unknown) => {
  const value = figure(name, text)
  if (!value.gt(0)) throw new Refusal(`${name} must be above 0`)
  return value
}

/**
 * Stops at the first field that differs. The comparison is by text, so "0.0" does not pass for
 * "0".
 */
const mustBe = (fields: Fields, wanted: Fields) => {
  for (const [name, value] of Object.entries(wanted)) {
    if (fields[name] !== value) throw new Refusal(`${name} must be ${value}, not ${fields[name]}`)
  }
}

/**
 * Cross, type "3", is refused here, although ticketOf accepts it for a new order.
 */
const isDemoOf = (tradeType: string) => {
  if (tradeType !== isolated && tradeType !== simulated) throw new Refusal(`No such trade type: ${tradeType}`)
  return tradeType === simulated
}

/** Ratios of the margin; the stop-loss is sent as a negative number. */
const stopsOf = ({ stopLoss, stopProfit }: Fields) => {
  // A loss of "-0.7" and a profit of "2" become 0.7 and 2, so later code sees no negative ratio.
  // Zero is allowed for both.
  const [loss, profit] = [figure('stopLoss', stopLoss), figure('stopProfit', stopProfit)]
  if (loss.gt(0) || profit.lt(0)) throw new Refusal('Wrong stop-loss or take-profit')
  return { stopLoss: loss.negated(), stopProfit: profit }
}

const orderFields = [
  ...['identity', 'tradeType', 'leverType', 'source', 'commodity', 'contract', 'isBuy', 'margin', 'lever'],
  ...['price', 'defer', 'deferFee', 'serviceCharge', 'eagleDeduction', 'volume', 'moneyType', 'platform'],
  ...['currency', 'stopProfit', 'stopLoss'],
]

/** Reads an order and checks that its figures agree with each other and with the market. */
function ticketOf(exchange: Exchange, fields: Fields): MarginTicket {
  const { commodity, tradeType, isBuy, defer } = fields
  const product = productsOf('margin').find(({ code }) => code === commodity)
  if (!product) throw new Refusal(`No such product: ${commodity}`)
  if (![isolated, simulated, cross].includes(tradeType!))
    throw new Refusal(`No such trade type: ${tradeType}`)
  const isDemo = tradeType === simulated
  // These values are fixed or follow from the product and the other fields. For isBuy, anything
  // except "true" is expected to be "false", so "TRUE" is refused. A demo order must have defer
  // "false".
  mustBe(fields, {
    leverType: '2',
    source: '下单',
    contract: product.contractCode,
    isBuy: String(isBuy === 'true'),
    defer: String(defer === 'true' && !isDemo),
    deferFee: String(marginConfig(product).deferFee),
    eagleDeduction: '0',
    moneyType: '0',
    platform: 'Android',
    currency: 'USDT',
  })
  const [margin, lever] = [above('margin', fields.margin), above('lever', fields.lever)]
  const volume = above('volume', fields.volume)
  const notional = margin.times(lever)
  // The fee is charged on margin times lever, and the client's figure must equal it in value:
  // "1.50" matches 1.5.
  if (!feeOf(product, notional).eq(figure('serviceCharge', fields.serviceCharge))) {
    throw new Refusal(`The fee is ${feeOf(product, notional)}, not ${fields.serviceCharge}`)
  }
  // A price of 0 asks for the market price; above 0 it is a limit, which demo orders may not have.
  const limit = figure('price', fields.price)
  if (limit.lt(0) || (isDemo && limit.gt(0))) throw new Refusal('Wrong price')
  const price = limit.gt(0) ? limit : new BigNumber(exchange.market.instrument(product.contractCode)!.price)
  // Amounts have four decimals, and the market may have moved since the form calculated the amount.
  const tolerance = notional.times(0.02).plus(price.times(0.0001))
  // With margin 100, lever 20 and price 50000, the notional is 2000 and the tolerance 40 + 5 = 45.
  // A volume of 0.04 is worth 2000 and passes; 0.041 is worth 2050, which is 50 off, and is
  // refused.
  if (price.times(volume).minus(notional).abs().gt(tolerance))
    throw new Refusal('The volume does not fit the margin')
  const stops = stopsOf(fields)
  // Demo needs no further check for isOvernight, since mustBe has already forced its defer to
  // "false". An absent limit is undefined, not zero.
  return {
    ...{ product, isDemo, margin, lever, volume, ...stops },
    // Demo orders have no cross flag. Cross orders are the ones without stops.
    isCross: isDemo ? stops.stopLoss.isZero() && stops.stopProfit.isZero() : tradeType === cross,
    isBuy: isBuy === 'true',
    isOvernight: defer === 'true',
    limit: limit.gt(0) ? limit : undefined,
  }
}

const done = ({ language }: Call, english: string, chinese: string) => ({
  message: language.startsWith('zh') ? chinese : english,
})

/** Margin trading with real and simulated money. */
export const marginRoutes = (exchange: Exchange): Routes => {
  const desk = exchange.margin
  // Identities of accepted requests, shared by all users and kept in memory as long as these
  // routes.
  const identities = new Set<string>()
  // Reads tradeType from the query and refuses unknown types, so callers need no check of their
  // own.
  const demoList = (call: Call) => isDemoOf(take(call.query, ['tradeType']).tradeType)
  return {
    'POST /api/trade/open.htm': (call) => {
      const user = signedIn(call)
      const fields: Fields = take(call.query, orderFields)
      const identity = fields.identity!
      if (!/^\w{16}$/.test(identity) || identities.has(identity)) throw new Refusal('Repeated order')
      // Recorded before the order is checked and placed. An order refused further on has therefore
      // used up its identity, and another try needs a new one.
      identities.add(identity)
      desk.place(user, ticketOf(exchange, fields))
      return done(call, 'Order placed', '下单成功')
    },
    'GET /api/trade/scheme/holdings': (call) => ({
      data: desk.rows(desk.positions(signedIn(call), demoList(call)), call.language),
    }),
    'GET /api/trade/scheme/history': (call) => ({
      data: desk.rows(desk.closed(signedIn(call), demoList(call)), call.language),
    }),
    'GET /api/trade/scheme/limit': (call) => {
      const user = signedIn(call)
      // Matches ticketOf, which takes no limit price for a demo order.
      if (demoList(call)) throw new Refusal('Simulated money has no pending orders')
      return { data: desk.rows(desk.pending(user), call.language) }
    },
    'POST /api/trade/close.htm': (call) => {
      const user = signedIn(call)
      const fields = take(call.query, ['tradeType', 'source'], ['bettingId', 'bettingList'])
      const isDemo = isDemoOf(fields.tradeType)
      // A single id takes precedence over the list and is answered with a message; a list is
      // answered with the desk's own result. With neither, the list is empty.
      if (fields.bettingId) desk.close(user, fields.bettingId, isDemo)
      else return { data: desk.closeMany(user, fields.bettingList?.split(',') ?? [], isDemo) }
      return done(call, 'Closed', '平仓成功')
    },
    'POST /api/trade/revoke.htm': (call) => {
      const { bettingId, tradeType } = take(call.query, ['bettingId', 'tradeType', 'source'])
      if (isDemoOf(tradeType)) throw new Refusal('Simulated money has no pending orders')
      desk.revoke(signedIn(call), bettingId)
      return {}
    },
    'POST /api/trade/margin.htm': (call) => {
      const { bettingId, margin } = take(call.query, ['bettingId', 'margin'])
      desk.addMargin(signedIn(call), bettingId, above('margin', margin))
      return {}
    },
    'POST /api/trade/lever': (call) => {
      // Unlike the other paths here, this one reads its fields from a JSON body, so the kind is
      // checked before json is used.
      if (call.kind !== 'json') throw new Refusal('Fields must come as json')
      const { bettingId, lever } = take(call.json as Fields, ['bettingId', 'lever'])
      desk.changeLever(signedIn(call), bettingId, above('lever', lever))
      return {}
    },
    'POST /api/trade/spsl.htm': (call) => {
      const fields = take(call.query, ['bettingId', 'tradeType', 'stopProfit', 'stopLoss', 'source'])
      // Follows the same rules as opening: the loss comes in negative or zero and reaches the desk
      // without its sign.
      desk.setStops(signedIn(call), fields.bettingId, isDemoOf(fields.tradeType), stopsOf(fields))
      return {}
    },
  }
}
