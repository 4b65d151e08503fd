import { makeAutoObservable } from 'mobx'
import { Screen } from '@/core/theme/Screen'

/** No trade sheet is lower than this. */
const lowestSheet = 200

/** Whether a part of a scrolling page lies wholly under the trade sheet. In doubt it does not. */
export class SheetCover {
  private top = 0
  private scrolled = 0

  constructor(readonly panel: { visible: boolean }) {
    makeAutoObservable(this, { panel: false })
  }

  get isCovered() {
    return this.panel.visible && this.top - this.scrolled > Screen.screenHeight - lowestSheet
  }

  /** Where the part begins in the page's content. */
  setTop(top: number) {
    this.top = top
  }

  setScrolled(offset: number) {
    this.scrolled = offset
  }
}
