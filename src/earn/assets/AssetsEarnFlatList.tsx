/*
 * Lists the holdings, with the caller's children and the filters as the list's header, so that
 * everything scrolls as one. `useAssetsEarnFlatList` supplies the rows, the chosen tab, the
 * sorting and the date picker's props. Whether the picker is open is decided by the parent, which
 * passes the flag down along with the functions to open and close it.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { CustomizeSelectDateModal } from '@/components/dates/CustomizeSelectDateModal'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { FlatList, PressableOpacity, Text } from '@/components/uiKit'
import { EarnType } from '../earnConstants'
import { AssetEarnListItem } from './AssetEarnListItem'
import { AssetsEarnListTitleFilter } from './AssetsEarnListTitleFilter'
import { holdingStyles } from './holdingStyles'
import { useAssetsEarnFlatList } from './useAssetsEarnFlatList'

type Props = {
  customizeSelectDateVisible: boolean
  showCustomizeSelectDate: () => void
  hideModal: () => void
  /** Shown above the holdings; scrolls with them. */
  children: ReactNode
}

export const AssetsEarnFlatList = observer((props: Props) => {
  const { t } = useTranslation()
  const list = useAssetsEarnFlatList(props.hideModal)
  // Gives the rows their lock column. The header makes the same comparison for its title, so the
  // two conditions have to change together.
  const isFixed = list.tabIndex === EarnType.FIXED
  // `WhenKnown` gets the loader so that the button to the catalogue appears only once the list is
  // known to be empty, not while it is merely unloaded. On the picker, `visible` follows the
  // spread and so wins over a `visible` within `pickerProps`.
  return (
    <>
      <FlatList
        data={list.data}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <AssetEarnListItem item={item} isFixed={isFixed} orderPress={list.orderPress} />
        )}
        contentContainerStyle={holdingStyles.content}
        showsVerticalScrollIndicator={false}
        ListHeaderComponent={
          <>
            {props.children}
            <AssetsEarnListTitleFilter
              tabIndex={list.tabIndex}
              sort={list.sort}
              updateTabIndex={list.updateTabIndex}
              showCustomizeSelectDate={props.showCustomizeSelectDate}
            />
          </>
        }
        ListEmptyComponent={
          <WhenKnown loader={list.loader}>
            <View style={holdingStyles.empty}>
              <PressableOpacity style={holdingStyles.explore} onPress={list.navigateToEarn}>
                <Text style={holdingStyles.exploreText}>{t('assets.earn.list.exploreMore')}</Text>
              </PressableOpacity>
            </View>
          </WhenKnown>
        }
      />
      <CustomizeSelectDateModal {...list.pickerProps} visible={props.customizeSelectDateVisible} />
    </>
  )
})
