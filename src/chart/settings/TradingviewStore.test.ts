/*
 * Runs the store against AsyncStorage to check what it takes from there, what it refuses and what
 * it writes back. Each test starts with empty storage, fills it if needed and then waits for a new
 * store to finish loading.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { when } from 'mobx'
import { defaultFeatures } from './features'
import { defaultIndicators } from './indicators'
import { TradingviewStore } from './TradingviewStore'

/**
 * The constructor starts loading but can't be awaited, so this waits until all four values are
 * set. An empty layout counts as set, since an empty array is truthy.
 */
async function start(shared = {}) {
  const store = new TradingviewStore(shared)
  await when(() => !!(store.chartlayout && store.indicators && store.currentType && store.features))
  return store
}

/**
 * The entries are spread last, so a test can replace the version too.
 */
const keep = (entries: Record<string, string>) =>
  AsyncStorage.multiSet(Object.entries({ TV_storage_version: '0.21', ...entries }))

beforeEach(() => AsyncStorage.clear())

it('starts with the defaults after another version, and with the stored values the next time', async () => {
  await keep({ TV_storage_version: '0.2', TV_type: '15', TV_chartlayout: '[]' })
  expect((await start()).getSetting()).toMatchObject({ type: 'line', layout: ['MA', 'VOL'] })
  // The first start stored the new version but left the other entries alone, so this one reads
  // them.
  expect((await start()).getSetting()).toMatchObject({ type: '15', layout: [] })
})

it.each([
  ['a fifth line', { MA: [...defaultIndicators.MA, defaultIndicators.MA[0]] }],
  ['a missing field', { BOLL: { ...defaultIndicators.BOLL, mult: undefined } }],
  ['a number as a text', { SAR: { ...defaultIndicators.SAR, start: '0.05' } }],
  ['a null', { KDJ: null }],
])('takes none of the stored indicators when one has %s', async (_, fault) => {
  // The valid WR differs from its default, which shows that one bad record discards the whole set.
  const TV_indicators = JSON.stringify({
    ...defaultIndicators,
    WR: { length: 7, color: '#707070' },
    ...fault,
  })
  await keep({ TV_indicators, TV_chartlayout: '{}', TV_features: 'broken' })
  const store = await start()
  expect([store.getIndicators(), store.getChartlayout(), store.getFeature()]).toEqual([
    defaultIndicators,
    ['MA', 'VOL'],
    defaultFeatures,
  ])
  expect(await AsyncStorage.getItem('TV_indicators')).toBe(TV_indicators)
})

it('keeps what the live and the demo chart have each changed', async () => {
  const shared = {}
  const [live, demo] = await Promise.all([start(shared), start(shared)])
  const [WR, VOL] = [
    { length: 7, color: '#707070' },
    { length: 30, color: '#707070' },
  ]
  live.setIndicators('WR', WR)
  demo.setIndicators('VOL', VOL)
  expect(demo.getIndicators().WR).toEqual(defaultIndicators.WR)
  // Each store shows only its own change, but a later start finds both.
  expect((await start()).getIndicators()).toEqual({ ...defaultIndicators, WR, VOL })
})
