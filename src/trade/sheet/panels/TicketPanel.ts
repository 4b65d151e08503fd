import { action, makeObservable, observable } from 'mobx'
import type { Modal } from './Panel'
import { type Code, ProductPanel } from './ProductPanel'
import { SymbolMap } from './SymbolMap'

/** The panels of the kinds that are bought and sold with an order ticket. */
export abstract class TicketPanel extends ProductPanel {
  static readonly PANEL_TRADE = 1
  static readonly PANEL_CONFIRM = 2
  static readonly PANEL_SETTINGS = 3

  /** The side last chosen. */
  isBuy = true

  protected constructor(sheet: Modal, type: number) {
    super(sheet, type)
    makeObservable(this, { isBuy: observable, setDirect: action })
  }

  protected abstract hasTicket(code: string): boolean

  /** Without a code it uses the page's last product and leaves the page unchanged. */
  setPanel(code?: Code) {
    const next = code || this.cache
    if (!next || next === this.panel || !this.hasTicket(next)) return
    this.move('panel', next)
    if (!code || !this.sheet.locked || this.chart === next) return
    this.move('chart', next)
    SymbolMap.setCode(next)
  }

  unsetPanel() {
    this.move('panel', null)
  }

  setChart(code?: Code) {
    if (code) this.cache = code
    const next = this.cache
    SymbolMap.setCode(next)
    if (!next || next === this.chart || !this.hasChart(next)) return
    this.move('chart', next)
    if (this.followsPage) this.setPanel()
  }

  unsetChart() {
    this.move('chart', null)
  }

  setDirect(isBuy: boolean) {
    this.isBuy = isBuy
  }
}
