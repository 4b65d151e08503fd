/*
 * Puts the product's pair into the shared order header of the bet form.
 */
import { observer } from 'mobx-react-lite'
import { OrderHeader } from '../../shared/sheet/OrderHeader'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { pairText } from '../pairText'
import { SheetOptions } from '../SheetOptions'
import { trackerOf } from '../trackerOf'

/**
 * Opening the drawer closes the digits popup, which would otherwise stay open.
 */
const closeDigits = () => SheetOptions.setDigitEnabled(false)

export const BinaryTradeHeader = observer(() => (
  <OrderHeader kind="binary" pair={pairText(trackerOf(BinaryPanel.panel))} onDrawerOpen={closeDigits} />
))
