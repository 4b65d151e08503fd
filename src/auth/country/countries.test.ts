import { runInAction } from 'mobx'
import { Lang } from '@/core/language/Lang'
import { keyValueStore } from '@/platform/keyValueStore'
import { startApp } from '@/testing/startApp'
import { loadCountries, searchCountries } from './countries'

const key = '@user:login:countryCode'
let app: Awaited<ReturnType<typeof startApp>>
beforeAll(async () => {
  app = await startApp()
})
afterAll(() => app.exchange.stop())

it.each([
  ['what the server proposes', 'en-US', null, ['55', 3]],
  ['China in simplified Chinese', 'zh-CN', null, [86, 1]],
  ['where the last sign-in came from', 'zh-CN', '64', ['64', 5]],
  ['a remembered code that has gone, with the proposed country', 'en-US', '999', ['999', 3]],
])('begins with %s', async (_, language, remembered, expected) => {
  runInAction(() => Object.assign(Lang, { language }))
  if (remembered) await keyValueStore.setItem(key, remembered)
  else await keyValueStore.removeItem(key)
  const { choice } = await loadCountries()
  expect([choice.countryCode, choice.countryId]).toEqual(expected)
})

it.each([
  ['', 5],
  ['united', 2],
  ['中', 1],
  ['4', 2],
  ['x', 0],
])('finds for "%s" %d countries', async (text, count) => {
  const { countries } = await loadCountries()
  expect(searchCountries(countries, text)).toHaveLength(count)
})
