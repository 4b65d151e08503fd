import { makeAutoObservable } from 'mobx'

/** The lower tab of the margin page, and the feed that every product page shows under "Feed". */
class TabStore {
  tabIndex = 0
  feedTabIndex = 0

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setTabIndex(index: number) {
    this.tabIndex = index
  }

  setFeedTabIndex(index: number) {
    this.feedTabIndex = index
  }
}

export const Tab = new TabStore()
