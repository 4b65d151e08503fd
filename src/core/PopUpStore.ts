import { makeAutoObservable } from 'mobx'

/** Whether the home tab shows its pop-up. */
class PopUp {
  isOpen = false

  constructor() {
    makeAutoObservable(this)
  }

  setIsOpen(isOpen: boolean) {
    this.isOpen = isOpen
  }
}

export const PopUpStore = new PopUp()
