/*
 * Translates the earn paths into calls of the earn desk and shapes its answers for the client.
 * Handlers about a user's own money get the user from signedIn, whereas the product list also
 * works for a guest and then has null as the purchased amount. Orders pass through withInterest
 * before they leave, and both transfer paths share one function. The paged lists are filtered
 * first and cut by pageOf last.
 */
import { aprOf, type EarnOrder, interestOf } from '../desks/earn/interest'
import type { Exchange } from '../Exchange'
import { Refusal, take } from '../http'
import { movements, pageOf } from '../ledger'
import { cryptoCodes } from '../market/coins'
import type { Call, Routes } from '../routes'
import { windowOf } from '../serverTime'
import { signedIn } from '../Users'

export const earnRoutes = ({ earn, translate }: Exchange): Routes => {
  // Returns a copy and leaves the desk's order unchanged. The undefined bonus must follow the
  // spread to override it, and such a key vanishes when the object is turned into JSON.
  const withInterest = (order: EarnOrder) => ({
    ...order,
    bonus: undefined,
    apr: aprOf(order),
    historyInterest: interestOf(order),
  })
  const transfer = (call: Call, isIn: boolean) => {
    const { currency, money } = take(call.query, ['currency', 'money'])
    earn.transfer(signedIn(call), currency, money, isIn)
    return {}
  }

  return {
    'GET /api/user/earn/asset/list': (call) => {
      const account = earn.accountOf(signedIn(call))
      // Each known coin gets a row, even when the account holds none of it.
      const data = cryptoCodes.map((currency) => ({
        currency,
        money: account.free(currency).toNumber(),
        frozen: account.frozen(currency).toNumber(),
      }))
      return { data }
    },
    'POST /api/user/earn/asset/transfer/in': (call) => transfer(call, true),
    'POST /api/user/earn/asset/transfer/out': (call) => transfer(call, false),
    'GET /api/earn/interest': (call) => {
      const user = signedIn(call)
      return { data: { d30Interest: earn.interest(user, 30), lastDayInterest: earn.interest(user, 1) } }
    },
    'GET /api/otc/support-asset': ({ query }) => {
      take(query, ['flat'])
      return { data: ['USDT'] }
    },
    'GET /api/earn/product/viewList': ({ user }) => ({
      productList: earn.products.map((product) => ({
        ...product,
        historyPurchasedAmount: (user && earn.held(user, product.id)) || null,
      })),
    }),
    'POST /api/earn/product/purchase': (call) => {
      // Amount may be left out; the desk then receives an empty string instead of undefined.
      const { productId, amount = '' } = take(call.query, ['productId'], ['amount'])
      earn.purchase(signedIn(call), productId, amount)
      return {}
    },
    'POST /api/earn/order/redeem': (call) => {
      earn.redeem(signedIn(call), take(call.query, ['orderId']).orderId)
      return {}
    },
    'GET /api/earn/order/current/list': (call) => ({
      list: earn.running(signedIn(call)).map(withInterest),
    }),
    'GET /api/earn/order/history/page': (call) => {
      const range = ['purchasedTimeGe', 'purchasedTimeLe', 'currency']
      const query = take(call.query, ['pageSize', 'type', 'statusList', 'pageNum'], range)
      const [from, to] = windowOf(query.purchasedTimeGe, query.purchasedTimeLe)
      // Query fields are text, so type and status are compared as strings. With type "1" and
      // statusList "2,3", an order of type 1 and status 3 stays. No currency means any currency,
      // and both ends of the time window are included.
      const found = earn
        .ordersOf(signedIn(call))
        .filter(({ type, status, currency, purchasedTime }) =>
          [
            String(type) === query.type,
            query.statusList.split(',').includes(String(status)),
            !query.currency || query.currency === currency,
            purchasedTime >= from && purchasedTime <= to,
          ].every(Boolean),
        )
      // Interest is worked out only for orders that passed the filter. The query's names are
      // mapped to the page and rows that pageOf takes.
      return pageOf(found.map(withInterest), { page: query.pageNum, rows: query.pageSize })
    },
    'POST /api/earn/fundDetail/page': (call) => {
      const query = take(call.query, ['type', 'rows', 'page'], ['timeGe', 'timeLe'])
      if (!['order', 'transfer'].includes(query.type)) throw new Refusal('Unknown type')
      // The check above leaves two types, so anything but order means transfer, which reads the
      // ownEarn book.
      const book = query.type === 'order' ? 'earn' : 'ownEarn'
      const funds = movements(signedIn(call), [book], query.timeGe, query.timeLe).map((fund) => ({
        ...fund,
        explain: translate(call.language, fund.explain),
      }))
      // This path calls the page length size, so rows is renamed and the rest of the page is
      // passed on.
      const { rows, ...answer } = pageOf(funds, query)
      return { ...answer, size: rows }
    },
  }
}
