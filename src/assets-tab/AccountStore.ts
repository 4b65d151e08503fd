import { makeAutoObservable } from 'mobx'

/** `NONE` orders the coins by their worth and `VALUE` by their amount; `AMOUNT` leaves them as they stand. */
export const SORT_TYPES = { NONE: 0, VALUE: 1, AMOUNT: 2 } as const
export type SortType = (typeof SORT_TYPES)[keyof typeof SORT_TYPES]

/** The order of the spot coins, kept for as long as the app runs. */
class Account {
  sortType: SortType = SORT_TYPES.NONE

  constructor() {
    makeAutoObservable(this)
  }

  setSortType(type: SortType) {
    this.sortType = type
  }
}

export const AccountStore = new Account()
