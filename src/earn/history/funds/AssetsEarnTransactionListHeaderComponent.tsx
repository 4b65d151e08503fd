/*
 * Draws the top of the fund history: tabs and date button, a divider and three column titles. It
 * keeps no state, since the tab and the picker belong to the hook behind the parent. Titles and
 * rows share the column styles, so widths follow by themselves, but the order of the columns has
 * to be kept equal by hand.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Divider, Text } from '@/components/uiKit'
import { tansactionTabItems } from '../../earnConstants'
import { earnStyles } from '../../earnStyles'
import { EarnTabs } from '../../filters/EarnTabs'
import { FilterButton } from '../../filters/FilterButton'
import { historyStyles } from '../historyStyles'

type Props = {
  tabIndex: number
  /**
   * Decides the middle title alone.
   */
  isTransaction: boolean
  setTabIndex: (tabIndex: number) => void
  showCustomizeSelectDate: () => void
}

export function AssetsEarnTransactionListHeaderComponent({ tabIndex, isTransaction, ...props }: Props) {
  const { t } = useTranslation()
  // The key is put together from the name, so searching the code for a full translation key finds
  // nothing.
  const title = (name: string) => (
    <Text style={earnStyles.caption}>{t(`assets.earn.history.transaction.header.${name}`)}</Text>
  )
  return (
    <View style={earnStyles.gutter}>
      <View style={earnStyles.spread}>
        <EarnTabs items={tansactionTabItems} tabIndex={tabIndex} onChange={props.setTabIndex} />
        <FilterButton onPress={props.showCustomizeSelectDate} />
      </View>
      <Divider />
      <View style={historyStyles.titles}>
        <View style={historyStyles.narrow}>{title('dateTime')}</View>
        <View style={historyStyles.wide}>{title(isTransaction ? 'typeId' : 'toFrom')}</View>
        <View style={[historyStyles.wide, historyStyles.right]}>{title('quantityCurrency')}</View>
      </View>
    </View>
  )
}
