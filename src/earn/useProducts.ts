import { useLoader } from '@/components/useLoader'
import { Store } from '@/core/Store'
import { fetchProducts } from './fetchProducts'

/** The products on offer. Their records tell how much the user has of each, so every login loads them anew. */
export function useProducts(isWanted = true) {
  // The count is not observable. It grows whenever the flag is set.
  const { login: _, loginTurn } = Store
  return useLoader(fetchProducts, isWanted ? loginTurn : undefined)
}
