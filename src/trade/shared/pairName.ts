import { displayName } from '@/core/language/displayName'

/** "BTC/USDT" of a ticket or a position; nothing while its product is not known. */
export function pairName(product?: { config?: { name?: string }; currency?: string } | null): string {
  const name = displayName(product?.config?.name)
  return name && `${name}/${product?.currency ?? ''}`
}
