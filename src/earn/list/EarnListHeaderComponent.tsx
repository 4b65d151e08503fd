/*
 * Draws what stands above the catalogue's rows: a large card beside two stacked ones, the product
 * tabs and the sort titles. Products, tab and sort come from the parent, and presses go back
 * through its callbacks, so nothing is kept here.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Divider, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import type { EarnProduct } from '../EarnProduct'
import { sortItems, tabItems } from '../earnConstants'
import { earnStyles } from '../earnStyles'
import { EarnTabs } from '../filters/EarnTabs'
import { SortTitle } from '../filters/SortTitle'
import type { Sort } from '../filters/useAscDescSort'
import { HighlightCard } from './HighlightCard'

type Props = {
  isLoading: boolean
  /**
   * Used by position: the first gets the large card, the next two the small ones, and further
   * products are not drawn.
   */
  headerItems: EarnProduct[]
  tabIndex: number
  sort: Sort
  onTabChange: (tabIndex: number) => void
  onProductPress: (product: EarnProduct) => void
}

/** Three highlighted products, the kinds and the column titles. */
export function EarnListHeaderComponent({ isLoading, headerItems, tabIndex, sort, ...props }: Props) {
  const { t } = useTranslation()
  // With a single product the second and third are undefined. Their cards are rendered all the
  // same, which keeps the layout, so HighlightCard has to accept a missing product.
  const [first, second, third] = headerItems
  // Spread into all three cards, so they load and react to a press alike.
  const card = { isLoading, onPress: props.onProductPress }
  return (
    <View>
      <View style={styles.cards}>
        <View style={styles.column}>
          <HighlightCard {...card} product={first} isLarge />
        </View>
        <View style={styles.column}>
          <HighlightCard {...card} product={second} />
          <HighlightCard {...card} product={third} />
        </View>
      </View>
      <Text style={styles.title}>{t('earn.list.expoloreProductText')}</Text>
      <EarnTabs items={tabItems} tabIndex={tabIndex} onChange={props.onTabChange} />
      <Divider />
      <View style={[earnStyles.spread, styles.columns]}>
        {sortItems.map((item) => (
          <SortTitle key={item.sortId} item={item} sort={sort} />
        ))}
      </View>
    </View>
  )
}

/**
 * The negative margin lets the row of cards reach 4 points past the header's padding on either
 * side.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', marginHorizontal: -4 },
  column: { flex: 1 },
  title: { marginTop: 28, marginBottom: 8, fontSize: appTheme.guide.fontSize.L },
  columns: { paddingTop: 12, paddingBottom: 4 },
})
