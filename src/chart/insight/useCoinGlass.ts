import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { OptionData } from '@/components/lists/OptionData'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { DemoMarginPanel, MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { useHiddenActionBar } from '../useHiddenActionBar'
import { INTERVALS } from './INTERVALS'
import { statistics } from './statistics'

function shownCoin(isPerpetual: boolean) {
  const { perpetual, cfd } = Core.Launcher
  if (isPerpetual) return perpetual.chart[PerpetualPanel.chart ?? '']?.config.baseSymbol
  return cfd.trade.chart[(Store.isDemo ? DemoMarginPanel : MarginPanel).chart ?? '']?.crypto
}

export function useCoinGlass(isPerpetual: boolean) {
  const { t } = useTranslation()
  const [interval, chooseInterval] = useState(1)
  const [isSheetOpen, setIsSheetOpen] = useState(false)
  const coin = shownCoin(isPerpetual)
  const isCovered = !!coin && statistics.covers(coin)
  useHiddenActionBar(isSheetOpen && isCovered)

  const choices: OptionData = {
    list: INTERVALS.map((value) => ({ key: `interval ${value}`, value, text: t(`coinGlass.${value}hr`) })),
    selected: interval,
    updateValue: chooseInterval,
  }
  return {
    coin: isCovered ? coin : undefined,
    interval,
    choices,
    isSheetOpen,
    handleOpenSheet: () => setIsSheetOpen(true),
    handleCloseSheet: () => setIsSheetOpen(false),
  }
}
