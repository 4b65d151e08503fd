/*
 * Draws the heading of the holdings: a title, the tabs beside the filter button, and the column
 * titles. It keeps no state; the tab and the sorting come in as props, and changes leave through
 * the callbacks. The column titles use the same `holdingStyles` cells as the rows, which keeps
 * each title above its figures.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Divider, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { assetEarnSortItems } from '../Assets'
import { EarnType, tabItems } from '../earnConstants'
import { earnStyles } from '../earnStyles'
import { EarnTabs } from '../filters/EarnTabs'
import { FilterButton } from '../filters/FilterButton'
import { SortTitle } from '../filters/SortTitle'
import type { Sort } from '../filters/useAscDescSort'
import { holdingStyles } from './holdingStyles'

type Props = {
  tabIndex: number
  /**
   * One object serves both sortable titles, so they share a single sorting state.
   */
  sort: Sort
  updateTabIndex: (tabIndex: number) => void
  showCustomizeSelectDate: () => void
}

/**
 * Taken by position, not by id. Reordering `assetEarnSortItems` would put the interest's title and
 * sort key over the amounts, and the other way round.
 */
const [amountItem, interestItem] = assetEarnSortItems

/** The holdings' title, their filters and their column titles. */
export function AssetsEarnListTitleFilter({
  tabIndex,
  sort,
  updateTabIndex,
  showCustomizeSelectDate,
}: Props) {
  const { t } = useTranslation()
  // The lock title appears only on the fixed tab, matching the extra cell that the rows render
  // there. The first column names coin and rate together, because the rates of the unfolded orders
  // stand under the coin.
  return (
    <View>
      <Text style={styles.title}>{t('assets.earn.list.myWealth')}</Text>
      <View style={earnStyles.spread}>
        <EarnTabs items={tabItems} tabIndex={tabIndex} onChange={updateTabIndex} />
        <FilterButton onPress={showCustomizeSelectDate} />
      </View>
      <Divider />
      <View style={[holdingStyles.line, styles.columns]}>
        <View style={holdingStyles.name}>
          <Text style={earnStyles.caption}>{t('assets.earn.list.header.nameApr')}</Text>
        </View>
        <View style={holdingStyles.number}>
          <SortTitle item={amountItem} sort={sort} />
        </View>
        <View style={holdingStyles.interest}>
          <SortTitle item={interestItem} sort={sort} />
        </View>
        {tabIndex === EarnType.FIXED && (
          <View style={holdingStyles.lock}>
            <Text style={earnStyles.caption}>{t('assets.earn.list.header.lockDays')}</Text>
          </View>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  title: { marginTop: 18, fontSize: appTheme.guide.fontSize.L, fontWeight: '500' },
  columns: { paddingTop: 12, paddingBottom: 4 },
})
