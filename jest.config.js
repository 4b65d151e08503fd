// Far from the servers' zone, as most users are. TZ names another.
process.env.TZ ||= 'America/Sao_Paulo'

const preset = require('jest-expo/jest-preset')

require('./scripts/jest-workers.cjs')
require('./scripts/packChartPage.cjs').packChartPage()

// Transform as for the shipped Android bundle. Jest's default lowers #private fields, and MobX then throws.
const caller = { engine: 'hermes', platform: 'android' }
const plugins = [require.resolve('./scripts/jest-imports.cjs')]
const asShipped = (t) =>
  t[1]?.caller ? [t[0], { ...t[1], caller: { ...t[1].caller, ...caller }, plugins }] : t

module.exports = {
  ...preset,
  roots: ['<rootDir>/src', '<rootDir>/exchange'],
  transform: Object.fromEntries(Object.entries(preset.transform).map(([files, t]) => [files, asShipped(t)])),
  // MobX 7 gives React Native its ES modules, which Node cannot load untransformed.
  transformIgnorePatterns: preset.transformIgnorePatterns.map((p) =>
    p.replace('(?!(', '(?!(mobx|echarts|zrender|@wuba|'),
  ),
  haste: { ...preset.haste, defaultPlatform: 'android', platforms: ['android', 'ios', 'native'] },
  resolver: 'react-native-worklets/jest/resolver',
  // Only a test that hangs runs into it. Tests wait for events, and each wait has a limit of its own.
  testTimeout: 300_000,
  setupFiles: [
    '<rootDir>/scripts/jest-network.cjs',
    ...preset.setupFiles,
    'react-native-gesture-handler/jestSetup',
    '<rootDir>/jest.setup.js',
  ],
  setupFilesAfterEnv: ['<rootDir>/scripts/jest-warnings.cjs'],
  testSequencer: '<rootDir>/scripts/jest-order.cjs',
  testEnvironment: '<rootDir>/scripts/jest-environment.cjs',
}
