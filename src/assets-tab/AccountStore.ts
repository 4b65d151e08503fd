import { makeAutoObservable } from 'mobx'

/** `NONE` sorts the coins by value and `VALUE` by amount; `AMOUNT` keeps their current order. */
export const SORT_TYPES = { NONE: 0, VALUE: 1, AMOUNT: 2 } as const
type SortType = (typeof SORT_TYPES)[keyof typeof SORT_TYPES]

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
