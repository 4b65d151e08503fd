import { useEffect } from 'react'
import { Core } from '@/core/Core'
import { ProductSheetSwitch } from './ProductSheetSwitch'

const holder = 'perpetual_init'

/** The sheet that slides over every screen for orders and positions with real money. */
export function TradePanel() {
  useEffect(() => {
    const { perpetual } = Core.Launcher
    perpetual.startData(holder)
    return () => {
      perpetual.endData(holder)
    }
  }, [])
  return <ProductSheetSwitch />
}
