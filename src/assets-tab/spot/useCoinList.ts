/*
 * Joins the coin list with the state of its filter bar: the search text and the favourites switch
 * are local, while the sort type lives in AccountStore. These feed useCoins, and the number of
 * coins that comes back decides the extra room and the scroll offset on iOS.
 */
import { useRef, useState } from 'react'
import { type FlatList, Platform } from 'react-native'
import { isAwaited } from '@/account/session/isAwaited'
import type { Currency } from '@/account/wallet/Currency'
import { useKeyboardSpace } from '@/auth/useKeyboardSpace'
import { Core } from '@/core/Core'
import { AccountStore, SORT_TYPES } from '../AccountStore'
import { useCoins } from './useCoins'

/**
 * Each press moves one step round this ring. In useCoins, NONE orders by value, VALUE by balance,
 * and AMOUNT holds the order.
 */
const nextSort = {
  [SORT_TYPES.NONE]: SORT_TYPES.VALUE,
  [SORT_TYPES.VALUE]: SORT_TYPES.AMOUNT,
  [SORT_TYPES.AMOUNT]: SORT_TYPES.NONE,
}

/** An iPhone's keyboard lies over the list, so the list makes room by itself. */
const isIos = Platform.OS === 'ios'
const fewRows = 5
const fewRowsOffset = 80
const missingRowRoom = 60

/** The coins and their filter bar. `barTop` is the bar's offset in the list. Call it from an observer. */
export function useCoinList(barTop: number) {
  const listRef = useRef<FlatList<Currency>>(null)
  const [isFavor, setIsFavor] = useState(false)
  const [searchValue, setSearchValue] = useState('')
  const coins = useCoins(searchValue, isFavor)
  const { wallet } = Core.Launcher.user
  useKeyboardSpace()

  // Three coins leave 2 rows missing, which gives 2 × 60 = 120 of room below on iOS; five or more
  // coins need none.
  const missingRows = Math.max(0, fewRows - coins.length)
  const { sortType } = AccountStore
  return {
    listRef,
    coins,
    state: wallet?.balancesState ?? (isAwaited(false) ? 'loading' : 'loaded'),
    handleRetry: () => wallet?.update(),
    roomBelow: isIos ? missingRows * missingRowRoom : 0,
    searchBar: {
      isFavor,
      isSort: sortType !== SORT_TYPES.NONE,
      value: searchValue,
      onHookFavor: () => setIsFavor(!isFavor),
      onChangeText: setSearchValue,
      onSort: () => AccountStore.setSortType(nextSort[sortType]),
      onFocus() {
        if (isIos) listRef.current?.scrollToOffset({ offset: missingRows ? fewRowsOffset : barTop })
      },
    },
  }
}
