import { Cache } from '@/core/engine/Cache'
import * as is from '@/core/net/answers'
import { productFields } from '../productAnswers'

/** The fields of a pair's configuration that the spot engine reads; others pass through unchecked. */
export const pairConfig = is.mapped(
  is.some({
    ...productFields,
    baseCurrency: is.text,
    volumeMin: is.figure,
    /** The venue the pair is routed to. */
    exchange: is.text,
  }),
  // `name` is the English and the Chinese one, joined by ";".
  (config) => ({ code: '', contractCode: '', name: '', ...config }),
)
export type PairConfig = is.Checked<typeof pairConfig> & Record<string, unknown>

/** The engine's pairs by product code. */
export type Pairs = Record<string, Item>

/** One spot pair: its configuration and its fees. */
export class Item extends Cache<PairConfig> {}
