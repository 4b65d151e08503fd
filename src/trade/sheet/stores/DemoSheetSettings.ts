import { makeAutoObservable } from 'mobx'

/** Which page the demo trade settings show. The settings themselves are those of live trading. */
export class DemoSettingIndex {
  static readonly CONTRACT = 0
  static readonly BINARY = 1
  static readonly SPOT = 2
  static readonly Perpetual = 3

  isVisible = false
  tabIndex: number = DemoSettingIndex.CONTRACT

  constructor() {
    makeAutoObservable(this)
  }

  setIsVisible(isVisible: boolean) {
    this.isVisible = isVisible
    this.tabIndex = DemoSettingIndex.CONTRACT
  }

  setTabIndex(index: number) {
    this.tabIndex = index
  }
}

export const DemoSheetSettings = new DemoSettingIndex()
