import { makeAutoObservable } from 'mobx'

/** Which products the market drawer was last asked to show, and whether it is open. */
export class Index {
  static readonly INDEX = { MARGIN: 0, BINARY: 1, SPOT: 2, PERPETUAL: 3 } as const

  isVisible = false
  tabIndex = 0

  constructor() {
    makeAutoObservable(this)
  }

  get INDEX() {
    return Index.INDEX
  }

  setIsVisible(isVisible: boolean) {
    this.isVisible = isVisible
  }

  setTabindex(index: number) {
    this.tabIndex = index
  }

  switchDrawer(index: number) {
    this.tabIndex = index
    this.isVisible = true
  }
}

export const SheetDrawer = new Index()
export const DemoSheetDrawer = new Index()
