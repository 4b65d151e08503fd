import { useLoader } from '@/components/useLoader'
import { Store } from '@/core/Store'
import { fetchProducts } from './fetchProducts'

/** The products on offer. Their records tell how much the user has of each, so every login loads them anew. */
export function useProducts(isWanted = true) {
  return useLoader(fetchProducts, isWanted ? Store.shownLoginTurn : undefined)
}
