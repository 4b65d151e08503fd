import { makeAutoObservable, observableRef, runInAction, when } from 'mobx'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { tradeStores } from '@/core/trading/tradeStores'

/** Runs the sheet's slide animation. It calls `done` once, when the panel should count as shown or hidden. */
export type Slide = (done: () => void) => void

/** The kinds of product by their number in the trade panel. */
export type ProductType =
  typeof Modal.TYPE_MARGIN | typeof Modal.TYPE_BINARY | typeof Modal.TYPE_SPOT | typeof Modal.TYPE_PERPETUAL

/** The trade panel: whether it is shown, for which kind of product, and as order form or as positions sheet. */
export class Modal {
  static readonly TYPE_MARGIN = 0
  static readonly TYPE_BINARY = 1
  static readonly TYPE_SPOT = 2
  static readonly TYPE_PERPETUAL = 3
  static readonly FUNC_TRADE = 1
  static readonly FUNC_POSITION = 2
  /** Where the market drawer was opened from. */
  static readonly FROM_PAGE_TITLE = 1
  static readonly FROM_ORDER_SHEET = 2

  lockKey = '_user_lock'
  /** Whether the trade panel and the product page stay on the same product. Stored per device. */
  locked = true
  visible = false
  /** Whether it was shown when the user left for a page that hides it. */
  prevVisible = false
  animateIn?: Slide = undefined
  animateOut?: Slide = undefined
  /** The next show skips its slide. */
  stopAnimate = false
  /** The panel's own number keypad. */
  keyboard = false
  shouldAutoFocus = false
  panelType: number | null = null
  /** Where the market drawer was last opened from; -1: not yet. */
  switchDrawerSource = -1
  funcType = Modal.FUNC_TRADE

  /** One panel is for real money, the other for the demo. */
  constructor(private readonly isDemo = false) {
    makeAutoObservable(this, { animateIn: observableRef, animateOut: observableRef })
    when(
      () => Storage.isSetup,
      () => this.restoreLock(),
    )
  }

  /** Whether an order form is open. */
  get isFormOpen() {
    return this.visible && this.funcType === Modal.FUNC_TRADE
  }

  /** A form that is open waits, unseen, while the app is in the other mode. */
  get isFormShown() {
    return this.isFormOpen && this.isDemo === Store.isDemo
  }

  /** Opens the order form of a kind of product, in one step: no other form must open on the way. */
  showForm(type: number) {
    this.setVisible(true)
    this.setFunction(Modal.FUNC_TRADE)
    this.setProduct(type)
  }

  lock() {
    this.keepLock(true)
  }

  unlock() {
    this.keepLock(false)
  }

  setVisible(isVisible: boolean) {
    if (isVisible === this.visible) return
    // Whoever comes back before the sheet has slid out must see it slide in.
    if (!isVisible) this.stopAnimate = false
    const isSkipped = isVisible && this.stopAnimate
    const slide = isVisible ? this.animateIn : this.animateOut
    const finish = () =>
      runInAction(() => {
        this.visible = isVisible
      })
    if (slide && !isSkipped) return slide(finish)
    finish()
    if (slide) this.stopAnimate = false
  }

  setProduct(type: number | null = null) {
    this.panelType = type
  }

  setFunction(func: number) {
    this.funcType = func
  }

  setPrevVisible(wasVisible: boolean) {
    this.prevVisible = wasVisible
  }

  setStopAnimate() {
    this.stopAnimate = true
  }

  setAnimateIn(slide: Slide) {
    this.animateIn = slide
  }

  setAnimateOut(slide: Slide) {
    this.animateOut = slide
  }

  switchKeypad() {
    if (!this.keyboard) this.shouldAutoFocus = true
    this.keyboard = !this.keyboard
  }

  setKeypadIsVisible(isVisible: boolean) {
    this.keyboard = isVisible
  }

  setShouldAutoFocus(shouldFocus: boolean) {
    this.shouldAutoFocus = shouldFocus
  }

  setSwitchDrawerSource(source: number) {
    this.switchDrawerSource = source
  }

  private keepLock(isLocked: boolean) {
    if (isLocked === this.locked) return
    this.locked = isLocked
    Storage.setItem(this.lockKey, isLocked)
  }

  private async restoreLock() {
    try {
      const kept = JSON.parse((await Storage.getItem(this.lockKey)) ?? 'null')
      if (typeof kept !== 'boolean') return
      runInAction(() => {
        this.locked = kept
      })
    } catch {
      // Keep the default: linked.
    }
  }
}

export const Panel = new Modal()
tradeStores.register({ Panel })
