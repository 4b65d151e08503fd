import { action, makeObservable, observable } from 'mobx'
import { onSignOut } from '@/core/onSignOut'
import { Panel } from '../panels/Panel'
import { EditSheets } from './EditSheets'

/** The pages and edit sheets that open over the lists of perpetual positions and orders. */
class PerpetualPositionSheets extends EditSheets {
  showDetails = false
  /** The page on which one position is closed. */
  showClose = false

  constructor() {
    super(Panel)
    makeObservable(this, {
      showDetails: observable,
      showClose: observable,
      setShowDetails: action,
      setClose: action,
    })
    onSignOut(() => {
      this.setShowDetails(false)
      this.setClose(false)
    })
  }

  setShowDetails(isShown: boolean) {
    this.showDetails = isShown
  }

  setClose(isShown: boolean) {
    this.showClose = isShown
  }
}

export const SheetPositionPerpetual = new PerpetualPositionSheets()
