import type { i18n as I18n } from 'i18next'

type Records = () => Promise<{ default: object }>

/**
 * Texts about each product, coin and contract. They are too large for the first screen, so they load on
 * demand.
 */
const catalogues = {
  productInfo: {
    'en-US': () => import('./catalogues/productInfo.en-US.json'),
    'zh-CN': () => import('./catalogues/productInfo.zh-CN.json'),
  },
  spotProductInfo: {
    'en-US': () => import('./catalogues/spotProductInfo.en-US.json'),
    'zh-CN': () => import('./catalogues/spotProductInfo.zh-CN.json'),
  },
  perpetualInfo: {
    'en-US': () => import('./catalogues/perpetualInfo.en-US.json'),
    'zh-CN': () => import('./catalogues/perpetualInfo.zh-CN.json'),
  },
} satisfies Record<string, Record<string, Records>>

export type CatalogueName = keyof typeof catalogues

/** The files for a language: its own, if there is one, and the English fallback. */
const filesFor = (name: CatalogueName, i18n: I18n) =>
  Object.entries<Records>(catalogues[name]).filter(
    ([language]) => language === 'en-US' || language === i18n.language,
  )

export const isCatalogueLoaded = (name: CatalogueName, i18n: I18n) =>
  filesFor(name, i18n).every(([language]) => i18n.getResource(language, 'translation', name))

/** A coin's facts stand once for all its pairs, which the key names. What a pair has of its own follows later. */
function perProduct(records: object) {
  const products: Record<string, object> = {}
  for (const [codes, facts] of Object.entries(records))
    for (const code of codes.split(' '))
      products[code] = typeof facts === 'object' ? { ...products[code], ...facts } : facts
  return products
}

/** Adds a catalogue to the running texts, in the current language. */
export async function loadCatalogue(name: CatalogueName, i18n: I18n) {
  const load = async ([language, read]: [string, Records]) => {
    const { default: records } = await read()
    i18n.addResourceBundle(language, 'translation', { [name]: perProduct(records) }, false, true, {
      skipCopy: true,
    })
  }
  // The user may switch the language meanwhile.
  while (!isCatalogueLoaded(name, i18n)) await Promise.all(filesFor(name, i18n).map(load))
}

/**
 * Reads a catalogue by paths like "BTCUSDT.tradeTime". A missing or not yet loaded entry is an empty text.
 */
export function readCatalogue(name: CatalogueName, i18n: I18n) {
  const has = (path: string) => i18n.exists(`${name}.${path}`)
  const text = (path: string, values?: Record<string, string>) =>
    has(path) ? i18n.t(`${name}.${path}`, values) : ''
  return { has, text }
}
