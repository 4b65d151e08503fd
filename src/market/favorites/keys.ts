import { type Kind, kinds } from '@/core/trading/kinds'

const keyOf = <Name extends Kind>(kind: Name) => `@favor:${kind}` as const
const margin = keyOf('margin')
const spot = keyOf('spot')

/** Where the favourites are kept. Every group of a product shares the product's list. */
export const MARKET_KEY = {
  FAVORITE: { MARING: margin, BINARY: keyOf('binary'), SPOT: spot, PERPETUAL: keyOf('perpetual') },
  MARGIN: { FUTURES: margin, CRYPTO: margin, STOCKS: margin },
  BINARY: keyOf('binary'),
  SPOT: {
    SPOT: spot,
    DEFI: spot,
    POS: spot,
    GRAY: spot,
    POW: spot,
    BSC: spot,
    NFT: spot,
    STORAGE: spot,
    POLKADOT: spot,
    LAYER2: spot,
    METAVERSE: spot,
    ANIMAL: spot,
  },
  PERPETUAL: keyOf('perpetual'),
} as const

/** The favourite coins of the assets tab. */
export const assetsKey = '@favor:assets'

/** The kind whose favourites are kept under a key. */
export const getMarketGroup = (key: string): Kind | undefined => kinds.find((kind) => keyOf(kind) === key)
