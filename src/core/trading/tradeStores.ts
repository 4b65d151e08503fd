import { action, makeObservable, observableRef } from 'mobx'
import { Store } from '../Store'

type Sheet = { readonly isKeyBoardShow: boolean; readonly loadingVisible: boolean }
type Panel = { readonly visible?: boolean; readonly keyboard?: boolean; setVisible(isVisible: boolean): void }
type Stores = {
  SheetPosition: Sheet
  DemoSheetPosition: Sheet
  Panel: Panel
  DemoPanel: Panel
  PositionPanel: { readonly panelType: number }
}

const perpetualType = 3

/**
 * Lets the core read the trade sheets' stores, which belong to a higher layer. Each store registers itself
 * with `tradeStores.register({ Panel })` when it is created; an unregistered one is neither shown nor hidden.
 */
class TradeStores {
  private stores: Partial<Stores> = {}

  constructor() {
    makeObservable<this, 'stores'>(this, { stores: observableRef, register: action })
  }

  register(stores: Partial<Stores>) {
    this.stores = { ...this.stores, ...stores }
  }

  get isKeyBoardShow() {
    return !!this.sheet?.isKeyBoardShow
  }

  get isLoading() {
    return !!this.sheet?.loadingVisible
  }

  /** Whether the positions sheet shows perpetual futures. */
  get isPerpetual() {
    return this.stores.PositionPanel?.panelType === perpetualType
  }

  /** Whether the trade panel is open: the demo one in demo mode. */
  get isPanelShown() {
    return !!this.panel?.visible
  }

  /** Whether the trade panel's own number keypad is shown. */
  get isKeypadShown() {
    return !!this.panel?.keyboard
  }

  hidePanel() {
    this.panel?.setVisible(false)
  }

  private get panel() {
    const { Panel, DemoPanel } = this.stores
    return Store.isDemo ? DemoPanel : Panel
  }

  private get sheet() {
    const { SheetPosition, DemoSheetPosition } = this.stores
    return Store.isDemo ? DemoSheetPosition : SheetPosition
  }
}

export const tradeStores = new TradeStores()
