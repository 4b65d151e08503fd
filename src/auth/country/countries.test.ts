/*
 * Checks the initial country and the search against the test exchange that startApp brings up.
 * Each case of the first table sets the language and the remembered code before loading, because
 * loadCountries reads both.
 */
import { runInAction } from 'mobx'
import { Lang } from '@/core/language/Lang'
import { keyValueStore } from '@/platform/keyValueStore'
import { startApp } from '@/testing/startApp'
import { loadCountries, searchCountries } from './countries'

/**
 * Must equal the key under which Login keeps the code of the last phone sign-in.
 */
const key = '@user:login:countryCode'
let app: Awaited<ReturnType<typeof startApp>>
beforeAll(async () => {
  app = await startApp()
})
afterAll(() => app.exchange.stop())

it.each([
  ['what the server proposes', 'en-US', null, ['55', 'Brazil']],
  ['China in simplified Chinese', 'zh-CN', null, [86, 'China']],
  ['where the last sign-in came from', 'zh-CN', '64', ['64', 'New Zealand']],
  ['a remembered code that has gone, with the proposed country', 'en-US', '999', ['999', 'Brazil']],
])('begins with %s', async (_, language, remembered, expected) => {
  runInAction(() => Object.assign(Lang, { language }))
  if (remembered) await keyValueStore.setItem(key, remembered)
  else await keyValueStore.removeItem(key)
  const { countries, choice } = await loadCountries()
  const country = countries.find(({ id }) => id === choice.countryId)
  // The type of the code shows its source: a string from storage or the server, the number 86 from
  // the constant.
  expect([choice.countryCode, country?.nameEn]).toEqual(expected)
})

it.each([
  ['united k', ['United Kingdom']],
  ['巴西', ['Brazil']],
  ['351', ['Portugal']],
  ['xx', []],
])('finds for "%s" %j', async (text, names) => {
  const { countries } = await loadCountries()
  expect(searchCountries(countries, text).map(({ nameEn }) => nameEn)).toEqual(names)
})
