import { Cache } from '@/core/engine/Cache'
import type { Figure } from '@/core/numbers/math'

/** What the spot side reads of a pair's configuration; the rest travels along. */
export type PairConfig = {
  /** The product code, and the code on the quote channel. */
  code: string
  contractCode: string
  /** English and Chinese name, joined by ";". */
  name: string
  type?: string
  currency?: string
  baseCurrency?: string
  priceDigit?: number
  volumeMin?: Figure
  /** The venue the pair is routed to. */
  exchange?: string
} & Record<string, unknown>

/** The engine's pairs by product code. */
export type Pairs = Record<string, Item>

/** One spot pair: its configuration and its fees. */
export class Item extends Cache<PairConfig> {}
