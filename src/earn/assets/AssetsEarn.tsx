/*
 * Puts the earn tab together: the balance and the buttons go into the holdings list as its
 * children, and the coin picker is mounted beside it.
 */
import { ButtonsView } from '@/components/balance/ButtonsView'
import { SelectCoinModal } from '@/components/coin-picker/SelectCoinModal'
import { AssetsEarnBalanceInfo } from './AssetsEarnBalanceInfo'
import { AssetsEarnFlatList } from './AssetsEarnFlatList'
import { holdingStyles } from './holdingStyles'
import { useAssetsEarn } from './useAssetsEarn'

/** The earn tab of the assets screen. `isFocused`: that screen is in front, with this tab chosen. */
export function AssetsEarn({ isFocused }: { isFocused: boolean }) {
  // Holds the visibility of both the date picker and the coin picker. The list and the coin picker
  // receive the same `hideModal`, so neither keeps an open flag of its own.
  const tab = useAssetsEarn(isFocused)
  return (
    <>
      <AssetsEarnFlatList
        customizeSelectDateVisible={tab.customizeSelectDateVisible}
        showCustomizeSelectDate={tab.showCustomizeSelectDate}
        hideModal={tab.hideModal}
      >
        <AssetsEarnBalanceInfo />
        <ButtonsView items={tab.btns} style={holdingStyles.buttons} />
      </AssetsEarnFlatList>
      <SelectCoinModal
        visible={tab.depositCurrencyModalVisible}
        filter="rechargeAble"
        path="depositPage"
        close={tab.hideModal}
      />
    </>
  )
}
