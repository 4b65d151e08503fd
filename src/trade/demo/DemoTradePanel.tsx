import { ProductSheetSwitch } from '../sheet/ProductSheetSwitch'
import { inDemoMode } from './inDemoMode'

/** The sheet that slides over every screen for orders and positions with simulated money. */
export const DemoTradePanel = inDemoMode(ProductSheetSwitch)
