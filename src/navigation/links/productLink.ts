import { Binary } from '@/market/Binary'
import type { Kind } from '@/market/favorites/keys'
import { Margin } from '@/market/Margin'
import { Perpetual } from '@/market/Perpetual'
import { Spot } from '@/market/Spot'

type List = { latestAllData: { extra: { linkId: string; linkCode: string } }[] }

const lists: Record<string, [Kind, List]> = {
  productPage: ['margin', Margin],
  optionsPage: ['binary', Binary],
  spotPage: ['spot', Spot],
  perpetualPage: ['perpetual', Perpetual],
}

export const isProductRoute = (route: string) => route in lists

/** The kind and code of a link's product; no code when the product isn't listed. */
export function linkedProduct(route: string, linkId: string): [Kind, string | undefined] {
  const [kind, list] = lists[route]!
  return [kind, list.latestAllData.find(({ extra }) => extra.linkId === linkId)?.extra.linkCode]
}
