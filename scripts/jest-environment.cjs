// React Native's test environment, in which a file's timers end with the file, as those of a page do when it closes.
// Libraries leave some behind: a toast's time on screen, an animation's next frame.
const { testEnvironment } = require('jest-expo/jest-preset')

// A worker with nothing left to do ends at once. Otherwise it frees its large heap first, which can take longer than
// Jest waits, and Jest then reports a leak.
if (process.send) process.once('beforeExit', () => process.exit())

module.exports = class extends require(testEnvironment) {
  timers = []

  async setup() {
    await super.setup()
    for (const name of ['setTimeout', 'setInterval']) {
      const start = this.global[name]
      this.global[name] = (...args) => {
        const timer = start(...args)
        if (this.timers) this.timers.push(new WeakRef(timer))
        else clearTimeout(timer)
        return timer
      }
    }
  }

  async teardown() {
    for (const timer of this.timers) clearTimeout(timer.deref())
    this.timers = undefined
    await super.teardown()
  }
}
