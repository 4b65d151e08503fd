/** The waiting work of a store that belongs to one user: it ends with the store. */
export class Lifetime {
  isOver = false
  private readonly waiting = new Map<string, ReturnType<typeof setTimeout>>()

  /** Does the work once after so many milliseconds, in place of what still waits under the same name. */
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
    for (const name of [...this.waiting.keys()]) this.cancel(name)
  }
}
