import { useTranslation } from 'react-i18next'

/** Also reads the dictionary entries that hold lists. What is no list gives an empty one. */
export function useTranslationHelper() {
  const { t } = useTranslation()
  const getLocalizedArray = <Entry>(key: string): Entry[] => {
    const entry: unknown = t(key, { returnObjects: true })
    return Array.isArray(entry) ? entry : []
  }
  return { t, getLocalizedArray }
}
