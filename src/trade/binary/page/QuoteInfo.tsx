/*
 * Finds the contract behind the current product and passes its code and its entry in the chart
 * data to the shared quote view.
 */
import { observer } from 'mobx-react-lite'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { Margin } from '@/market/Margin'
import { PairQuotes } from '@/product/quote/PairQuotes'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { trackerOf } from '../trackerOf'

/**
 * Defined once outside the component, so the quote view gets the same function in each render.
 */
const followRows = () => Store.countData

/** The statistics of the contract that the page's product bets on. */
export const QuoteInfo = observer(() => {
  // The panel's own product stands in while no chart product is set. If neither leads to a
  // contract code, nothing is drawn.
  const code = trackerOf(BinaryPanel.chart ?? BinaryPanel.panel)?.detail.contractCode
  if (!code) return null
  return (
    <PairQuotes
      code={code}
      card={Core.Launcher.cfd.trade.chart[code]}
      list={Margin}
      followRows={followRows}
    />
  )
})
