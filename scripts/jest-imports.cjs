// Node's test sandbox has no import(): Babel turns it into require.
module.exports = () => ({ pre: (file) => file.set('@babel/plugin-proposal-dynamic-import', true) })
