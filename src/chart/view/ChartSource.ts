import type { CFD } from '@/models/margin/CFD'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import type { PERPETUAL } from '@/models/perpetual/PERPETUAL'
import type { SPOT } from '@/models/spot/SPOT'

/** A kind of product with the engine that holds it. */
export type Market =
  | { type?: 'margin'; yv: MarginEngine }
  | { type: 'spot'; yv: SPOT }
  | { type: 'perpetual'; yv: PERPETUAL }
  | { type: 'binary'; yv: CFD }

/** What a chart shows. */
export type ChartSource = Market & {
  /** The panel store of the kind; its `chart` names the product. */
  panel: { readonly chart: string | null }
  /** The interval chosen on the Flarion page, as an index into `CHART_RESOLUTIONS`. */
  index?: number
}
