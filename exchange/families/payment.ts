/*
 * Sells coins for fiat money in two steps. Placing an order checks the method, the amount and the
 * name, fixes the number of coins and stores the order under a random id, which forms the payment
 * page's address. Posting that page removes the order, credits the user's spot account and notes
 * the movement. Prices come from the content desk's dollar values, and the open orders live in
 * memory for the whole module.
 */
import { randomBytes } from 'node:crypto'
import type { Exchange } from '../Exchange'
import { type Fields, Refusal, take } from '../http'
import { MONEY_IN, note } from '../ledger'
import { type Call, Page, type Routes } from '../routes'
import { signedIn, type User } from '../Users'
import { noOrderPage, paidPage, paymentPage } from './dev/paymentPage'

const target = ['USDT', 'BTC', 'ETH']
const quotas = [
  { source: 'CNY', target: ['USDT'] },
  { source: 'USD', target },
  { source: 'EUR', target },
  { source: 'JPY', target: ['BTC'] },
]
/** Currencies that only the providers know, in units per dollar. */
const perDollar: Record<string, number> = { EUR: 0.91, JPY: 150 }

/**
 * In these methods, rate is the share added to the plain price: 0.01 makes it 1% dearer.
 */
const card = { code: 'banxa', name: 'Banxa', serve: 'BANXA', rate: 0.01 }
const instant = { code: 'banxa-instant', name: 'Banxa Instant', serve: 'BANXA', rate: 0.03 }
const bankTransfer = { code: '1', name: 'Bank transfer', serve: 'OTC365', rate: 0.01 }

type Order = {
  user: User
  provider: string
  currency: string
  srcCurrency: string
  money: number
  bought: number
}

/**
 * Filled by place and emptied on payment, so an order found here is still unpaid.
 */
const orders = new Map<string, Order>()

/** A user's purchases that wait on the provider's page. */
export const unpaidOrders = (user: User) => [...orders.values()].filter((order) => order.user === user)

const html = (page: string) => new Page('text/html;charset=utf-8', page)

/** Buying coins with fiat money, and the providers' page on which it is paid. */
export const paymentRoutes = ({ content }: Exchange): Routes => {
  // Dollars per coin times fiat units per dollar: a coin at 60000 dollars costs 60000 × 0.91 =
  // 54600 EUR. A fiat outside perDollar uses the inverse of its own dollar value.
  const priceOf = (coin: string, fiat: string) =>
    content.dollars(coin) * (perDollar[fiat] ?? 1 / content.dollars(fiat))
  // The spread is an amount in CNY, not a share: a price of 7.10 gives 7.15 with 0.05 and 7.05
  // with -0.05.
  const chippayPrice = (spread: number) => Number((priceOf('USDT', 'CNY') + spread).toFixed(2))

  const methodsOf = (coin: string, fiat: string) => {
    // An unsupported pair has no methods, which place then turns into a refusal.
    if (!quotas.some((quota) => quota.source === fiat && quota.target.includes(coin))) return []
    // Yen limits are a hundred times higher: 10000 to 5000000 instead of 100 to 50000.
    const unit = fiat === 'JPY' ? 100 : 1
    return (fiat === 'CNY' ? [bankTransfer, card] : [card, instant]).map((method) => ({
      ...method,
      logo: '',
      price: Number((priceOf(coin, fiat) * (1 + method.rate)).toFixed(2)),
      quotaMin: 100 * unit,
      quotaMax: 50000 * unit,
    }))
  }

  // The Banxa path sends no type, so the default makes it a card order.
  const place = (call: Call, { currency = '', srcCurrency = '', type = card.code, ...fields }: Fields) => {
    const user = signedIn(call)
    const method = methodsOf(currency, srcCurrency).find(({ code }) => code === type)
    const money = Number(fields.money)
    if (!method) throw new Refusal('Invalid order')
    // Written as a negated range so that NaN, from an amount that is no number, is refused too.
    if (!(money >= method.quotaMin && money <= method.quotaMax)) throw new Refusal('Amount out of range')
    const isChippay = method.serve === 'OTC365'
    if (isChippay && user.kyc?.kyc3Status !== 1 && !fields.realname) throw new Refusal('A name is needed')
    // A ChipPay order uses the spread price, the same as the quoted buyPrice, instead of the
    // method's price. At 7.15, 715 CNY buy 100 coins.
    const bought = Number((money / (isChippay ? chippayPrice(0.05) : method.price)).toFixed(6))
    const id = randomBytes(8).toString('hex')
    orders.set(id, { user, provider: isChippay ? 'ChipPay' : 'Banxa', currency, srcCurrency, money, bought })
    return { redirectURL: `http://${call.headers.host}/dev/payment/${id}` }
  }

  return {
    'GET /api/pay/recharge/supports': ({ query }) => {
      take(query, [])
      return { data: { quotas, target, source: quotas.map(({ source }) => source) } }
    },
    'GET /api/pay/recharge/payments': ({ query }) => {
      const { target: coin, source } = take(query, ['target', 'source'])
      return { data: methodsOf(coin, source) }
    },
    'GET /api/pay/withdraw/otc365ExchangeRate': ({ query }) => {
      if (take(query, ['coinType']).coinType !== 'cnyusdt') throw new Refusal('Unknown coinType')
      return { buyPrice: chippayPrice(0.05), sellPrice: chippayPrice(-0.05) }
    },
    'POST /api/pay/rechargeOTC365.htm': (call) =>
      place(call, take(call.query, ['type', 'srcCurrency', 'currency', 'money'], ['realname'])),
    'POST /api/pay/rechargeBanxa.htm': (call) => {
      const fixed = ['switchType', 'paymentWay', 'device', 'app']
      return place(call, take(call.query, [...fixed, 'money', 'currency', 'srcCurrency']))
    },
    'GET /dev/payment/*': ({ rest }) => {
      const order = orders.get(rest)
      return html(order ? paymentPage(order) : noOrderPage)
    },
    'POST /dev/payment/*': ({ rest }) => {
      const order = orders.get(rest)
      if (!order) return html(noOrderPage)
      const { user, currency, bought } = order
      // Removed before the credit, so posting the page again finds no order and cannot add the
      // coins twice.
      orders.delete(rest)
      user.spot.add(currency, bought)
      note(user, ['fiat'], { type: MONEY_IN, currency, money: bought, explain: 'Purchase' })
      return html(paidPage)
    },
  }
}
