import { useTranslation } from 'react-i18next'

/** Also reads dictionary entries that hold lists. Any other entry gives an empty list. */
export function useTranslationHelper() {
  const { t } = useTranslation()
  const getLocalizedArray = <Entry>(key: string): Entry[] => {
    const entry: unknown = t(key, { returnObjects: true })
    return Array.isArray(entry) ? entry : []
  }
  return { t, getLocalizedArray }
}
