import { useCallback } from 'react'
import { useTranslation } from 'react-i18next'
import { type CatalogueName, isCatalogueLoaded, loadCatalogue, readCatalogue } from '@/i18n/catalogue'
import { useDownload } from './useDownload'

/** A catalogue for a screen, which redraws once it has arrived. */
export function useCatalogue(name: CatalogueName) {
  const { i18n } = useTranslation()
  const isLoading = !isCatalogueLoaded(name, i18n)
  useDownload(
    isLoading,
    useCallback(() => loadCatalogue(name, i18n), [name, i18n]),
  )
  return { isLoading, ...readCatalogue(name, i18n) }
}
