/*
 * Answers signed-in users about their futures account: agreement, balance, positions, leverage,
 * margin, histories and wallet transfers. A call is first resolved to its account through
 * `accountOf`, and the texts of its query become numbers or BigNumbers before they are compared.
 * Leverage and margin changes go through `perpetual`, while the agreement flag and the wallet
 * transfer are written here on the account itself. Histories are filtered and ordered first and
 * cut by `page` last, so that the total counts the matching rows and not just those shown.
 */
import BigNumber from 'bignumber.js'
import type { Account } from '../../desks/perpetual/Account'
import type { Exchange } from '../../Exchange'
import { type Fields, Refusal, take } from '../../http'
import { MONEY_IN, MONEY_OUT, note } from '../../ledger'
import type { Call, Routes } from '../../routes'
import { signedIn } from '../../Users'

const page = <Row>(rows: Row[], { page, size }: Fields) => {
  // Pages count from 1: page 3 of size 20 starts at row 40 and ends before row 60. A page past the
  // end is an empty list, still with the full count.
  const start = (Number(page) - 1) * Number(size)
  return { data: { pageData: rows.slice(start, start + Number(size)), totalCount: rows.length } }
}

/** Limit orders, and the take-profit and stop-loss orders of positions. */
const openOrders = ({ tickets, holdings }: Account) => [
  ...tickets.map((ticket) => ticket.record()),
  ...holdings.flatMap(({ contract, side, plans }) =>
    plans.map(({ id, strategyType, priceType, triggerPrice, ctime }) => ({
      orderId: id,
      symbol: contract.symbol,
      side: String(3 - side),
      orderType: 2,
      volume: '0',
      dealVolume: '0',
      price: triggerPrice,
      avgPrice: '0',
      strategyType: String(strategyType),
      priceType: String(priceType),
      triggerPrice,
      ctime,
      mtime: ctime,
    })),
  ),
]

/** The futures account with its positions, settings, histories and transfers. */
export const accountRoutes = ({ perpetual }: Exchange): Routes => {
  // `signedIn` runs before the account is looked up, so handlers that go through here need no
  // sign-in check of their own.
  const accountOf = (call: Call) => perpetual.account(signedIn(call))
  // Takes the account rather than the call, so that the list of settings resolves the user once
  // and then reuses the account for each contract.
  const settingOf = (account: Account, code: string) => {
    const contract = perpetual.contract(code)
    const { leverage, marginType } = account.setting(contract)
    return { symbol: contract.symbol, leverageLevel: leverage, marginType }
  }
  return {
    'GET /swap/agreement/getAgreement': (call) => ({ data: accountOf(call).isAccepted }),
    'GET /swap/agreement/agreement': (call) => {
      accountOf(call).isAccepted = true
      return {}
    },
    'GET /swap/future/account/sumFound': (call) => ({ data: accountOf(call).record() }),
    'GET /swap/future/position': (call) => {
      const account = accountOf(call)
      return {
        data: account.holdings.map((holding) => holding.record(account.collateralOf(holding), account.free)),
      }
    },
    'GET /swap/future/order/listAll': (call) => ({ data: openOrders(accountOf(call)) }),
    'GET /swap/future/leverage/find/all': (call) => {
      const account = accountOf(call)
      return { data: [...perpetual.contracts.keys()].map((code) => settingOf(account, code)) }
    },
    'GET /swap/future/leverage/find/*': (call) => ({ data: settingOf(accountOf(call), call.rest) }),
    'GET /swap/future/leverage/update/*': (call) => {
      const { symbol, userLeverage } = take(call.query, ['symbol', 'userLeverage'])
      // The contract is named twice, in the path and in the query, and both must be the same text
      // before the leverage is touched.
      if (symbol !== call.rest) throw new Refusal('Symbol and path differ')
      perpetual.setLeverage(accountOf(call), perpetual.contract(symbol), Number(userLeverage))
      return {}
    },
    'GET /swap/future/leverage/userSetting/updateMarginType': (call) => {
      const { symbol, type } = take(call.query, ['symbol', 'type'])
      // Compares as text, so '1' matches while '01' or '1.0' does not. The search gives back the
      // number itself, typed as 1 or 2. As neither is zero, a falsy result can only mean that
      // nothing matched.
      const marginType = ([1, 2] as const).find((known) => String(known) === type)
      if (!marginType) throw new Refusal('Unknown margin type')
      perpetual.setMarginType(accountOf(call), perpetual.contract(symbol), marginType)
      return {}
    },
    'GET /swap/future/leverage/userSetting/adjustPositionMargin': (call) => {
      const { symbol, positionId, type, amount } = take(call.query, [
        'symbol',
        'positionId',
        'type',
        'amount',
      ])
      const account = accountOf(call)
      const holding = account.holding(positionId)
      // The sign comes from the type alone, as the amount itself must be above zero: type 2 with
      // amount 5 gives -5. An unknown type also gives a negative change here, but the next check
      // refuses it before the change is used.
      const change = new BigNumber(amount).times(type === '1' ? 1 : -1)
      // An amount that is no number becomes NaN, for which `gt(0)` is false, so it is refused
      // together with zero and negative ones. The symbol must also belong to the position that was
      // found by its id.
      if (holding.contract.code !== symbol || !['1', '2'].includes(type) || !new BigNumber(amount).gt(0)) {
        throw new Refusal('This margin cannot be changed')
      }
      perpetual.changeMargin(account, holding, change)
      return {}
    },
    'GET /swap/future/calculateLp': (call) => {
      const { positionId, changeMargin } = take(call.query, ['symbol', 'positionId', 'changeMargin'])
      const account = accountOf(call)
      const holding = account.holding(positionId)
      // A preview only: `plus` makes a new BigNumber, so the position keeps its collateral. The
      // change carries its own sign here, so with a collateral of 20 a text of '-5' asks for the
      // price at 15.
      return { data: holding.liquidationPrice(account.collateralOf(holding).plus(changeMargin)).toFixed(8) }
    },
    'GET /swap/future/order/trade': (call) => {
      const fields = take(call.query, ['page', 'size', 'beginDate', 'endDate'], ['symbol', 'type'])
      // Both ends of the period count as inside. A symbol or type that was not sent falls back to
      // the row's own value, which makes its comparison true and so switches that filter off.
      const rows = accountOf(call).trades.filter(
        ({ symbol, type, time }) =>
          time >= Number(fields.beginDate) &&
          time <= Number(fields.endDate) &&
          symbol === (fields.symbol ?? symbol) &&
          String(type) === (fields.type ?? String(type)),
      )
      // `reverse` works in place, which is harmless to the account's trades because `filter` has
      // already made a new array.
      return page(rows.reverse(), fields)
    },
    'GET /swap/future/account/ledger/transaction': (call) => {
      const fields = take(call.query, ['page', 'size', 'startTime', 'endTime'], ['currency', 'type'])
      // The sort acts on the filtered copy and puts the newest first. Entries of the same moment
      // are ordered by falling id, which keeps pages stable between requests.
      const rows = accountOf(call)
        .cashFlow.filter(({ time }) => time >= Number(fields.startTime) && time <= Number(fields.endTime))
        .filter(({ type }) => type === (fields.type ?? type))
        .sort((a, b) => b.time - a.time || b.id - a.id)
      return page(rows, fields)
    },
    'GET /swap/future/positionHistory': (call) => {
      const fields = take(call.query, ['page', 'size'], ['symbol'])
      // The records are reversed before they are sorted by mtime. As the sort is stable, positions
      // with the same mtime keep that order, with the later entry of `closed` in front.
      const rows = accountOf(call)
        .closed.map((holding) => holding.closedRecord())
        .reverse()
      const asked = rows.filter(({ symbol }) => symbol === (fields.symbol ?? symbol))
      return page(
        asked.sort((a, b) => b.mtime - a.mtime),
        fields,
      )
    },
    'GET /api/user/walletTrans/apply': (call) => {
      const { srcWallet, desWallet, currency, money } = take(call.query, [
        'srcWallet',
        'desWallet',
        'currency',
        'money',
      ])
      const amount = new BigNumber(money)
      // Just two directions exist, and a pair of wallets that fits neither is refused below.
      const isIn = srcWallet === 'CH' && desWallet === 'PERPETUAL'
      const isOut = srcWallet === 'PERPETUAL' && desWallet === 'CH'
      if ((!isIn && !isOut) || currency !== 'USDT' || !amount.gt(0))
        throw new Refusal('This transfer is not possible')
      const account = accountOf(call)
      // Only the way out is compared with the free balance here; the way in takes its money from
      // the spot wallet.
      if (isOut && amount.gt(account.free)) throw new Refusal('Insufficient balance')
      // The two wallets get opposite signs: moving 50 in adds -50 to spot and pays 50 to the
      // futures account. Spot comes first, so if it throws on the way in, nothing has been
      // credited yet.
      account.user.spot.add(currency, isIn ? amount.negated() : amount)
      account.pay(isIn ? amount : amount.negated())
      account.noteCash(isIn ? 'Main2Fun' : 'Fun2Main', isIn ? amount : amount.negated())
      // The note belongs to the spot ledger, so the direction is seen from there: money that
      // enters the futures account is money out.
      const type = isIn ? MONEY_OUT : MONEY_IN
      note(account.user, ['ownSpot'], { type, currency, money: Number(money), explain: 'Perpetual Account' })
      // Told last, when both balances and both ledgers already show the transfer.
      perpetual.tell(account, { type: isIn ? 'TRANSFER_IN' : 'TRANSFER_OUT' })
      return {}
    },
  }
}
