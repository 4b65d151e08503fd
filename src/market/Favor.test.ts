/*
 * Checks the favourites from storage to memory and back: loading, starring, and choosing among the
 * suggested defaults. Most cases use a fresh FavorStore, while the startup case goes through setup
 * and the shared Favor. Both work on the same marketFavorites and key-value store, so the state is
 * cleared before each test.
 */
import { setup } from '@/core/app/setup'
import { keyValueStore } from '@/platform/keyValueStore'
import { endApp, startApp } from '@/testing/startApp'
import { Favor, FavorStore } from './Favor'
import { marketFavorites } from './favorites/marketFavorites'
import { getDefFavorSelected, getSelected, picksOf, toggledPick } from './favorites/picks'
import type { MarketRow } from './rows/MarketRow'

/**
 * A key that was never saved gives null, which tells it apart from a saved empty list.
 */
const kept = async (key: string) => JSON.parse((await keyValueStore.getItem(key)) ?? 'null')
const keep = (lists: Record<string, string>) => keyValueStore.multiSet(Object.entries(lists))

let favor: FavorStore
beforeEach(async () => {
  for (const kind of ['margin', 'binary', 'spot', 'perpetual', 'assets'])
    await keyValueStore.removeItem(`@favor:${kind}`)
  // The codes live outside FavorStore, so a new instance alone would still see those of the
  // previous test.
  for (const kind of ['margin', 'binary', 'spot', 'perpetual'] as const) marketFavorites.set(kind, [])
  favor = new FavorStore()
})

it('loads what can be read, and one bad list does not affect the others', async () => {
  // One list is broken JSON, one is valid JSON but no array, and perpetual isn't stored at all.
  await keep({ '@favor:margin': '["BTC"', '@favor:binary': '{}', '@favor:spot': '["A","B"]' })
  await favor.initMatketFavor()
  expect(favor.market).toEqual({ margin: [], binary: [], spot: ['A', 'B'], perpetual: [] })
  favor.toggleMarketFavor(favor.MARKET_KEY.SPOT.DEFI, 'C')
  favor.toggleMarketFavor('@favor:margin', 'X')
  expect([await kept('@favor:spot'), await kept('@favor:margin')]).toEqual([['A', 'B', 'C'], ['X']])
})

it('has all lists before the first screen can show a star', async () => {
  const app = await startApp()
  await keep({ '@favor:assets': '["BTC"]', '@favor:spot': '["A"]' })
  await setup()
  expect([Favor.getAssetFavorList(), Favor.market.spot]).toEqual([['BTC'], ['A']])
  await endApp(app)
})

it('adds at the end and takes out the first', () => {
  // The list goes [A], [A, B], [B], [B, C]: the second A removes the first.
  for (const code of ['A', 'B', 'A', 'C']) favor.toggleMarketFavor('@favor:perpetual', code)
  expect(favor.market.perpetual).toEqual(['B', 'C'])
})

it('keeps both of two coins that are starred at once', async () => {
  await favor.addFavorItem('@favor:assets', 'BTC')
  expect(await kept('@favor:assets')).toBeNull()
  // Both calls start before either has finished, so a save based on an outdated read would lose a
  // coin.
  await Promise.all(['BTC', 'ETH'].map((coin) => favor.addFavorItemOpposite('@favor:assets', coin)))
  expect(await kept('@favor:assets')).toEqual(['BTC', 'ETH'])
  await favor.initAssetsFavorList()
  expect(favor.getAssetFavorList()).toEqual(['BTC', 'ETH'])
})

describe('the favourites on offer', () => {
  // The picks need only these two fields of a row, hence the cast.
  const row = (favorKey: string, favorCode: string) => ({ extra: { favorKey, favorCode } }) as MarketRow
  const picks = picksOf({
    margin: [row('@favor:margin', 'M0'), row('@favor:margin', 'M1')],
    binary: [],
    spot: ['S0', 'S1', 'S2'].map((code) => row('@favor:spot', code)),
    perpetual: [],
  })

  it('are switched in both of their lists', () => {
    // Index 1 of spot is S1, and index 0 of all is M0, as margin rows come first.
    const without = toggledPick(toggledPick(picks, 1, 'spot'), 0, 'all')
    const selected = getSelected(without.all)
    expect(selected).toEqual({ '@favor:margin': ['M1'], '@favor:spot': ['S0', 'S2'] })
    expect(getSelected([...without.margin, ...without.spot])).toEqual(selected)
    // Unticked rows keep their place, so index 1 of all is still M1. With M1 off, margin has no
    // picks and its pair is left out.
    expect(getDefFavorSelected(getSelected(toggledPick(without, 1, 'all').all))).toEqual([
      ['@favor:spot', ['S0', 'S2']],
    ])
  })

  it('take the place of the old ones', async () => {
    favor.toggleMarketFavor('@favor:spot', 'OLD')
    favor.addDefFavorSelected([['@favor:spot', ['S0', 'S2']]])
    expect([favor.market.spot, await kept('@favor:spot')]).toEqual([
      ['S0', 'S2'],
      ['S0', 'S2'],
    ])
  })
})
