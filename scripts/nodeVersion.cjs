// Ends a command with a clear message where Node is too old for the packages. It must itself run in such a Node.
const { engines } = require('../package.json')

const own = process.versions.node.split('.').map(Number)

/** A range with "^" ends with its major version. */
function isIn(range) {
  const least = range.match(/\d+/g).map(Number)
  const at = least.findIndex((part, place) => part !== own[place])
  const isLater = at < 0 || own[at] > least[at]
  return isLater && (own[0] === least[0] || !range.startsWith('^'))
}

const ranges = engines.node.split(' || ')
if (!ranges.some(isIn)) {
  const releases = ranges.map((range) => range.replace(/^\D+/, '')).join(', ')
  console.error(
    `Yavro needs Node ${releases} or later, and this is ${process.versions.node}: https://nodejs.org`,
  )
  process.exit(1)
}
