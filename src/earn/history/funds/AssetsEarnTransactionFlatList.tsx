/*
 * Puts the fund history together from one hook: the header changes the tab and opens the date
 * picker, and the paged list draws a row for each record. The same isTransaction flag goes to the
 * header and the rows, so the middle title and the cells below it switch together.
 */
import { observer } from 'mobx-react-lite'
import { CustomizeSelectDateModal } from '@/components/dates/CustomizeSelectDateModal'
import { PagedListView } from '@/components/lists/PagedListView'
import { AssetEarnTransactionItem } from './AssetEarnTransactionItem'
import { AssetsEarnTransactionListHeaderComponent } from './AssetsEarnTransactionListHeaderComponent'
import { useAssetsEarnTransactionFlatList } from './useAssetsEarnTransactionFlatList'

/** The movements of the earn account: transfers, and those that orders have caused. */
export const AssetsEarnTransactionFlatList = observer(() => {
  const { list, isTransaction, headerProps, pickerProps } = useAssetsEarnTransactionFlatList()
  // Rows go by the key that the hook adds to every record, not by the id.
  return (
    <>
      <AssetsEarnTransactionListHeaderComponent {...headerProps} isTransaction={isTransaction} />
      <PagedListView
        list={list}
        empty={null}
        keyExtractor={({ key }) => key}
        renderItem={({ item }) => <AssetEarnTransactionItem fund={item} isTransaction={isTransaction} />}
      />
      <CustomizeSelectDateModal {...pickerProps} isLoading={list.isLoading} />
    </>
  )
})
