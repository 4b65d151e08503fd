/*
 * Resolves a link's route and id to a kind of product and its code, through the page of each kind
 * and that kind's list.
 */
import { type Kind, kinds } from '@/core/trading/kinds'
import { Binary } from '@/market/Binary'
import { products } from '@/market/list/productKinds'
import { Margin } from '@/market/Margin'
import { Perpetual } from '@/market/Perpetual'
import { Spot } from '@/market/Spot'

type List = { latestAllData: { extra: { linkId: string; linkCode: string } }[] }

const lists: Record<Kind, List> = { margin: Margin, binary: Binary, spot: Spot, perpetual: Perpetual }

/**
 * This compares page names instead of looking up a key, so an inherited name such as "toString"
 * matches nothing.
 */
const kindOf = (route: string) => kinds.find((kind) => products[kind].page === route)

export const isProductRoute = (route: string) => !!kindOf(route)

/** The kind and code of a link's product; no code when the product isn't listed. */
export function linkedProduct(route: string, linkId: string): [Kind, string | undefined] {
  // Check `isProductRoute` first; without a kind the next line throws.
  const kind = kindOf(route)!
  return [kind, lists[kind].latestAllData.find(({ extra }) => extra.linkId === linkId)?.extra.linkCode]
}
