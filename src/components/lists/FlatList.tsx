/*
 * Wraps the platform's list so that a long one can start with a few rows. While the list is at its
 * top it gets a cut copy of the data; scrolling away or reaching the end hands over everything.
 */
import { type Ref, useState } from 'react'
import {
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  FlatList as PlatformFlatList,
} from 'react-native'

type Props<Item> = FlatListProps<Item> & {
  innerRef?: Ref<PlatformFlatList<Item>>
  /** Draws only so many rows while the list rests at its top, so that a long one shows quickly. */
  defRenderRows?: number
  /** Ignored. */
  updateInitRender?: unknown
}

export function FlatList<Item>(props: Props<Item>) {
  const { innerRef, defRenderRows, updateInitRender, removeClippedSubviews = true, data, ...rest } = props
  const [isPartial, setIsPartial] = useState(true)
  const isLimited = typeof defRenderRows === 'number'
  // Zero, a negative number and NaN still limit the list, but to 15 rows.
  const firstRows = isLimited && defRenderRows > 0 ? defRenderRows : 15

  const handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    // Going back to the top cuts the rows again.
    if (isLimited) setIsPartial(event.nativeEvent.contentOffset.y <= 0)
    rest.onScroll?.(event)
  }
  // Needed when the first rows don't fill the screen: there is nothing to scroll then, and
  // reaching the end is what brings the rest.
  const handleEnd = (info: { distanceFromEnd: number }) => {
    setIsPartial(false)
    rest.onEndReached?.(info)
  }

  // `rest` comes first, so the handlers here replace the caller's, which they call themselves.
  // Missing data becomes an empty list when cut.
  return (
    <PlatformFlatList
      {...rest}
      ref={innerRef}
      data={isLimited && isPartial ? Array.from(data ?? []).slice(0, firstRows) : data}
      removeClippedSubviews={Platform.OS === 'android' && !isLimited && removeClippedSubviews}
      onScroll={handleScroll}
      onEndReached={handleEnd}
    />
  )
}
