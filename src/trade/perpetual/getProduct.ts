import type { Deal } from '@/models/perpetual/deal/Deal'
import { getPerp } from './getPerp'

/** The model of the contract with this symbol, in either case; by default of the contract in use. */
export const getProduct = (symbol = getPerp().code): Deal | undefined => getPerp().deal[symbol.toUpperCase()]
