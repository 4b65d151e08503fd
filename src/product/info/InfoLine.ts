import type { TFunction } from 'i18next'
import type { readCatalogue } from '@/i18n/catalogue'

export type InfoRow = {
  title: string
  value: string
  /** One line that ends in an ellipsis, and a button that copies all of it. */
  copy?: boolean
}

/** One entry of an info tab. */
export type InfoLine = InfoRow | { heading: string } | { paragraph: string }

/** The app's texts, and the catalogue of a kind of product. */
export type Texts = { t: TFunction } & ReturnType<typeof readCatalogue>
