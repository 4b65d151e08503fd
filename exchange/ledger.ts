import type { Fields } from './http'
import { windowOf } from './serverTime'
import type { User } from './Users'

export const MONEY_IN = 100
export const MONEY_OUT = 200

/** Each history shows one book, or several together. */
export type Book =
  | 'deposit'
  | 'withdraw'
  | 'fiat'
  | 'users'
  | 'spot'
  | 'binary'
  | 'c2c'
  | 'margin'
  | 'bonus'
  | 'ownSpot'
  | 'ownMargin'
  | 'earn'
  | 'ownEarn'

type NewMovement = {
  type: typeof MONEY_IN | typeof MONEY_OUT
  currency: string
  money: number
  explain: string
  /** Defaults to now. */
  createTime?: number
  /** What only some histories show. */
  [detail: string]: unknown
}
export type Movement = NewMovement & { id: number; createTime: number }

const ledgers = new WeakMap<User, { books: Book[]; movement: Movement }[]>()
let lastId = 880000

const ledgerOf = (user: User) => {
  const ledger = ledgers.get(user) ?? []
  ledgers.set(user, ledger)
  return ledger
}

/** Records a movement of a user's money in the given books. */
export function note(user: User, books: Book[], movement: NewMovement) {
  const { currency, money, createTime = Date.now() } = movement
  const times = { createTime, handleTime: createTime, finishTime: createTime }
  lastId += 1
  const common = { id: lastId, srcCurrency: currency, srcMoney: money, status: 1, assetType: 1 }
  ledgerOf(user).push({ books, movement: { ...common, ...movement, ...times } })
}

/** False when it failed, was cancelled or was refunded. */
export const hasMoved = ({ status }: Record<string, unknown>) => ![2, 3, 6, 7].includes(Number(status))

/** A book's movements between two times, the newest first. */
export function movements(user: User, books: Book[], from?: string, to?: string) {
  const [first, last] = windowOf(from, to)
  return ledgerOf(user)
    .filter((entry) => books.some((book) => entry.books.includes(book)))
    .map(({ movement }) => movement)
    .filter(({ createTime }) => createTime >= first && createTime <= last)
    .sort((a, b) => b.createTime - a.createTime || b.id - a.id)
}

/** One page of a list, in the format of the history responses. */
export function pageOf<Item>(list: Item[], { page = '1', rows = '20' }: Partial<Fields>) {
  const [number, size] = [Number(page), Number(rows)]
  return {
    data: list.slice((number - 1) * size, number * size),
    total: list.length,
    page: number,
    rows: size,
  }
}
