/*
 * Filters the wallet's coins by text and favourites and orders them, inside a MobX computation
 * that follows the balances, prices and sort type it reads. The last result is kept in a ref and
 * feeds the next run, which is how an order can be held while balances change.
 */
import { compareShallow, computed } from 'mobx'
import { useMemo, useRef } from 'react'
import type { Currency } from '@/account/wallet/Currency'
import { useYavroLauncher } from '@/account/wallet/useYavroLauncher'
import { Core } from '@/core/Core'
import { Favor } from '@/market/Favor'
import { AccountStore, SORT_TYPES } from '../AccountStore'

/**
 * Each size is computed once, before sorting. NaN, as from a missing price, becomes 0, because it
 * would make the comparison inconsistent; equal sizes keep their incoming order.
 */
function descending(coins: Currency[], sizeOf: (coin: Currency) => number) {
  return coins
    .map((coin) => ({ coin, size: sizeOf(coin) || 0 }))
    .sort((a, b) => b.size - a.size)
    .map(({ coin }) => coin)
}

const isNamed = ({ code, name = '' }: Currency, text: string) =>
  [code, name].some((each) => each.toUpperCase().includes(text.toUpperCase()))

/** The wallet's coins, filtered and in order. A price that changes no coin's place gives the same list again. */
export function useCoins(searchValue: string, isFavor: boolean): Currency[] {
  const { wallet } = Core.Launcher.user
  const { getWalletFiatRateWithChippay } = useYavroLauncher()
  const shown = useRef<Currency[]>([])

  const coins = useMemo(() => {
    // A zero balance gives 0 without asking for a rate.
    const coinValue = ({ code, balance = 0 }: Currency) =>
      balance && balance * Number(getWalletFiatRateWithChippay(wallet?.fiat, code))
    const arrange = () => {
      const all = wallet?.toCrypto ?? []
      const known = new Set(shown.current)
      // Each sort starts from the order on screen, as long as that holds every coin.
      const found = (known.size === all.length && all.every((coin) => known.has(coin)) ? shown.current : all)
        .filter((coin) => !searchValue || isNamed(coin, searchValue))
        .filter(({ code }) => !isFavor || Favor.getAssetFavorList().includes(code))
      // Holds the order: nothing is sorted, so the coins stay as they were found.
      if (AccountStore.sortType === SORT_TYPES.AMOUNT) return found
      return descending(
        found,
        AccountStore.sortType === SORT_TYPES.NONE ? coinValue : ({ balance = 0 }) => balance,
      )
    }
    return computed(arrange, { equals: compareShallow })
  }, [wallet, getWalletFiatRateWithChippay, searchValue, isFavor]).get()

  // Stored after the computation so that the next one starts from this order. Writing a ref causes
  // no further render.
  shown.current = coins
  return coins
}
