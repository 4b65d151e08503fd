import { DetailFlag } from './DetailFlag'

/** The detail page of the margin positions. */
export const SheetPositionContract = new DetailFlag()
export const DemoSheetPositionContract = new DetailFlag()
