/*
 * Keeps the number of the open tab in one observable instance, shared by the tab bar, its body and
 * the list of rounds.
 */
import { makeAutoObservable } from 'mobx'

/** The lower tab of the game page. */
export class STATIC {
  /**
   * These numbers are also positions in the tab bar's names: 0 is "trades", 1 is "info" and 2 is
   * "feed". Both orders must change together.
   */
  static readonly TYPE_ORDERS = 0
  static readonly TYPE_INFO = 1
  static readonly TYPE_FEED = 2

  type: number = STATIC.TYPE_ORDERS

  constructor() {
    // Binding lets setType be handed over as a plain function, as the tab bar does with
    // setTabIndex.
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setType(type: number) {
    this.type = type
  }
}

export const OptionsTabStore = new STATIC()
