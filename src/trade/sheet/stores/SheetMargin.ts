import { DemoPanel } from '../panels/DemoPanel'
import { Panel } from '../panels/Panel'
import { EditSheets } from './EditSheets'

/** The leverage sheet of the margin order form. */
export const SheetMargin = new EditSheets(Panel)
export const DemoSheetMargin = new EditSheets(DemoPanel)
