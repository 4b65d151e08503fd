/*
 * Draws the controls above the order history: tabs, coin choice and date button, then the status
 * choice, then the column titles, three of which take part in sorting. It keeps no choice itself:
 * each control reports through a callback, and the new value comes back with the next render.
 * Tabs, coin, days and status change what is asked of the server, whereas the sort reorders the
 * rows already loaded.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Divider, PressableOpacity, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import {
  ASSETS_EARN_HISTORY_SORT_ID,
  assetsEarnHistorySortItem,
  assetsEarnHistoryStatusTypeItems,
  type HistoryStatus,
} from '../../Assets'
import { tabItems } from '../../earnConstants'
import { earnStyles } from '../../earnStyles'
import { EarnTabs } from '../../filters/EarnTabs'
import { FilterButton } from '../../filters/FilterButton'
import { SortTitle } from '../../filters/SortTitle'
import type { Sort } from '../../filters/useAscDescSort'
import { historyStyles } from '../historyStyles'
import { CoinDropdown } from './CoinDropdown'

type Props = {
  tabIndex: number
  setTabIndex: (tabIndex: number) => void
  /**
   * Compared with the key of each status item; the equal one is highlighted and announced as
   * checked.
   */
  historyStatus: HistoryStatus
  setHistoryStatus: (status: HistoryStatus) => void
  currency?: string
  onSelectCurrency: (currency?: string) => void
  /**
   * One object serves all three sort titles, so there is a single sort column and direction at a
   * time.
   */
  sort: Sort
  showCustomizeSelectDate: () => void
}

/**
 * These ids look up the items of the sortable columns. The first column has a plain text title and
 * no sort.
 */
const { AMOUNT, AMOUNTHISTORY, DATE } = ASSETS_EARN_HISTORY_SORT_ID

export function AssetsEarnHistoryListHeaderComponent({ historyStatus, sort, ...props }: Props) {
  const { t } = useTranslation()
  // Pressing the status already chosen calls the setter again. The hook passes a useState setter,
  // so an equal value changes no query and reloads nothing.
  return (
    <View style={earnStyles.gutter}>
      <View style={earnStyles.spread}>
        <EarnTabs items={tabItems} tabIndex={props.tabIndex} onChange={props.setTabIndex} />
        <CoinDropdown currency={props.currency} onSelect={props.onSelectCurrency} />
        <FilterButton onPress={props.showCustomizeSelectDate} />
      </View>
      <Divider />
      <View style={styles.statuses} accessibilityRole="radiogroup">
        {assetsEarnHistoryStatusTypeItems.map(({ key, localizationKey }) => (
          <PressableOpacity
            key={key}
            accessibilityRole="radio"
            aria-checked={key === historyStatus}
            hitSlop={{ top: 8, bottom: 8 }}
            style={[styles.status, key === historyStatus && styles.selected]}
            onPress={() => props.setHistoryStatus(key)}
          >
            <Text style={key !== historyStatus && earnStyles.label}>{t(localizationKey)}</Text>
          </PressableOpacity>
        ))}
      </View>
      <View style={historyStyles.titles}>
        <View style={historyStyles.wide}>
          <Text style={earnStyles.caption}>{t('assets.earn.history.header.nameId')}</Text>
        </View>
        <View style={styles.amounts}>
          <SortTitle item={assetsEarnHistorySortItem[AMOUNT]} sort={sort} />
          <Text style={earnStyles.caption}>/</Text>
          <SortTitle item={assetsEarnHistorySortItem[AMOUNTHISTORY]} sort={sort} />
        </View>
        <View style={[historyStyles.narrow, historyStyles.right]}>
          <SortTitle item={assetsEarnHistorySortItem[DATE]} sort={sort} />
        </View>
      </View>
    </View>
  )
}

/**
 * The amounts style repeats the flex of 3 of the shared wide column, because it lays its titles
 * side by side where wide stacks its children. If the flex of wide changes, this one has to
 * follow, or the titles no longer stand over their figures.
 */
const styles = StyleSheet.create({
  statuses: { flexDirection: 'row', gap: 6, marginTop: 12 },
  status: { paddingVertical: 5, paddingHorizontal: 12, borderRadius: 5 },
  selected: { backgroundColor: appTheme.colors.grey4 },
  amounts: { flex: 3, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 6 },
})
