/*
 * Connects the ticket panel's rules to a margin engine, once for the real panel and once for the
 * demo. The base classes choose the product and call back here for lookups and to start or end its
 * stream.
 */
import { action, makeObservable, observable } from 'mobx'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import { DemoPanel } from './DemoPanel'
import { Modal, Panel } from './Panel'
import { TicketPanel } from './TicketPanel'

export class Margin extends TicketPanel {
  static readonly PANEL_COPY_POSITION = 4

  /** Whether the margin product page is mounted. */
  isInMarginChartView = false

  constructor(
    sheet: Modal,
    private readonly engine: () => MarginEngine,
  ) {
    super(sheet, Modal.TYPE_MARGIN)
    makeObservable(this, { isInMarginChartView: observable, setIsInMarginChartView: action })
    // `engine` is assigned only after `super` returns, and `follow` evaluates `firstProduct` at
    // once, so this call can't move into the base constructor.
    this.follow()
  }

  setIsInMarginChartView(isIn: boolean) {
    this.isInMarginChartView = isIn
  }

  protected override get firstProduct() {
    return Store.cfd ? this.engine().trade.Index.BTCUSDT : undefined
  }

  protected hasTicket(code: string) {
    return code in this.engine().trade.store
  }

  hasChart(code: string) {
    return code in this.engine().trade.chart
  }

  protected start(code: string) {
    this.engine().startChart(code)
  }

  protected end(code: string) {
    this.engine().endChart(code)
  }
}

/**
 * The arrow looks the engine up at each use, so the panel never holds on to one instance.
 */
export const MarginPanel = new Margin(Panel, () => Core.Launcher.cfd)
export const DemoMarginPanel = new Margin(DemoPanel, () => Core.Launcher.demo.cfd)
