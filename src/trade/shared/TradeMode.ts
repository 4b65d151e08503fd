import { createContext, useContext } from 'react'
import { Core } from '@/core/Core'
import { DemoSheetDrawer, SheetDrawer } from '@/market/SheetDrawer'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import { DemoPanel } from '../sheet/panels/DemoPanel'
import { DemoMarginPanel, MarginPanel } from '../sheet/panels/MarginPanel'
import { Panel } from '../sheet/panels/Panel'
import { DemoPositionPanel, PositionPanel } from '../sheet/panels/PositionPanel'
import { DemoSheetMargin, SheetMargin } from '../sheet/stores/SheetMargin'
import { DemoSheetPosition, SheetPosition } from '../sheet/stores/SheetPosition'
import { DemoSheetPositionContract, SheetPositionContract } from '../sheet/stores/SheetPositionContract'
import { DemoSheetPositionMargin, SheetPositionMargin } from '../sheet/stores/SheetPositionMargin'

export const liveMode = {
  isDemo: false,
  /** The margin engine. */
  get engine(): MarginEngine {
    return Core.Launcher.cfd
  },
  Panel,
  PositionPanel,
  MarginPanel,
  SheetDrawer,
  SheetMargin,
  SheetPosition,
  SheetPositionContract,
  SheetPositionMargin,
}

/** The engine and stores that a sheet works on. They decide whether it trades real or simulated money. */
export type TradeMode = typeof liveMode

export const demoMode: TradeMode = {
  isDemo: true,
  get engine() {
    return Core.Launcher.demo.cfd
  },
  Panel: DemoPanel,
  PositionPanel: DemoPositionPanel,
  MarginPanel: DemoMarginPanel,
  SheetDrawer: DemoSheetDrawer,
  SheetMargin: DemoSheetMargin,
  SheetPosition: DemoSheetPosition,
  SheetPositionContract: DemoSheetPositionContract,
  SheetPositionMargin: DemoSheetPositionMargin,
}

export const TradeModeContext = createContext(liveMode)

export const useTradeMode = () => useContext(TradeModeContext)
