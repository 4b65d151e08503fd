/** The timers and clean-ups of a store that belongs to one user. They end with the store. */
export class Lifetime {
  isOver = false
  private readonly waiting = new Map<string, ReturnType<typeof setTimeout>>()
  private readonly ends: (() => void)[] = []

  /** Calls `end` when the store ends. */
  keep(end: () => void) {
    this.ends.push(end)
  }

  /** Runs the work after `wait` milliseconds, replacing any pending work of the same name. */
  later(name: string, wait: number, work: () => void) {
    this.cancel(name)
    if (this.isOver) return
    const timer = setTimeout(() => {
      this.waiting.delete(name)
      work()
    }, wait)
    this.waiting.set(name, timer)
  }

  cancel(name: string) {
    clearTimeout(this.waiting.get(name))
    this.waiting.delete(name)
  }

  end() {
    this.isOver = true
    for (const end of this.ends.splice(0)) end()
    for (const name of [...this.waiting.keys()]) this.cancel(name)
  }
}
