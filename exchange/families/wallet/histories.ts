/*
 * Answers each history path with one page of movements from the ledger. `windowed` and `plain`
 * turn book names into such handlers, while two paths choose their books from the query.
 * `historyRoutes` wraps them all, so a new entry in `routes` gets its texts translated without
 * further work.
 */
import type { Exchange } from '../../Exchange'
import { type Fields, take } from '../../http'
import { type Book, hasMoved, type Movement, movements, pageOf } from '../../ledger'
import type { Call, Routes } from '../../routes'
import { signedIn } from '../../Users'

type History = (call: Call) => ReturnType<typeof pageOf<Movement>>

/** The changes of a balance within a window, page by page. */
const windowed =
  (...books: Book[]): History =>
  (call) => {
    const query = take(call.query, ['page', 'rows'], ['timeLe', 'timeGe'])
    // The filter runs before the paging, so `total` counts only movements that went through.
    return pageOf(movements(signedIn(call), books, query.timeGe, query.timeLe).filter(hasMoved), query)
  }

/**
 * Unlike `windowed`, this keeps movements that failed or were cancelled, and a time bound in the
 * query is refused as an unknown field.
 */
const plain =
  (book: Book): History =>
  (call) =>
    pageOf(movements(signedIn(call), [book]), take(call.query, ['page', 'rows']))

/** One path for coins, fiat money and what went to other users; the fields tell which. */
function depositWithdraw(call: Call) {
  const optional = ['currency', 'srcCurrency', 'currencyType', 'createTimeGe', 'createTimeLe', 'type']
  const query: Fields = take(call.query, ['page', 'rows'], [...optional, 'digital', 'transfer'])
  // The order of the tests matters: `digital` and `transfer` both 'true' win over `currencyType`.
  // A query with none of these fields gets the fiat book.
  const books: Book[] =
    query.digital === 'true' && query.transfer === 'true'
      ? ['users']
      : query.currencyType === '1'
        ? ['deposit', 'withdraw']
        : ['fiat']
  // 'USDT,BTC' gives two coins. Splitting an empty text gives one empty piece, which must go: an
  // empty list lets every coin pass, while a list holding '' would match no real code.
  const coins = (query.currency ?? query.srcCurrency ?? '').split(',').filter(Boolean)
  const found = movements(signedIn(call), books, query.createTimeGe, query.createTimeLe)
    .filter(({ currency }) => !coins.length || coins.includes(currency))
    .filter(({ type }) => !query.type || String(type) === query.type)
  return pageOf(found, query)
}

const routes: Record<string, History> = {
  'GET /api/contractFundDetail/contract': windowed('margin', 'ownMargin', 'bonus'),
  'GET /api/contractFundDetail/transfer': windowed('ownMargin'),
  'GET /api/contractFundDetail/lucky': windowed('bonus'),
  'GET /api/mine/fundDetail/spot': windowed(
    'spot',
    'deposit',
    'withdraw',
    'users',
    'ownSpot',
    'fiat',
    'binary',
    'c2c',
  ),
  'GET /api/mine/fundDetail/transfer': windowed('ownSpot'),
  'GET /api/mine/funds/deposit': plain('deposit'),
  'GET /api/mine/funds/withdraw': plain('withdraw'),
  'GET /api/mine/funds/deposit-withdraw': depositWithdraw,
  'GET /api/mine/funds': (call) => {
    const { type, page, size } = take(call.query, ['action', 'page', 'size'], ['type', 'currency'])
    // Only types 5 and 7 have a book here; any other type, or none, gets an empty page rather than
    // a refusal.
    const book = ({ 5: 'c2c', 7: 'binary' } as Record<string, Book>)[type ?? '']
    // `pageOf` reads the page size as `rows`, so `size` is passed under that name.
    return pageOf(book ? movements(signedIn(call), [book]) : [], { page, rows: size })
  },
}

/** The wallet's histories. Each movement is explained in the language of the request. */
export const historyRoutes = ({ translate }: Exchange): Routes =>
  Object.fromEntries(
    Object.entries(routes).map(([route, list]) => [
      route,
      (call) => {
        const page = list(call)
        // Only the rows of this page are translated, and into copies: `movements` hands out the
        // ledger's own objects, so writing to them would fix one request's language for later
        // ones.
        const data = page.data.map((row) => ({ ...row, explain: translate(call.language, row.explain) }))
        return { ...page, data }
      },
    ]),
  )
