import { observer } from 'mobx-react-lite'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { OrderHeader } from '../../shared/sheet/OrderHeader'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { pairText } from '../pairText'
import { SheetOptions } from '../SheetOptions'
import { trackerOf } from '../trackerOf'
import { BinaryAmountPanel } from './BinaryAmountPanel'
import { BinaryTradeFooter } from './BinaryTradeFooter'

const closeDigits = () => SheetOptions.setDigitEnabled(false)

/** The bet form. Without a product it offers only the way to choose one. */
export const BinaryTradePage = observer(() => {
  const tracker = trackerOf(BinaryPanel.panel)
  return (
    <>
      <OrderHeader kind="binary" pair={pairText(tracker)} onDrawerOpen={closeDigits} />
      {tracker ? (
        <>
          <BinaryAmountPanel tracker={tracker} />
          <BinaryTradeFooter />
        </>
      ) : (
        <EmptyBox />
      )}
    </>
  )
})
