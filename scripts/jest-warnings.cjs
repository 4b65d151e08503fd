// A warning of MobX or React fails the test in which it comes. Only development code has these checks.
require('../src/core/app/strictState')

const { format } = require('node:util')

const faults = [
  /^\[mobx/i,
  /unique "key" prop|two children with the same key/,
  /Cannot update a component|Maximum update depth|order of Hooks/,
  /^Drawing failed/,
]
const noise = [
  // The stand-in exchange answers when it likes, not inside act().
  /not wrapped in act/,
  // React Navigation's stack still reads this export.
  /^InteractionManager has been deprecated/,
]

const found = []
for (const level of ['warn', 'error']) {
  const print = console[level]
  console[level] = (...args) => {
    const text = format(...args)
    if (faults.some((fault) => fault.test(text))) found.push(new Error(text))
    else if (!noise.some((line) => line.test(text))) print(...args)
  }
}

afterEach(() => {
  const [first] = found.splice(0)
  if (first) throw first
})
