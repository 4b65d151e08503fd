/*
 * The margin bar in demo mode, where useTradeMode yields the demo panels.
 */
import { inDemoMode } from '@/trade/demo/inDemoMode'
import { MarginActionBar } from './MarginActionBar'

export const DemoMarginActionBar = inDemoMode(MarginActionBar)
