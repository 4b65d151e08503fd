import i18next from 'i18next'
import { initReactI18next } from 'react-i18next'
import enUSDictionary from '@/i18n/enUSDictionary'
import { loadDictionary } from '@/i18n/loadDictionary'

/** Initialises the texts in a language, with English as the fallback. */
export async function initI18n(lng: string) {
  await i18next.use(initReactI18next).init({
    lng,
    fallbackLng: 'en-US',
    resources: { 'en-US': { translation: enUSDictionary } },
    // Some keys hold a ":".
    nsSeparator: false,
    interpolation: { escapeValue: false },
    react: { useSuspense: false },
  })
  // A browser without network gets English.
  await loadDictionary(lng, i18next).catch(() => {})
}
