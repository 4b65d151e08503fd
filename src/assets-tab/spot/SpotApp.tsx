import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { ButtonsView } from '@/components/balance/ButtonsView'
import { SelectCoinModal } from '@/components/coin-picker/SelectCoinModal'
import { useIsDrawn } from '@/components/useIsDrawn'
import { gutter } from '../assetStyles'
import { CoinList } from './CoinList'
import { QuickBuySheet } from './QuickBuySheet'
import { SpotBalance } from './SpotBalance'
import { useSpotActions } from './useSpotActions'

/** The spot wallet: its total, what can be done with it, and its coins. */
export const SpotApp = observer(() => {
  const { btns, picker, closePicker, quickBuy } = useSpotActions()
  const isDrawn = useIsDrawn()
  const top = (
    <View style={styles.top}>
      <SpotBalance />
      <ButtonsView items={btns} />
    </View>
  )
  // The total shows at once; the list, its prices and the sheets follow in the next render.
  if (!isDrawn) return top
  return (
    <>
      <CoinList isCovered={!!picker}>{top}</CoinList>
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

const styles = StyleSheet.create({ top: { paddingHorizontal: gutter } })
