/*
 * Loads the product list and adds the estimated rate by which the catalogue can be sorted.
 */
import { api } from '@/core/net/api/api'
import type { EarnProduct } from './EarnProduct'

/**
 * In percent: 0.07 with a multiple of 3 gives about 21, and about 7 without the bonus. A missing
 * factor gives undefined, not 0.
 */
function estimateApr({ apr, bonusSwitch, bonusMultiple }: EarnProduct) {
  const multiple = bonusSwitch ? bonusMultiple : 1
  return apr === undefined || multiple === undefined ? undefined : apr * multiple * 100
}

/** The products on offer, each with its estimated rate. */
export async function fetchProducts(): Promise<EarnProduct[]> {
  const { productList } = await api.earn.fetchProductViewList()
  // An empty list passes; only a missing one rejects.
  if (!productList) throw new Error('invalid productList.')
  return productList.map((product) => ({ ...product, estimateApr: estimateApr(product) }))
}
