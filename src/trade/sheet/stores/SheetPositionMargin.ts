import { DemoPanel } from '../panels/DemoPanel'
import { Panel } from '../panels/Panel'
import { EditSheets } from './EditSheets'

/** The edit sheets of a margin position. */
export const SheetPositionMargin = new EditSheets(Panel)
export const DemoSheetPositionMargin = new EditSheets(DemoPanel)
