import type { i18n as I18n } from 'i18next'

/** English is bundled as the fallback; the other languages load on demand. */
const dictionaries: Record<string, () => Promise<{ default: object }>> = {
  'zh-CN': () => import('./zhCNDictionary'),
  'zh-TW': () => import('./zhTWDictionary'),
  'pt-BR': () => import('./ptBRDictionary'),
}

/** Adds a language's texts to the running ones. Await it before switching, so that all texts change at once. */
export async function loadDictionary(language: string, i18n: I18n) {
  const dictionary = await dictionaries[language]?.()
  if (dictionary) {
    i18n.addResourceBundle(language, 'translation', dictionary.default, false, true, { skipCopy: true })
  }
}
