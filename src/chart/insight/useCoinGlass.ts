/*
 * Gathers what the statistics sheet needs: the coin of the shown product, whether there are
 * statistics for it, the chosen interval and whether the sheet is open. The coin is read from the
 * stores at each render and not kept in state, so it follows the product only when the calling
 * component renders again.
 */
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { OptionData } from '@/components/lists/OptionData'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { DemoMarginPanel, MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { useHiddenActionBar } from '../useHiddenActionBar'
import { INTERVALS } from './INTERVALS'

/** Empty for a product without a coin; undefined while the page has no product yet. */
function shownCoin(isPerpetual: boolean) {
  const { perpetual, cfd } = Core.Launcher
  const contract = perpetual.chart[PerpetualPanel.chart ?? '']
  if (isPerpetual) return contract && (contract.config.baseSymbol ?? '')
  // Demo and real trading have panels of their own, each with its own chart.
  return cfd.trade.chart[(Store.isDemo ? DemoMarginPanel : MarginPanel).chart ?? '']?.crypto
}

export function useCoinGlass(isPerpetual: boolean) {
  const { t } = useTranslation()
  const [interval, chooseInterval] = useState(1)
  const [isSheetOpen, setIsSheetOpen] = useState(false)
  const coin = shownCoin(isPerpetual)
  const { coinGlass } = Core.Launcher.thirdParty
  const coins = coinGlass?.coins
  // A coin that is undefined, empty or not in the list isn't covered.
  const isCovered = !!coin && !!coinGlass?.list.includes(coin)
  // This turns false when the product changes to a coin without statistics, even though the
  // sheet's own flag stays true.
  useHiddenActionBar(isSheetOpen && isCovered)
  // Now that somebody looks, a failed load doesn't wait for its next repeat.
  useEffect(() => {
    // Coins that are already known aren't asked for again.
    if (coins && !coins.isKnown) coins.load()
  }, [coins])

  const choices: OptionData = {
    list: INTERVALS.map((value) => ({ key: `interval ${value}`, value, text: t(`coinGlass.${value}hr`) })),
    selected: interval,
    updateValue: chooseInterval,
  }
  return {
    /** The coins that have statistics. */
    coins,
    coin,
    isCovered,
    interval,
    choices,
    isSheetOpen,
    handleOpenSheet: () => setIsSheetOpen(true),
    handleCloseSheet: () => setIsSheetOpen(false),
  }
}
