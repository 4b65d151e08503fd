import { reaction } from 'mobx'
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

  /** The open streams. By the time one is closed, its product may have the next contract. */
  private readonly streams: { uid: string; contract: string }[] = []

  constructor() {
    super(Panel, Modal.TYPE_BINARY)
    this.follow()
    reaction(
      () => (Store.cfd ? Core.Launcher.game.history : {}),
      (_, before) => this.goOn(before),
    )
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
    const contract = trackerOf(uid)?.detail.contractCode
    if (!contract) return
    this.streams.push({ uid, contract })
    Core.Launcher.cfd.startChart(contract)
  }

  protected end(uid: string) {
    const place = this.streams.findIndex((stream) => stream.uid === uid)
    if (place < 0) return
    const [stream] = this.streams.splice(place, 1)
    Core.Launcher.cfd.endChart(stream!.contract)
  }

  /** Page and form go on with the new trackers of their products. */
  private goOn(before: Record<string, unknown>) {
    const isNew = (uid: Code) => !!uid && !!trackerOf(uid) && trackerOf(uid) !== before[uid]
    const streamed = this.streams.map(({ uid }) => uid).filter(isNew)
    for (const uid of streamed) this.end(uid)
    for (const uid of streamed) this.start(uid)
    for (const uid of new Set([this.chart, this.panel])) if (isNew(uid)) trackerOf(uid)?.active()
    if (isNew(this.chart)) trackerOf(this.chart)?.updateHistory()
  }
}

export const BinaryPanel = new Binary()
