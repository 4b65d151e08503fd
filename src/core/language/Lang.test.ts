/*
 * Checks which language is chosen at start and how a later switch reaches i18next, dayjs, the
 * request language and the key-value store. The kept value is removed before each test, so none
 * inherits another's choice.
 */
import dayjs from 'dayjs'
import i18next from 'i18next'
import { keyValueStore } from '@/platform/keyValueStore'
import { launch } from '../app/Launcher'
import { Core } from '../Core'
import { Language } from './Lang'

const key = '_yv_lang'
beforeEach(() => keyValueStore.removeItem(key))

// The kept text must be JSON: unquoted, it fails to parse and the device's language counts. A
// readable but unsupported "zh-TW" gives English instead.
it.each([
  ['zh-TW', null, 'zh-CN'],
  ['pt-PT', null, 'pt-BR'],
  ['en-GB', null, 'en-US'],
  [undefined, null, 'en-US'],
  ['zh-CN', '"pt-BR"', 'pt-BR'],
  ['zh-CN', '"zh-TW"', 'en-US'],
  ['zh-CN', 'pt-BR', 'zh-CN'],
])('on a device that speaks %s, with %s kept, it starts in %s', async (spoken, kept, expected) => {
  if (kept) await keyValueStore.setItem(key, kept)
  const lang = new Language(spoken)
  await lang.setup()
  expect([lang.language, Core.Lang.language, i18next.language]).toEqual([expected, expected, expected])
  expect(await keyValueStore.getItem(key)).toBe(kept)
})

it('switches every text at once, for good', async () => {
  const { app } = launch()
  const reloads = [jest.spyOn(app, 'updateCarousel'), jest.spyOn(app, 'updateNotices')]
  for (const reload of reloads) reload.mockResolvedValue(undefined)
  const lang = new Language('en-US')
  await lang.setup()
  const english = i18next.t('app.copySuccessfully')
  // Not awaited, so the next call overtakes it and this one stops before switching. That is why
  // each reload runs once.
  lang.setLanguage('pt-BR')
  await lang.setLanguage('zh-CN')
  expect(i18next.t('app.copySuccessfully')).not.toBe(english)
  // Without a fallback language, the English text can't pass for a loaded Chinese one.
  expect(i18next.exists('app.copySuccessfully', { lng: 'zh-CN', fallbackLng: [] })).toBe(true)
  expect([lang.language, lang.datePickerLocale, dayjs.locale()]).toEqual(['zh-CN', 'zh-Hans', 'zh-cn'])
  expect(await keyValueStore.getItem(key)).toBe('"zh-CN"')
  for (const reload of reloads) expect(reload).toHaveBeenCalledTimes(1)
})
