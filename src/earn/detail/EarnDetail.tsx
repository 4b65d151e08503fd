/*
 * Puts together the page of one product: title bar, subscription form and the modals for getting
 * more of a coin. useEarnDetail owns the product, its reloading and the choice of modal, and the
 * children report back through handleShowModals. Without a product only the title bar is drawn.
 * The product's id is the form's key, so another product starts with a fresh form.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { useKeyboardSpace } from '@/auth/useKeyboardSpace'
import { SelectCoinModal } from '@/components/coin-picker/SelectCoinModal'
import { ForOneUser } from '@/components/ForOneUser'
import { MyTitleBar } from '@/components/sheetKit'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { CoinLogoCurrency } from '../CoinLogoCurrency'
import { earnStyles } from '../earnStyles'
import { EarnDetailAddFundsModal } from './EarnDetailAddFundsModal'
import { EarnDetailFlatList } from './EarnDetailFlatList'
import { useEarnDetail } from './useEarnDetail'

/** One earn product, and the subscription to it. */
export const EarnDetail = observer(({ route }: ScreenProps<'earnDetail'>) => {
  // The route's product is only the starting point; the page draws the hook's product, which a
  // reload can replace.
  const { product, handleShowModals, ...detail } = useEarnDetail(route.params?.product)
  // No name means no modal. The wrapper also keeps a caller's arguments from being taken for one.
  const close = () => handleShowModals()
  // Becomes bottom padding, so the form shrinks to the space above the keyboard.
  const keyboardSpace = useKeyboardSpace()
  return (
    <View style={[earnStyles.page, { paddingBottom: keyboardSpace }]}>
      <MyTitleBar titleComponent={<CoinLogoCurrency currency={product?.currency} />} />
      {product && (
        <>
          <ForOneUser>
            <EarnDetailFlatList
              key={product.id}
              product={product}
              isRefreshing={detail.isRefreshing}
              loadNewest={detail.loadNewest}
              handleShowModals={handleShowModals}
            />
          </ForOneUser>
          <EarnDetailAddFundsModal
            currency={product.currency}
            visible={detail.isShowAddFundsBottomSheet}
            showModal={handleShowModals}
          />
          <SelectCoinModal
            visible={detail.showDepositCurrencyModal}
            filter="rechargeAble"
            path="depositPage"
            close={close}
          />
          <SelectCoinModal
            visible={detail.showBuyCurrencyModal}
            filter="buyAble"
            path="buyPage"
            close={close}
          />
        </>
      )}
    </View>
  )
})
