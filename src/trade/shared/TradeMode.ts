import { createContext, useContext } from 'react'
import { handOn } from '@/components/sheets/Portal'
import { Core } from '@/core/Core'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import { DemoMarginPanel, DemoPanel, DemoPositionPanel } from '../sheet/panels/DemoPanels'
import { MarginPanel, Panel, PositionPanel } from '../sheet/panels/Panels'
import {
  DemoSheetDrawer,
  DemoSheetMargin,
  DemoSheetPosition,
  DemoSheetPositionContract,
  DemoSheetPositionMargin,
} from '../sheet/stores/DemoTradeSheet'
import {
  SheetDrawer,
  SheetMargin,
  SheetPosition,
  SheetPositionContract,
  SheetPositionMargin,
} from '../sheet/stores/TradeSheet'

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
// Without it, the windows of the simulated trade would act on the real one.
handOn(TradeModeContext)

export const useTradeMode = () => useContext(TradeModeContext)
