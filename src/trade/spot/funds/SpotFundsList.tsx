import { observer } from 'mobx-react-lite'
import { TradeList } from '../../shared/cards/TradeList'
import { SpotFundsRow } from './SpotFundsRow'
import { useFunds } from './useFunds'

/** The coins that the user holds. USDT is pinned below them while the sheet's wallet strip is open. */
export const SpotFundsList = observer(() => {
  const { funds, usdtWallet } = useFunds()
  return (
    <>
      <TradeList store={funds} Row={SpotFundsRow} keyOf={({ code }) => code} empty="noFunds" />
      {usdtWallet && <SpotFundsRow item={usdtWallet} isUSDT />}
    </>
  )
})
