/*
 * Puts the order history together from one hook. The header's controls change the filters and the
 * sort, the paged list draws the orders, and the date picker is told whether the list is loading.
 */
import { observer } from 'mobx-react-lite'
import { CustomizeSelectDateModal } from '@/components/dates/CustomizeSelectDateModal'
import { PagedListView } from '@/components/lists/PagedListView'
import { AssetEarnHistoryItem } from './AssetEarnHistoryItem'
import { AssetsEarnHistoryListHeaderComponent } from './AssetsEarnHistoryListHeaderComponent'
import { useAssetsEarnHistoryFlatList } from './useAssetsEarnHistoryFlatList'

/** The user's subscriptions and redemptions. */
export const AssetsEarnHistoryFlatList = observer(() => {
  // The list carries the paging and the loading state, while data holds its rows in the chosen
  // order; PagedListView needs both.
  const { list, data, headerProps, pickerProps } = useAssetsEarnHistoryFlatList()
  return (
    <>
      <AssetsEarnHistoryListHeaderComponent {...headerProps} />
      <PagedListView
        list={list}
        data={data}
        empty={null}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <AssetEarnHistoryItem order={item} />}
      />
      <CustomizeSelectDateModal {...pickerProps} isLoading={list.isLoading} />
    </>
  )
})
