/*
 * Lays out a product page from the state, refs and handlers that usePageFrame returns. Title and
 * list fill the page normally, and the chart replaces both in full screen, while the sheets stay
 * on top in either mode. Layout and scroll events go back to the frame, whose covers work out from
 * them which parts the trade sheet hides. The quote block gets its cover through Sight.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Chart } from '@/chart/Chart'
import type { ChartSource } from '@/chart/view/ChartSource'
import { FlatList } from '@/components/lists/FlatList'
import { Divider } from '@/components/pictures/Divider'
import { ViewWrapper } from '@/components/sheets/ViewWrapper'
import { Sight } from '@/components/sight/Sight'
import { appTheme } from '@/core/theme/appTheme'
import type { Frame } from './usePageFrame'
import { useTouchArbitration } from './useTouchArbitration'

type Props = {
  frame: Frame
  chart: ChartSource
  title: ReactNode
  quote: ReactNode
  tabHeader: ReactNode
  tabBody: ReactNode
  sheets?: ReactNode
}

/**
 * The list has no rows, since the whole page is its header. One constant array gives the list the
 * same data on every render.
 */
const noRows: never[] = []

/** A product's page: its title over chart, quote block and lower tabs, or the chart alone in full screen. */
export function PageFrame({ frame, chart, title, quote, tabHeader, tabBody, sheets }: Props) {
  const { scrollEnabled, touchHandlers } = useTouchArbitration()
  // One element serves both layouts but stands at different places in the tree, so entering or
  // leaving full screen mounts a new chart. The flag itself lives in the frame and outlasts that.
  const candles = <Chart {...chart} fullScreen={frame.fullScreen} setFullScreen={frame.setFullScreen} />
  // Layout positions are relative to the parent, so the quote and tab body must stay direct
  // children of this view for their y to be an offset in the content. The two views with refs are
  // not collapsable, because Android could otherwise drop them and leave nothing to measure.
  const content = (
    <View ref={frame.contentRef} collapsable={false}>
      <View style={styles.chart}>{candles}</View>
      <Divider />
      <View onLayout={frame.handleQuoteLayout}>
        <Sight value={frame.quoteCover}>{quote}</Sight>
      </View>
      <Divider />
      <View ref={frame.tabsRef} collapsable={false}>
        {tabHeader}
      </View>
      <Divider />
      <View style={styles.tabBody} onLayout={frame.handleTabBodyLayout}>
        {tabBody}
      </View>
    </View>
  )
  // The touch handlers sit outside the list and so also follow fingers over the chart and tabs,
  // while the resulting scrollEnabled goes to the list alone.
  return (
    <ViewWrapper style={styles.page} {...touchHandlers}>
      {frame.fullScreen ? (
        candles
      ) : (
        <>
          {title}
          <FlatList
            testID="product-page"
            innerRef={frame.scrollViewRef}
            data={noRows}
            renderItem={null}
            ListHeaderComponent={content}
            scrollEnabled={scrollEnabled}
            bounces={false}
            removeClippedSubviews={false}
            showsVerticalScrollIndicator={false}
            onLayout={frame.handleListLayout}
            onScroll={frame.handleScroll}
            onScrollBeginDrag={frame.handleScroll}
            onScrollEndDrag={frame.handleScroll}
          />
        </>
      )}
      {sheets}
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appTheme.colors.background },
  chart: { height: 511 },
  // As high as a full order book, so that the page stays in place while a tab has nothing to show yet.
  tabBody: { minHeight: 674, paddingBottom: 16 },
})
