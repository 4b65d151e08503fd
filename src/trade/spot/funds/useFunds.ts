/*
 * Supplies a funds list with its coins, load state and refresh function, and hands out USDT
 * separately while the wallet strip is open. The stores are read during the render, so the calling
 * component must be an observer to follow them.
 */
import { useEffect } from 'react'
import type { Currency } from '@/account/wallet/Currency'
import { Core } from '@/core/Core'
import { displayName } from '@/core/language/displayName'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { useQuoteRows } from '../useQuoteRows'
import { heldCoins } from './heldCoins'

/** The coins whose code, name or translated name contains the search text. */
function found(coins: Currency[], search: string) {
  if (!search) return coins
  const pairs = Object.values(Core.Launcher.spot.total)
  const names = new Map(pairs.map(({ config }) => [config.baseCurrency, config.name]))
  // Both sides are upper-cased, so "btc" finds BTC, and a missing name counts as empty text.
  const holds = (text = '') => text.toUpperCase().includes(search.toUpperCase())
  return coins.filter(({ code, name }) => [code, name, displayName(names.get(code))].some(holds))
}

export function useFunds() {
  const { wallet } = Core.Launcher.user
  const fiat = wallet?.fiat
  const { usdt, others } = heldCoins()

  useQuoteRows('assets')
  useEffect(() => {
    // Without a wallet there is no fiat currency yet, and no rates are requested.
    if (fiat) wallet?.updateFiatRate()
  }, [wallet, fiat])

  return {
    funds: {
      list: found(others, SheetPosition.spotFundsSearchText),
      isLoaded: wallet?.balancesState === 'loaded',
      hasFailed: wallet?.balancesState === 'failed',
      refresh: () => wallet?.update(),
    },
    usdtWallet: SheetPosition.walletFlag.spot ? usdt : undefined,
  }
}
