import { DetailFlag } from './DetailFlag'

/** The detail page of the spot orders. */
export const SheetPositionSpot = new DetailFlag()
