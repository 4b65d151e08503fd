import { Children, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Inert } from '../sight/Inert'
import type { useCarousel } from './useCarousel'

type Props = { carousel: ReturnType<typeof useCarousel>; children: ReactNode }

/** Shows its children one at a time, as pages that can be swiped. */
export function Carousel({ carousel: { scrollProps, size, isLooping }, children }: Props) {
  const pages = Children.toArray(children)
  const length = scrollProps.horizontal ? { width: size } : { height: size }
  const copyOf = (page: ReactNode) => (isLooping ? <Inert style={length}>{page}</Inert> : null)
  return (
    <ScrollView
      {...scrollProps}
      style={[styles.scroll, length]}
      pagingEnabled
      nestedScrollEnabled
      bounces={false}
      scrollEventThrottle={16}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
    >
      {copyOf(pages.at(-1))}
      {Children.map(children, (page) => (
        <View style={length}>{page}</View>
      ))}
      {copyOf(pages[0])}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  // In a browser a modal focuses this view when it opens, which would draw an outline around it.
  scroll: { flexGrow: 0, outlineStyle: 'solid', outlineWidth: 0 },
})
