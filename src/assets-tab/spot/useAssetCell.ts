/*
 * Prepares what one row of the coin list shows and does: amount, value in the wallet's fiat
 * currency, star, and the presses on row, star and chart. The value is a memoized MobX computation
 * that yields finished text. The star shows a local state while a change is being saved and
 * otherwise follows the shared favourites list.
 */
import { computed } from 'mobx'
import { useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { Currency } from '@/account/wallet/Currency'
import { useYavroLauncher } from '@/account/wallet/useYavroLauncher'
import { choiceOf } from '@/components/coin-picker/coinChoices'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import { decimalOf } from '@/core/numbers/math'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { coinDigits } from '@/core/trading/coinDigits'
import { Favor } from '@/market/Favor'
import { assetsKey } from '@/market/favorites/keys'
import { Spot } from '@/market/Spot'
import { navigator } from '@/navigation/route/navigator'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'

/** A failed write leaves the favourites as they were. */
async function toggleFavor(code: string) {
  // The list is read back only after the write has succeeded. Swallowing the error lets
  // handleFavor go on and clear its optimistic state.
  try {
    await Favor.addFavorItemOpposite(assetsKey, code)
    Favor.setAssetFavorList((await Favor.getFavorList(assetsKey)) ?? [])
  } catch {}
}

/** One coin's row. Call it from an observer. */
export function useAssetCell(coin: Currency) {
  const { t } = useTranslation()
  const { getWalletFiatRateWithChippay } = useYavroLauncher()
  /** The star's optimistic state, until the change is saved. */
  const [pressedFavor, setPressedFavor] = useState<boolean>()
  // The ?? matters: a pressed state of false must win over a stored favourite, which || would
  // ignore.
  const hasFavor = pressedFavor ?? Favor.getAssetFavorList().includes(coin.code)

  // All prices change together; only the rows whose text changes draw again.
  const fiatValue = useMemo(
    () =>
      computed(() => {
        const fiat = Core.Launcher.user.wallet?.fiat ?? ''
        // A zero rate means that no price is known, so the value is left undefined and the row
        // reads "-- CNY" instead of a worth of 0.
        const rate = decimalOf(getWalletFiatRateWithChippay(fiat, coin.code))
        const value = rate.isZero() ? undefined : rate.times(decimalOf(coin.balance))
        return `${figure(value, { digits: coinDigits(fiat) })} ${fiat}`
      }),
    [coin, getWalletFiatRateWithChippay],
  ).get()

  return {
    hasFavor,
    amount: figure(coin.balance, { digits: coin.scale ?? 0 }),
    fiatValue,
    handlePress: () => navigator.navigate('currencyPage', choiceOf(coin)),
    async handleFavor() {
      setPressedFavor(!hasFavor)
      await toggleFavor(coin.code)
      // Hands the star back to the stored list. After a failed write it thus returns to its former
      // state.
      setPressedFavor(undefined)
    },
    handleChart() {
      const pair = Spot.findCode(coin.code)
      // USDT itself, a coin without isUser and a coin without a pair end in the toast, before the
      // panel or the route is touched.
      if (coin.name === 'USDT' || !coin.isUser || !pair) return toastMsgShow(t('tradeSheet.spot.noChart'))
      SpotPanel.setChart(pair)
      navigator.navigate('spotPage', { index: Spot.TAB.ORDER_BOOK, chart: pair })
    },
  }
}
