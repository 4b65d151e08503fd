/*
 * Loads a named catalogue, retries after failures and returns its contents with a loading flag.
 * The flag is worked out anew at each render, so a finished load only has to force a redraw.
 */
import { useEffect, useReducer } from 'react'
import { useTranslation } from 'react-i18next'
import { type CatalogueName, isCatalogueLoaded, loadCatalogue, readCatalogue } from './catalogue'

/**
 * In milliseconds, and the same after each failure, with no limit on the number of tries.
 */
const RETRY_DELAY = 3000

/** A catalogue for a screen, which redraws once it has arrived. */
export function useCatalogue(name: CatalogueName) {
  const { i18n } = useTranslation()
  // The count is never read; raising it forces the render that works out isLoading again.
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  const isLoading = !isCatalogueLoaded(name, i18n)

  useEffect(() => {
    if (!isLoading) return
    let isOpen = true
    let retry: ReturnType<typeof setTimeout>
    const load = () =>
      loadCatalogue(name, i18n).then(
        () => isOpen && redraw(),
        () => {
          // A retry is set only while the effect is live, so a closed screen stops asking.
          if (isOpen) retry = setTimeout(load, RETRY_DELAY)
        },
      )
    load()
    return () => {
      // Keeps a load still in flight from redrawing or setting a new timer after clean-up;
      // clearTimeout covers only a timer already set.
      isOpen = false
      clearTimeout(retry)
    }
  }, [name, i18n, isLoading])

  return { isLoading, ...readCatalogue(name, i18n) }
}
