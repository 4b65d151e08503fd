import { useEffect } from 'react'
import { ProductSheetSwitch } from '../sheet/ProductSheetSwitch'
import { DemoMarginPanel } from '../sheet/panels/MarginPanel'
import { inDemoMode } from './inDemoMode'

const DemoProductSheetSwitch = inDemoMode(ProductSheetSwitch)

/** The sheet that slides over every screen for orders and positions with simulated money. */
export function DemoTradePanel() {
  // A form left open waits for the next demo. Meanwhile spot needs both places on the channel that they share.
  useEffect(() => {
    DemoMarginPanel.startFormStream()
    return () => DemoMarginPanel.endFormStream()
  }, [])
  return <DemoProductSheetSwitch />
}
