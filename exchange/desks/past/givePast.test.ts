/*
 * Replays the generated history of the first user from zero and checks that it ends at today's
 * balance without dipping below zero on the way. The tests share one started exchange and only
 * read from it.
 */
import BigNumber from 'bignumber.js'
import { Exchange } from '../../Exchange'
import { type Book, hasMoved, MONEY_IN, movements } from '../../ledger'

let exchange: Exchange
beforeAll(async () => {
  exchange = await Exchange.start()
})
afterAll(() => exchange.stop())

/** The balance after each change, the oldest first. */
function balances(changes: BigNumber.Value[]) {
  // Summing as BigNumber keeps decimals exact, so toBe() can compare without a tolerance.
  let balance = new BigNumber(0)
  return changes.map((change) => {
    balance = balance.plus(change)
    return balance.toNumber()
  })
}

/**
 * Each book that changes the spot balance has to be named here, or the replayed sum would miss its
 * rows.
 */
const spotBooks: Book[] = ['spot', 'deposit', 'withdraw', 'users', 'ownSpot', 'fiat', 'binary', 'c2c']

it.each<['spot' | 'margin', string, Book[]]>([
  ['spot', 'USDT', spotBooks],
  ['spot', 'BTC', spotBooks],
  ['spot', 'ETH', spotBooks],
  ['spot', 'SOL', spotBooks],
  ['spot', 'XRP', spotBooks],
  ['margin', 'USDT', ['margin', 'ownMargin', 'bonus']],
])("leads the trader's %s account to its %s of today, never below zero", (account, coin, books) => {
  const trader = exchange.users.all[0]!
  const rows = movements(trader, books).filter((row) => row.currency === coin && hasMoved(row))
  // reverse() works in place, so from here on rows run from oldest to newest, and the last row
  // checked below is the latest.
  const course = balances(rows.reverse().map(({ type, money }) => (type === MONEY_IN ? money : -money)))
  expect(course.at(-1)).toBe(trader[account].free(coin).toNumber())
  expect(Math.min(...course)).toBeGreaterThanOrEqual(0)
  expect(rows.at(-1)!.createTime).toBeLessThanOrEqual(Date.now())
})

it('leads the futures account to its balance of today', () => {
  const { cashFlow, balance } = exchange.perpetual.account(exchange.users.all[0]!)
  // The copy keeps sort() from reordering the account's own list. These amounts already carry
  // their sign.
  const course = balances([...cashFlow].sort((a, b) => a.time - b.time).map(({ amount }) => amount))
  expect(course.at(-1)).toBe(balance.toNumber())
  expect(Math.min(...course)).toBeGreaterThanOrEqual(0)
})
