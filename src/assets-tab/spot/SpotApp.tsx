import { observer } from 'mobx-react-lite'
import { ButtonsView } from '@/components/balance/ButtonsView'
import { SelectCoinModal } from '@/components/coin-picker/SelectCoinModal'
import { CoinList } from './CoinList'
import { QuickBuySheet } from './QuickBuySheet'
import { SpotBalance } from './SpotBalance'
import { useLiveWallet } from './useLiveWallet'
import { useSpotActions } from './useSpotActions'

/** The spot wallet: its total, what can be done with it, and its coins. */
export const SpotApp = observer(() => {
  const { btns, picker, closePicker, quickBuy } = useSpotActions()
  useLiveWallet()
  return (
    <>
      <CoinList isCovered={!!picker}>
        <SpotBalance />
        <ButtonsView items={btns} />
      </CoinList>
      <SelectCoinModal
        visible={picker === 'deposit'}
        filter="rechargeAble"
        path="depositPage"
        close={closePicker}
      />
      <SelectCoinModal visible={picker === 'buy'} filter="buyAble" path="buyPage" close={closePicker} />
      <QuickBuySheet {...quickBuy} />
    </>
  )
})
