/*
 * Gives the trade panel access to the perpetual engine's tickets, charts and streams. The base
 * classes choose the product, the lookups here can refuse it, and its stream is then started or
 * ended in the engine.
 */
import { action, makeObservable, observable } from 'mobx'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { Modal, Panel } from './Panel'
import { TicketPanel } from './TicketPanel'

const leadingContract = 'BTC-USDT'

export class Perpetual extends TicketPanel {
  /** Whether the perpetual product page is mounted. */
  isInPerpetualChartView = false

  constructor() {
    super(Panel, Modal.TYPE_PERPETUAL)
    makeObservable(this, { isInPerpetualChartView: observable, setIsInPerpetualChartView: action })
    this.follow()
  }

  setIsInPerpetualChartView(isIn: boolean) {
    this.isInPerpetualChartView = isIn
  }

  /**
   * The code is a constant, so it counts only once `deal` lists it. Until then `follow` keeps
   * waiting and `cache` gets no default.
   */
  protected override get firstProduct() {
    return Store.perpetual && this.hasTicket(leadingContract) ? leadingContract : undefined
  }

  protected hasTicket(code: string) {
    return code in Core.Launcher.perpetual.deal
  }

  hasChart(code: string) {
    return code in Core.Launcher.perpetual.chart
  }

  protected start(code: string) {
    Core.Launcher.perpetual.startChart(code)
  }

  protected end(code: string) {
    Core.Launcher.perpetual.endChart(code)
  }
}

export const PerpetualPanel = new Perpetual()
