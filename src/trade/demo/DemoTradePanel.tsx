import { useEffect } from 'react'
import { ProductSheetSwitch } from '../sheet/ProductSheetSwitch'
import { DemoMarginPanel } from '../sheet/panels/MarginPanel'
import { inDemoMode } from './inDemoMode'

const DemoProductSheetSwitch = inDemoMode(ProductSheetSwitch)

/** The sheet that slides over every screen for orders and positions with simulated money. */
export function DemoTradePanel() {
  // Leaving demo mode ends an open form's stream: spot needs both slots of the shared channel.
  useEffect(() => {
    DemoMarginPanel.startFormStream()
    return () => DemoMarginPanel.endFormStream()
  }, [])
  return <DemoProductSheetSwitch />
}
