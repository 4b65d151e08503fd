import { makeAutoObservable } from 'mobx'
import type { Sight } from '@/components/sight/Sight'
import { sheetEdge } from '@/trade/shared/sheet/sheetEdge'

/** A part of a scrolling page is in sight unless the trade sheet covers all of it. */
export class SheetCover implements Sight {
  private listTop = 0
  private top = 0
  private scrolled = 0

  constructor() {
    makeAutoObservable(this)
  }

  get isInSight() {
    return sheetEdge.top === undefined || this.listTop + this.top - this.scrolled < sheetEdge.top
  }

  /** Where the part begins in the page's content. */
  setTop(top: number) {
    this.top = top
  }

  /** Where the page's list begins, below the title. */
  setListTop(top: number) {
    this.listTop = top
  }

  setScrolled(offset: number) {
    this.scrolled = offset
  }
}
