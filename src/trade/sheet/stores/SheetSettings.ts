import { makeAutoObservable, reaction, runInAction } from 'mobx'
import { Core } from '@/core/Core'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'

/** The selected settings tab, and the margin form's input mode, which is stored on the device per user. */
export class SettingIndex {
  static readonly CONTRACT = 0
  static readonly BINARY = 1
  static readonly SPOT = 2
  static readonly Perpetual = 3

  readonly orderMarginKey = '_user_orderMargin:'
  isVisible = false
  tabIndex: number = SettingIndex.CONTRACT
  /** Whether the margin order form takes the margin, rather than the position's size. */
  isContractOrderMargin = true

  constructor() {
    makeAutoObservable(this)
    reaction(
      () => this.userKey,
      (key) => key && this.restoreInputMode(key),
      { fireImmediately: true },
    )
  }

  setIsVisible(isVisible: boolean) {
    this.isVisible = isVisible
    this.tabIndex = SettingIndex.CONTRACT
  }

  setTabIndex(index: number) {
    this.tabIndex = index
  }

  setIsContractOrderMargin(takesMargin: boolean) {
    if (takesMargin === this.isContractOrderMargin) return
    this.isContractOrderMargin = takesMargin
    if (this.userKey) Storage.setItem(this.userKey, takesMargin)
  }

  /** Undefined until the user's record has loaded. */
  private get userKey() {
    const userId = Store.login ? Core.Launcher.user.user?.userId : undefined
    return userId ? `${this.orderMarginKey}${userId}` : undefined
  }

  private async restoreInputMode(key: string) {
    try {
      const kept: unknown = JSON.parse((await Storage.getItem(key)) ?? 'true')
      if (key !== this.userKey || typeof kept !== 'boolean') return
      runInAction(() => {
        this.isContractOrderMargin = kept
      })
    } catch {
      // The mode stays as it is.
    }
  }
}

export const SheetSettings = new SettingIndex()
