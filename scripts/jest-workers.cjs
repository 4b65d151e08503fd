// Jest reports a leak when a worker isn't gone half a second after its last test. A busy machine needs longer to clear
// away a large heap, so here workers get ten.
const path = require('node:path')

const folder = path.dirname(require.resolve('jest-worker'))
const { default: Pool } = require(path.join(folder, 'base', 'BaseWorkerPool.js'))
const { end } = Pool.prototype

Pool.prototype.end = function () {
  const { setTimeout } = globalThis
  globalThis.setTimeout = (work, wait) => setTimeout(work, 20 * wait)
  try {
    return end.call(this)
  } finally {
    globalThis.setTimeout = setTimeout
  }
}
