import { randomBytes } from 'node:crypto'
import type { Exchange } from '../Exchange'
import { type Fields, Refusal, take } from '../http'
import { MONEY_IN, note } from '../ledger'
import { type Call, Page, type Routes } from '../routes'
import { signedIn, type User } from '../Users'

const target = ['USDT', 'BTC', 'ETH']
const quotas = [
  { source: 'CNY', target: ['USDT'] },
  { source: 'USD', target },
]
const margin = 0.01

type Order = { user: User; currency: string; srcCurrency: string; money: number }

/** Buying coins with fiat money. Who opens the provider's page has paid. */
export const paymentRoutes = ({ content }: Exchange): Routes => {
  const orders = new Map<string, Order>()
  const priceOf = (coin: string, fiat: string) => content.dollars(coin) / content.dollars(fiat)

  const place = (call: Call, fields: Fields) => {
    const { currency = '', srcCurrency = '', money = '' } = fields
    const isOffered = quotas.some((quota) => quota.source === srcCurrency && quota.target.includes(currency))
    if (!isOffered || !(Number(money) > 0)) throw new Refusal('Invalid order')
    const id = randomBytes(8).toString('hex')
    orders.set(id, { user: signedIn(call), currency, srcCurrency, money: Number(money) })
    return { redirectURL: `http://${call.headers.host}/dev/payment/${id}` }
  }

  return {
    'GET /api/pay/recharge/supports': ({ query }) => {
      take(query, [])
      return { data: { quotas, target, source: quotas.map(({ source }) => source) } }
    },
    'GET /api/pay/recharge/payments': ({ query }) => {
      const { target: coin, source } = take(query, ['target', 'source'])
      const price = Number((priceOf(coin, source) * (1 + margin)).toFixed(2))
      const common = { logo: '', price, rate: margin, quotaMin: 100, quotaMax: 50000 }
      const card = { ...common, code: 'banxa', name: 'Banxa', serve: 'BANXA' }
      const transfer = { ...common, code: '1', name: 'Bank transfer', serve: 'OTC365' }
      return { data: source === 'CNY' ? [transfer, card] : [card] }
    },
    'GET /api/pay/withdraw/otc365ExchangeRate': ({ query }) => {
      if (take(query, ['coinType']).coinType !== 'cnyusdt') throw new Refusal('Unknown coinType')
      const price = priceOf('USDT', 'CNY')
      return { buyPrice: Number((price + 0.05).toFixed(2)), sellPrice: Number((price - 0.05).toFixed(2)) }
    },
    'POST /api/pay/rechargeOTC365.htm': (call) =>
      place(call, take(call.query, ['type', 'srcCurrency', 'currency', 'money'], ['realname'])),
    'POST /api/pay/rechargeBanxa.htm': (call) => {
      const fixed = ['switchType', 'paymentWay', 'device', 'app']
      return place(call, take(call.query, [...fixed, 'money', 'currency', 'srcCurrency']))
    },
    'GET /dev/payment/*': ({ rest }) => {
      const order = orders.get(rest)
      if (order) {
        const { user, currency, srcCurrency, money } = order
        const bought = Number((money / priceOf(currency, srcCurrency)).toFixed(6))
        orders.delete(rest)
        user.spot.add(currency, bought)
        note(user, ['fiat'], { type: MONEY_IN, currency, money: bought, explain: 'Purchase' })
      }
      return new Page('text/html;charset=utf-8', `<h1>${order ? 'Paid' : 'No such order'}</h1>`)
    },
  }
}
