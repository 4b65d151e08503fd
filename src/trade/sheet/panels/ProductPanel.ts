import { action, makeObservable, observable, reaction, when } from 'mobx'
import type { Modal } from './Panel'

export type Code = string | null

/**
 * Which product of one kind the trade panel shows, and which the kind's page. Each holds the product's stream; the
 * channel has room for two, so what is dropped is always ended before what is taken starts.
 */
export abstract class ProductPanel {
  /** The product of the order form. */
  panel: Code = null
  /** The product of the page. */
  chart: Code = null
  /** The last product of the page; at first the kind's leading product. */
  cache: Code = null
  /** The body of the order sheet, one of the kind's `PANEL_` constants. */
  panelFunction = 1

  protected constructor(
    protected readonly sheet: Modal,
    private readonly type: number,
  ) {
    makeObservable(this, {
      panel: observable,
      chart: observable,
      cache: observable,
      panelFunction: observable,
      setPanel: action,
      unsetPanel: action,
      setChart: action,
      unsetChart: action,
      setPanelFunction: action,
    })
  }

  abstract setPanel(code?: Code): void
  abstract unsetPanel(): void
  abstract setChart(code?: Code): void
  abstract unsetChart(): void
  protected abstract start(code: string): void
  protected abstract end(code: string): void
  /** Read once the engine stands. */
  protected get firstProduct(): Code | undefined {
    return undefined
  }

  setPanelFunction(body: number) {
    this.panelFunction = body
  }

  /** Ends the stream of the product in a place and gives the place to another. */
  protected move(place: 'panel' | 'chart', code: Code) {
    const before = this[place]
    if (before) this.end(before)
    this[place] = code
    if (code) this.start(code)
  }

  /** Follows the trade panel for the life of the app; called when the panel is complete. */
  protected follow() {
    const { sheet, type } = this
    when(
      () => !!this.firstProduct,
      action(() => {
        this.cache = this.firstProduct ?? null
      }),
    )
    reaction(
      () => sheet.locked,
      (isLocked) => isLocked && this.chart && this.setChart(this.panel),
    )
    reaction(
      () => (sheet.panelType === type ? sheet.visible : undefined),
      (isVisible) => {
        if (isVisible === false) this.unsetPanel()
        else if (isVisible && !this.panel) this.setPanel(this.chart)
      },
    )
  }
}
