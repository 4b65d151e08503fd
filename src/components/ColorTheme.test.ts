/*
 * Checks the colours that a new store gives for a stored, a missing and an unknown scheme id, and
 * that a choice made during the read wins.
 */
import { keyValueStore } from '@/platform/keyValueStore'
import { ColorThemeStore } from './ColorTheme'

const restored = async (stored?: string) => {
  if (stored === undefined) await keyValueStore.removeItem('colorMode')
  else await keyValueStore.setItem('colorMode', stored)
  const theme = new ColorThemeStore()
  // The constructor doesn't wait for storage, so the pending read gets a turn of the event loop to
  // finish.
  await new Promise(setImmediate)
  return theme
}

// The id `constructor` would find an inherited member in a plain object; here it must count as
// unknown.
it.each([
  [undefined, '0', '#55AF72', '#EB3333'],
  ['1', '1', '#EB3333', '#55AF72'],
  ['2', '2', '#00A5FF', '#EB3333'],
  ['3', '3', '#EB3333', '#00A5FF'],
  ['7', '7', '#55AF72', '#EB3333'],
  ['constructor', 'constructor', '#55AF72', '#EB3333'],
])('takes the stored scheme %s', async (stored, mode, rise, fall) => {
  const theme = await restored(stored)
  expect([theme.colorMode, theme.getUpColor(), theme.getDownColor()]).toEqual([mode, rise, fall])
  // An id that is passed in goes before the store's own.
  expect(theme.getUpColor('1')).toBe('#EB3333')
})

it('keeps a choice that is made before the stored one has been read, and stores it', async () => {
  await keyValueStore.setItem('colorMode', '2')
  const theme = new ColorThemeStore()
  expect(theme.getUpColor()).toBe('#55AF72')
  theme.setColorMode('3')
  await new Promise(setImmediate)
  expect(theme.colorMode).toBe('3')
  expect((await restored(await keyValueStore.getItem('colorMode').then(String))).colorMode).toBe('3')
})
