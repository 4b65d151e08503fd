import { makeAutoObservable } from 'mobx'

/** Longer than the time between two keys, shorter than a look at the rest of the screen. */
const pause = 700

/** Whether the user types a figure. Costly drawing elsewhere on the screen can wait until they pause. */
class Typing {
  isUnderWay = false
  private timer?: ReturnType<typeof setTimeout>

  constructor() {
    makeAutoObservable<this, 'timer'>(this, { timer: false }, { autoBind: true })
  }

  /** A key was pressed. */
  start() {
    this.isUnderWay = true
    clearTimeout(this.timer)
    this.timer = setTimeout(this.end, pause)
  }

  private end() {
    this.isUnderWay = false
  }
}

export const typing = new Typing()
