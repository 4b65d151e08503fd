// Runs the app's code without a phone. Every native package is replaced by one stub, which can be read,
// called and constructed.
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
