// Starts the slow test files first. Jest goes by file size until it has timed them, and these are short.
const { default: Sequencer } = require('@jest/test-sequencer')

const slowestFirst = [/everyScreen/, /openLists/, /lostOnScreens/, /[\\/]drill[\\/]/, /lostAtStart/]

function rank({ path }) {
  const place = slowestFirst.findIndex((name) => name.test(path))
  return place < 0 ? slowestFirst.length : place
}

module.exports = class extends Sequencer {
  sort(tests) {
    return super.sort(tests).sort((a, b) => rank(a) - rank(b))
  }
}
