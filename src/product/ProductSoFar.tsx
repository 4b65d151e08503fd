/*
 * Matches the route's name to a product kind and, while the screen has focus, sets the route's
 * instrument as the chart of that kind's panel. The title is found by reading the chart back from
 * the panel and looking it up in the market list of the same kind, so the panel and not the route
 * decides what is shown. Pressing the title first records where the drawer was opened from and
 * sets the drawer to this kind, then opens it.
 */
import { useFocusEffect } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useCallback } from 'react'
import { StyleSheet } from 'react-native'
import { Icon } from '@/assets/Icon'
import { NotYet } from '@/components/NotYet'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { Binary } from '@/market/Binary'
import type { Kind } from '@/market/favorites/keys'
import { products } from '@/market/list/products'
import { Margin } from '@/market/Margin'
import { Perpetual } from '@/market/Perpetual'
import { SheetDrawer } from '@/market/SheetDrawer'
import { Spot } from '@/market/Spot'
import { navigator } from '@/navigation/route/navigator'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'

const lists = { margin: Margin, binary: Binary, spot: Spot, perpetual: Perpetual }
const kinds = Object.keys(products) as Kind[]

type Props = { route: { name: string; params?: { panel?: string; chart?: string; uid?: string } } }

/** A product's page until it has its own content: its title, which opens the markets to choose another. */
export const ProductSoFar = observer(({ route: { name, params } }: Props) => {
  // A route name that is no product's `page` falls back to margin, so the lookups by `kind` below
  // still have an entry to read.
  const kind = kinds.find((candidate) => products[candidate].page === name) ?? 'margin'
  const { panel, type } = products[kind]
  // Only null and undefined are passed over. With `{ chart: 'A', uid: 'B' }` the result is 'A';
  // without params it is undefined, and setChart gets that as it is.
  const wanted = params?.panel ?? params?.chart ?? params?.uid

  // The callback is memoised because useFocusEffect runs again whenever it gets a new function; an
  // inline one would unset and set the chart at each render. When `wanted` changes under focus,
  // the cleanup runs before the new chart is set.
  useFocusEffect(
    useCallback(() => {
      panel.setChart(wanted)
      return () => panel.unsetChart()
    }, [panel, wanted]),
  )
  const openMarkets = () => {
    Panel.setSwitchDrawerSource(Modal.FROM_PAGE_TITLE)
    SheetDrawer.switchDrawer(type)
    navigator.openDrawer('TradeDrawer')
  }
  // A chart that has no row in the list leaves `product` undefined and the title without text.
  const product = lists[kind].latestAllData.find(({ extra }) => extra.chartKey === panel.chart)
  const title = product?.extra.name[0]
  return (
    <NotYet
      title={
        <TouchableOpacity style={styles.title} accessibilityLabel={title} onPress={openMarkets}>
          <Text style={styles.name}>{title}</Text>
          <Icon name="fa-solid fa-caret-down" size={12} color={appTheme.colors.grey5} />
        </TouchableOpacity>
      }
    />
  )
})

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { fontSize: appTheme.guide.fontSize.L, fontWeight: '600' },
})
