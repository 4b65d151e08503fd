/*
 * Draws the game page as a list whose header holds the chart, the quotes, the tabs and the tab's
 * body, and whose rows are the rounds of the current product. OptionsTabStore links the parts: the
 * tab bar is given its value and setter, the body picks its content by it, and the list takes the
 * tracker's rounds or an empty array. The measured top of the tab bar is kept in a ref, so that a
 * press on a tab can scroll the bar to the top edge.
 */
import { observer } from 'mobx-react-lite'
import { memo, useCallback, useEffect, useRef } from 'react'
import {
  type LayoutChangeEvent,
  type ListRenderItemInfo,
  type FlatList as PlatformFlatList,
  StyleSheet,
  View,
} from 'react-native'
import { FlatList } from '@/components/lists/FlatList'
import { Divider } from '@/components/pictures/Divider'
import type { RoundRecord } from '@/models/margin/binary/RoundRecords'
import { TabHeader } from '@/product/tabs/TabHeader'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { trackerOf } from '../trackerOf'
import { OptionsIntervalBar } from './OptionsIntervalBar'
import { OptionsRoundItem } from './OptionsRoundItem'
import { OptionsTabBody } from './OptionsTabBody'
import { OptionsTabStore, STATIC } from './OptionsTabStore'
import { QuoteInfo } from './QuoteInfo'

const names = ['trades', 'info', 'feed']

const OptionsTabs = observer((props: { onPress: () => void }) => {
  // The store outlives this component, so the cleanup puts it back on the trades tab. Without it,
  // the next opening would start on the tab chosen last.
  useEffect(() => () => OptionsTabStore.setType(STATIC.TYPE_ORDERS), [])
  const store = { tabIndex: OptionsTabStore.type, setTabIndex: OptionsTabStore.setType }
  return <TabHeader names={names} store={store} {...props} />
})

/**
 * One shared array keeps its identity between renders, so the list gets no new data while another
 * tab is open.
 */
const noRounds: RoundRecord[] = []
const keyOf = ({ endTime }: RoundRecord) => String(endTime)

type HeadProps = { onTabsLayout: (event: LayoutChangeEvent) => void; onTabPress: () => void }

/**
 * Both callbacks come from useCallback with no dependencies, so memo keeps a change of rounds from
 * rendering the chart and the quotes again.
 */
const Head = memo(({ onTabsLayout, onTabPress }: HeadProps) => (
  <>
    <OptionsIntervalBar />
    <Divider />
    <QuoteInfo />
    <Divider />
    <View onLayout={onTabsLayout}>
      <OptionsTabs onPress={onTabPress} />
    </View>
    <Divider />
    <OptionsTabBody />
  </>
))

/**
 * The scrolling content of the game page. It is one list, so that only the rounds near the screen are
 * rendered.
 */
export const OptionsContent = observer(() => {
  const tracker = trackerOf(BinaryPanel.chart)
  const list = useRef<PlatformFlatList<RoundRecord>>(null)
  const tabsTop = useRef(0)
  const handleTabsLayout = useCallback(({ nativeEvent }: LayoutChangeEvent) => {
    // The position counts from the top of the list header. It serves as a scroll offset because
    // the header comes first and the content has no top padding.
    tabsTop.current = nativeEvent.layout.y
  }, [])
  const handleTabPress = useCallback(() => list.current?.scrollToOffset({ offset: tabsTop.current }), [])
  const rounds = tracker && OptionsTabStore.type === STATIC.TYPE_ORDERS ? tracker.record : noRounds
  // The first round is the upcoming one, which draws nothing.
  const renderItem = useCallback(
    ({ item, index }: ListRenderItemInfo<RoundRecord>) =>
      tracker ? <OptionsRoundItem data={item} tracker={tracker} hasDivider={index > 1} /> : null,
    [tracker],
  )
  // The header of the trades tab already ends in a divider, so index 1, the first round that is
  // drawn, gets none and the lines start at index 2.
  return (
    <FlatList
      testID="product-page"
      innerRef={list}
      data={rounds}
      keyExtractor={keyOf}
      renderItem={renderItem}
      ListHeaderComponent={<Head onTabsLayout={handleTabsLayout} onTabPress={handleTabPress} />}
      initialNumToRender={5}
      maxToRenderPerBatch={4}
      windowSize={5}
      bounces={false}
      removeClippedSubviews={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    />
  )
})

// The minimum height keeps the scroll position while a tab is still empty.
const styles = StyleSheet.create({ content: { minHeight: 1320, paddingBottom: 16 } })
