import { createAtom } from 'mobx'

/**
 * The direction of a quote row's last move, as an observable. Most rows are not observed, and reporting their
 * changes would be most of a frame's work, so only observed rows report.
 */
export class Flux<Still extends null | undefined> {
  private isWatched = false
  private readonly atom = createAtom(
    'flux',
    () => {
      this.isWatched = true
    },
    () => {
      this.isWatched = false
    },
  )

  constructor(private direction: boolean | Still) {}

  get() {
    this.atom.reportObserved()
    return this.direction
  }

  set(direction: boolean | Still) {
    if (direction === this.direction) return
    this.direction = direction
    if (this.isWatched) this.atom.reportChanged()
  }
}
