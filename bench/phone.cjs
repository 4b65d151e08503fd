// The app's own code runs here as it is; of the phone below it there is nothing. Whatever is asked of the phone's
// packages answers with the same empty something, which can be read, called and made.
const Module = require('node:module')

const none = ['then', '__esModule']
function something() {}
const nothing = new Proxy(something, {
  get: (_, name) => (name === Symbol.toPrimitive ? () => '' : none.includes(name) ? undefined : nothing),
  apply: () => nothing,
  construct: () => nothing,
})
const phonePackage = /^(react-native|@react-native|@sbaiahmed1|@preeternal|@?expo)([-/]|$)|\.ttf$/

const load = Module._load
Module._load = (name, ...rest) => (phonePackage.test(name) ? Object.create(nothing) : load(name, ...rest))
