import { observer } from 'mobx-react-lite'
import { TotalsStrip } from '../../shared/cards/TotalsStrip'
import { TradeList } from '../../shared/cards/TradeList'
import { useTradeMode } from '../../shared/TradeMode'
import { MarginPositionItem } from './MarginPositionItem'
import { usePosition } from './usePosition'

const Totals = observer(() => <TotalsStrip {...usePosition()} />)

/** The open positions. The panel keeps them fresh, for their detail page too. */
export const MarginPositionList = observer(() => {
  const { engine, SheetPosition } = useTradeMode()
  return (
    <>
      <TradeList
        store={engine.position}
        Row={MarginPositionItem}
        keyOf={({ uid }) => uid}
        empty="noPosition"
      />
      {SheetPosition.walletFlag.margin && <Totals />}
    </>
  )
})
