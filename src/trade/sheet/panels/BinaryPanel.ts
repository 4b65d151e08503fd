import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { trackerOf } from '../../binary/trackerOf'
import { Modal, Panel } from './Panel'
import { type Code, ProductPanel } from './ProductPanel'

/** Game products by `uid`. They use the quote stream of the margin product that they bet on. */
export class Binary extends ProductPanel {
  static readonly PANEL_TRADE = 1
  static readonly PANEL_SETTINGS = 2
  static readonly PANEL_CONFIRMATION = 3

  constructor() {
    super(Panel, Modal.TYPE_BINARY)
    this.follow()
  }

  protected override get firstProduct() {
    const [product] = Store.cfd ? Core.Launcher.game.list : []
    return product && String(product.uid)
  }

  hasChart(uid: string) {
    return !!trackerOf(uid)
  }

  setPanel(uid?: Code) {
    const next = uid || this.cache
    if (!next || next === this.panel || !trackerOf(next)) return
    this.move('panel', next)
    if (next === this.chart) return
    trackerOf(next)?.active()
    if (!uid || !this.sheet.locked || !this.chart) return
    this.move('chart', next)
    trackerOf(next)?.updateHistory()
  }

  unsetPanel() {
    this.move('panel', null)
  }

  setChart(uid?: Code) {
    if (uid) this.cache = uid
    const next = this.cache
    if (!next || next === this.chart || !trackerOf(next)) return
    this.move('chart', next)
    trackerOf(next)?.active()
    trackerOf(next)?.updateHistory()
    if (this.followsPage) this.setPanel()
  }

  unsetChart() {
    this.move('chart', null)
  }

  /** A product's rounds are followed for as long as the page or the order form shows it. */
  protected override move(place: 'panel' | 'chart', uid: Code) {
    const before = this[place]
    super.move(place, uid)
    if (before && before !== this.panel && before !== this.chart) trackerOf(before)?.inactive()
  }

  protected start(uid: string) {
    this.onStream(uid, (engine, code) => engine.startChart(code))
  }

  protected end(uid: string) {
    this.onStream(uid, (engine, code) => engine.endChart(code))
  }

  private onStream(uid: string, act: (engine: typeof Core.Launcher.cfd, code: string) => void) {
    const code = trackerOf(uid)?.detail.contractCode
    if (code) act(Core.Launcher.cfd, code)
  }
}

export const BinaryPanel = new Binary()
