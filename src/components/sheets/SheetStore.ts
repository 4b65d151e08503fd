import { makeAutoObservable } from 'mobx'

/** The names of the portal hosts that let deeply nested sheets render at the page's root. */
class Anchors {
  readonly anchorList = new Set<string>()

  constructor() {
    makeAutoObservable(this)
  }

  addAhchor(name: string) {
    this.anchorList.add(name)
  }

  removeAnchor(name: string) {
    this.anchorList.delete(name)
  }

  getAnchor() {
    return [...this.anchorList]
  }
}

export const SheetStore = new Anchors()
