/*
 * Supplies `KindTabs` with the translation key of each tab; callers pass the other props, and the
 * type stops them from replacing `texts`.
 */
import type { ComponentProps } from 'react'
import { KindTabs } from '../list/filters/KindTabs'
import { TAB_INDEX } from '../TAB_INDEX'

const texts = {
  [TAB_INDEX.FAVORITE]: 'product.type.6',
  [TAB_INDEX.MARGIN]: 'product.type.1',
  [TAB_INDEX.BINARY]: 'product.type.2',
  [TAB_INDEX.SPOT]: 'product.type.4',
  [TAB_INDEX.PERPETUAL]: 'product.type.5',
}

export const ProductTabBar = (props: Omit<ComponentProps<typeof KindTabs>, 'texts'>) => (
  <KindTabs texts={texts} {...props} />
)
