import { makeAutoObservable } from 'mobx'

/**
 * The trade sheet's top edge at its minimum height, measured from the top of the window. The page behind the
 * sheet reads it.
 */
export const sheetEdge = makeAutoObservable({
  /** Undefined while no sheet is shown or it is sliding out. */
  top: undefined as number | undefined,

  setTop(top?: number) {
    this.top = top
  },
})
