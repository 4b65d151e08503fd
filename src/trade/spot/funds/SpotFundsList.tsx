/*
 * Lists the coins with a balance, filtered by the search text, and can pin USDT below them. The
 * search runs over the other coins only, so it does not hide the pinned row. Wallet and search
 * state are read during the observer's render, which keeps the list up to date.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import type { Currency } from '@/account/wallet/Currency'
import { Core } from '@/core/Core'
import { displayName } from '@/core/language/displayName'
import { TradeList } from '../../shared/cards/TradeList'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { useQuoteRows } from '../useQuoteRows'
import { heldCoins } from './heldCoins'
import { SpotFundsRow } from './SpotFundsRow'

/** The coins whose code, name or translated name contains the search text. */
function found(coins: Currency[], search: string) {
  if (!search) return coins
  const pairs = Object.values(Core.Launcher.spot.total)
  // A coin that is the base of several pairs keeps the name from the last of them.
  const names = new Map(pairs.map(({ config }) => [config.baseCurrency, config.name]))
  const holds = (text = '') => text.toUpperCase().includes(search.toUpperCase())
  return coins.filter(({ code, name }) => [code, name, displayName(names.get(code))].some(holds))
}

function useFunds() {
  const { wallet } = Core.Launcher.user
  const fiat = wallet?.fiat
  const { usdt, others } = heldCoins()

  useQuoteRows('assets')
  // Refreshes the rates on mount and again when the wallet or its fiat currency changes, not on
  // every render.
  useEffect(() => {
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

/** The coins that the user holds. USDT is pinned below them while the sheet's wallet strip is open. */
export const SpotFundsList = observer(() => {
  const { funds, usdtWallet } = useFunds()
  return (
    <>
      <TradeList store={funds} Row={SpotFundsRow} keyOf={({ code }) => code} empty="noFunds" />
      {usdtWallet && <SpotFundsRow item={usdtWallet} isUSDT />}
    </>
  )
})
