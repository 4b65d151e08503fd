import { makeAutoObservable } from 'mobx'

/** Where the trade sheet ends. */
export const sheetEdge = makeAutoObservable({
  /**
   * The top edge at the sheet's minimum height, measured from the top of the window. The page behind the sheet reads it.
   * Undefined while no sheet is shown or it is sliding out.
   */
  top: undefined as number | undefined,
  /** The sheet's height as it is drawn. When it grows or shrinks, all that stands above its foot moves. */
  height: 0,

  setTop(top?: number) {
    this.top = top
  },

  setHeight(height: number) {
    this.height = height
  },
})
