import { makeAutoObservable } from 'mobx'
import { onSignOut } from '@/core/onSignOut'

/** Whether a body of the positions sheet shows the detail page of one row in place of its lists. */
export class DetailFlag {
  showDetails = false

  constructor() {
    makeAutoObservable(this)
    onSignOut(() => this.setShowDetails(false))
  }

  setShowDetails(isShown: boolean) {
    this.showDetails = isShown
  }
}
