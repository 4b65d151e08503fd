require('./scripts/env.cjs')

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
)

restoreNetwork()

// Node 20 has no WebSocket of its own.
global.WebSocket ??= require('ws')

// React Navigation's stack still reads this deprecated export; the warning would fill every run.
const warn = console.warn
console.warn = (...args) => {
  if (!String(args[0]).startsWith('InteractionManager has been deprecated')) warn(...args)
}
