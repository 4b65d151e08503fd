/*
 * Gives the trade panel access to the spot engine's tickets, charts and streams, while the base
 * classes decide which product the form and the page show.
 */
import { action, makeObservable, observable } from 'mobx'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { Modal, Panel } from './Panel'
import { TicketPanel } from './TicketPanel'

export class Spot extends TicketPanel {
  /** Whether the spot product page is mounted. */
  isInSpotChartView = false

  constructor() {
    super(Panel, Modal.TYPE_SPOT)
    makeObservable(this, { isInSpotChartView: observable, setIsInSpotChartView: action })
    this.follow()
  }

  setIsInSpotChartView(isIn: boolean) {
    this.isInSpotChartView = isIn
  }

  protected override get firstProduct() {
    return Store.spot ? Core.Launcher.spot.trade.index.BTCUSDT_CC : undefined
  }

  /**
   * Form and page are checked separately: the form needs an entry in `store`, the page one in
   * `chart`, so a product can pass one check and fail the other.
   */
  protected hasTicket(code: string) {
    return code in Core.Launcher.spot.trade.store
  }

  hasChart(code: string) {
    return code in Core.Launcher.spot.trade.chart
  }

  protected start(code: string) {
    Core.Launcher.spot.startChart(code)
  }

  protected end(code: string) {
    Core.Launcher.spot.endChart(code)
  }
}

export const SpotPanel = new Spot()
