/*
 * Keeps the open state of three edit sheets in one observable object, which the setters change
 * flag by flag. A panel given to the constructor is handed to onLeaving together with closeSheets,
 * which clears all three.
 */
import { actionBound, makeObservable, observable } from 'mobx'
import type { Modal } from '../panels/Panel'
import { onLeaving } from './onLeaving'

/** Which edit sheets are open over an order form or a position. */
export class EditSheets {
  readonly sheetVisible = { leverage: false, addMargin: false, tpsl: false }

  constructor(panel: Modal) {
    makeObservable(this, {
      sheetVisible: observable,
      setLeverageVisible: actionBound,
      setAddMarginVisible: actionBound,
      setTpslVisible: actionBound,
      closeSheets: actionBound,
    })
    // Has to follow makeObservable: before that, closeSheets is not yet bound to this instance.
    onLeaving(panel, this.closeSheets)
  }

  setLeverageVisible(isVisible: boolean) {
    this.sheetVisible.leverage = isVisible
  }

  setAddMarginVisible(isVisible: boolean) {
    this.sheetVisible.addMargin = isVisible
  }

  setTpslVisible(isVisible: boolean) {
    this.sheetVisible.tpsl = isVisible
  }

  closeSheets() {
    Object.assign(this.sheetVisible, { leverage: false, addMargin: false, tpsl: false })
  }
}
