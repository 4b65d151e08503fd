import { makeAutoObservable } from 'mobx'

/** Whether the user has flung a list. Costly drawing elsewhere on the screen can wait for it to slow down. */
export const fling = makeAutoObservable({
  isUnderWay: false,
  set(isUnderWay: boolean) {
    this.isUnderWay = isUnderWay
  },
})
