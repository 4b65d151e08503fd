// A MobX or React warning fails the test that causes it. Only development code has these checks.
require('../src/core/app/strictState')

const { format } = require('node:util')

const faults = [
  /^\[mobx/i,
  /unique "key" prop|two children with the same key/,
  /Cannot update a component|Maximum update depth|order of Hooks/,
  /^Drawing failed/,
]
const noise = [
  // The stand-in exchange responds asynchronously, outside act().
  /not wrapped in act/,
  // React Navigation's stack still reads this export.
  /^InteractionManager has been deprecated/,
  // Tests of the whole app switch the slides off.
  /Reduced motion setting/,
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
