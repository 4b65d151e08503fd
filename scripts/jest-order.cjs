// Starts the slow test files first. Jest goes by file size until it has timed them, and these are short.
const { default: Sequencer } = require('@jest/test-sequencer')

const isSlow = ({ path }) => /everyScreen|openLists|[\\/]drill[\\/]/.test(path)

module.exports = class extends Sequencer {
  sort(tests) {
    return super.sort(tests).sort((a, b) => isSlow(b) - isSlow(a))
  }
}
