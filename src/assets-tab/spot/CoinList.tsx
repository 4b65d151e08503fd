/*
 * Shows the coins in a list whose header holds the caller's content and the search bar, so that
 * everything scrolls together. One hook supplies the coins, their state and the bar's props;
 * another follows the scrolling.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { FlatList, type ListRenderItem, Platform, StyleSheet, View } from 'react-native'
import type { Currency } from '@/account/wallet/Currency'
import { ListSkeleton } from '@/components/lists/ListSkeleton'
import { LoadFailed } from '@/components/lists/LoadFailed'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { useScreenFocus } from '@/components/useScreenFocus'
import { AssetCell, cellHeight } from './AssetCell'
import { AssetSearchBar, searchBarHeight } from './AssetSearchBar'
import { useCoinList } from './useCoinList'
import { useLiveWallet } from './useLiveWallet'

type Props = {
  /** While covered, the list renders no rows, but keeps their room, and so its place. */
  isCovered: boolean
  /** Shown above the search bar; scrolls with the rows. */
  children: ReactNode
}

const renderCoin: ListRenderItem<Currency> = ({ item }) => <AssetCell coin={item} />
/**
 * Codes must be unique among the coins, as they identify the rows.
 */
const keyOf = ({ code }: Currency) => code

export const CoinList = observer(({ isCovered, children }: Props) => {
  // The height of the caller's content is known only after its layout, and is measured again when
  // it changes. Row offsets depend on it.
  const [barTop, setBarTop] = useState(0)
  const { listRef, coins, state, handleRetry, roomBelow, searchBar } = useCoinList(barTop)
  const { handleScroll } = useLiveWallet()
  // While this is false the list gets no data, and one blank view as high as all the coins takes
  // the place of the rows.
  const hasRows = useScreenFocus() && !isCovered
  // With rows allowed, the loaded entry shows only if there are no coins.
  const placeholders = {
    loading: <ListSkeleton />,
    failed: <LoadFailed onRetry={handleRetry} />,
    loaded: <EmptyBox style={styles.empty} />,
  }
  // Offsets must include the header: with a top of 300, row 2 starts at 300 + 60 + 2 * cellHeight.
  return (
    <FlatList
      ref={listRef}
      data={hasRows && state === 'loaded' ? coins : []}
      renderItem={renderCoin}
      keyExtractor={keyOf}
      getItemLayout={(_, index) => ({
        index,
        length: cellHeight,
        offset: barTop + searchBarHeight + index * cellHeight,
      })}
      initialNumToRender={12}
      maxToRenderPerBatch={12}
      windowSize={5}
      onScroll={handleScroll}
      removeClippedSubviews={Platform.OS === 'android'}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: roomBelow }}
      ListHeaderComponent={
        <>
          <View onLayout={({ nativeEvent }) => setBarTop(nativeEvent.layout.height)}>{children}</View>
          <AssetSearchBar {...searchBar} />
        </>
      }
      ListEmptyComponent={
        hasRows ? placeholders[state] : <View style={{ height: coins.length * cellHeight }} />
      }
    />
  )
})

const styles = StyleSheet.create({
  empty: { paddingVertical: 40 },
})
