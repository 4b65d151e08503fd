/*
 * Puts a title bar and toggle buttons above one of two lists, the movements of funds or the
 * orders. `useAssetsEarnHistory` decides which one shows and supplies the title, the flags and the
 * buttons' props. The lists take no props from the screen.
 */
import { View } from 'react-native'
import { MyTitleBar } from '@/components/sheetKit'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { earnStyles } from '../earnStyles'
import { AssetsEarnTransactionFlatList } from './funds/AssetsEarnTransactionFlatList'
import { AssetsEarnHistoryFlatList } from './orders/AssetsEarnHistoryFlatList'
import { ToggleButtonGroup } from './ToggleButtonGroup'
import { useAssetsEarnHistory } from './useAssetsEarnHistory'

/** The user's earn history. Only the selected list is mounted: the other loses its filters and pages. */
export function AssetsEarnHistory({ route }: ScreenProps<'assetsEarnHistoryPage'>) {
  // The route's params are optional, so the type may be undefined, and the hook then settles the
  // page.
  const { title, showTransaction, showHistory, toggleButtonGroupProps } = useAssetsEarnHistory(
    route.params?.type,
  )
  return (
    <View style={earnStyles.page}>
      <MyTitleBar title={title} />
      <ToggleButtonGroup {...toggleButtonGroupProps} />
      {showTransaction && <AssetsEarnTransactionFlatList />}
      {showHistory && <AssetsEarnHistoryFlatList />}
    </View>
  )
}
