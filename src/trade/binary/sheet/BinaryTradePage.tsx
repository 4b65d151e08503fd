/*
 * Puts the bet form together from header, amount panel and footer for the product chosen in
 * BinaryPanel. The header is drawn in both cases, since it holds the drawer.
 */
import { observer } from 'mobx-react-lite'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { trackerOf } from '../trackerOf'
import { BinaryAmountPanel } from './BinaryAmountPanel'
import { BinaryTradeFooter } from './BinaryTradeFooter'
import { BinaryTradeHeader } from './BinaryTradeHeader'

/** The bet form. Without a product it only lets the user choose one. */
export const BinaryTradePage = observer(() => {
  // Looked up once here, so the amount panel can rely on having a tracker.
  const tracker = trackerOf(BinaryPanel.panel)
  return (
    <>
      <BinaryTradeHeader />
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
