import { action, makeObservable, observable, reaction, when } from 'mobx'
import type { Modal } from './Panel'

export type Code = string | null

/** The panel whose order form holds a stream. There is one form on screen, whatever the kind of product. */
let streaming: ProductPanel | undefined

/**
 * Tracks which product of one kind the trade panel shows, and which the product page shows. Each subscribes
 * to its product's stream. The channel allows two, so the old stream always ends before the new one starts.
 *
 * The form's product is decided here alone: a form that opens takes the page's product, and a closed one has none.
 */
export abstract class ProductPanel {
  /** The product of the order form. */
  panel: Code = null
  /** The product of the page. */
  chart: Code = null
  /** The page's last product; initially the default product of this kind. */
  cache: Code = null
  /** The body of the order sheet, one of the kind's `PANEL_` constants. */
  panelFunction = 1
  /** The order form's product, remembered while another page hides the form temporarily. */
  private awaited: Code = null

  protected constructor(
    protected readonly sheet: Modal,
    private readonly type: number,
  ) {
    makeObservable<this, 'awaited'>(this, {
      panel: observable,
      awaited: observable,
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

  /** The product of the order form, also while another page hides it. */
  get formProduct() {
    return this.panel ?? this.awaited
  }

  abstract setPanel(code?: Code): void
  abstract unsetPanel(): void
  abstract setChart(code?: Code): void
  abstract unsetChart(): void
  /** Whether a page can show the product. Its engine may still be starting. */
  abstract hasChart(code: string): boolean
  protected abstract start(code: string): void
  protected abstract end(code: string): void
  /** Available once the engine has started. */
  protected get firstProduct(): Code | undefined {
    return undefined
  }

  /** Whether the form moves with the page: they are linked, or the form was opened before its product had come. */
  protected get followsPage() {
    return this.panel ? this.sheet.locked : this.isShown
  }

  private get isShown() {
    return this.sheet.isFormShown && this.sheet.panelType === this.type
  }

  setPanelFunction(body: number) {
    this.panelFunction = body
  }

  /** Switches the order form or the page to another product, and its quote stream with it. */
  protected move(place: 'panel' | 'chart', code: Code) {
    if (place === 'panel') {
      this.endFormStream()
      this.panel = code
      this.startFormStream()
      return
    }
    if (this.chart) this.end(this.chart)
    this.chart = code
    if (code) this.start(code)
  }

  /** Follows the trade panel for the life of the app. Call it after the panel is fully constructed. */
  protected follow() {
    const { sheet } = this
    when(
      () => !!this.firstProduct,
      action(() => {
        // A page that was opened first has its product already.
        if (!this.chart) this.cache = this.firstProduct ?? null
      }),
    )
    reaction(
      () => sheet.locked,
      (isLocked) => isLocked && this.chart && this.setChart(this.panel),
    )
    reaction(
      () => sheet.isFormOpen,
      (isOpen) => isOpen || this.closeForm(),
    )
    reaction(
      () => this.isShown,
      (isShown) => (isShown ? this.showForm() : this.endFormStream()),
    )
    reaction(
      () => sheet.prevVisible,
      () => {
        this.awaited = null
      },
    )
  }

  private startFormStream() {
    if (!this.panel || streaming === this) return
    streaming?.endFormStream()
    streaming = this
    this.start(this.panel)
  }

  private endFormStream() {
    if (!this.panel || streaming !== this) return
    streaming = undefined
    this.end(this.panel)
  }

  private showForm() {
    const { awaited } = this
    if (awaited) this.returnTo(awaited)
    else if (!this.panel) this.setPanel(this.chart)
    this.startFormStream()
  }

  private closeForm() {
    if (this.sheet.prevVisible) this.awaited = this.panel
    this.unsetPanel()
  }

  private returnTo(code: string) {
    this.awaited = null
    if (!this.sheet.locked) return this.setPanel(code)
    // A link or an alert may have led to a page on another product.
    if (this.chart) return this.setPanel(this.chart)
    // No product page is open, so nothing would end a stream that was started for it.
    this.cache = code
    this.setPanel()
  }
}
