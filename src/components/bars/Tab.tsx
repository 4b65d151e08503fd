/*
 * Draws a row of pressable labels that scrolls sideways when it is wider than the bar. Layout
 * events supply the widths of bar and row and the place of each item, which decide whether the row
 * can scroll and how far it must go to show an item. A press first reveals the item, then moves
 * the selection unless told not to, and last informs the parent. The scroll offset lives in a ref
 * for this bar and in `tabScroll` for all bars.
 */
import { observer } from 'mobx-react-lite'
import {
  Children,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useEffect,
  useRef,
  useState,
} from 'react'
import {
  type LayoutRectangle,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { tradeStores } from '@/core/trading/tradeStores'
import { EdgeFade } from './EdgeFade'
import { roomAbove, TabLabel, type TabStyles } from './TabLabel'
import { tabScroll } from './tabScroll'

const { colors } = appTheme

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>
type ItemProps = {
  children?: ReactNode
  /** Passed back to the parent in `onChange`. */
  value?: string | number
}
type Item = ReactElement<ItemProps>

type Props = TabStyles & {
  children?: ReactNode
  /** The selected index, when the parent controls it. */
  value?: number
  /** Gives the first index; the bar keeps the selection from then on. */
  getInitValue?: () => number
  /**
   * Runs on each press, also on the item already selected. The index counts hidden children too.
   */
  onChange?: (index: number, item: Item) => void
  /** A press doesn't move the selection; the parent does. */
  disabledSetIndexOnPress?: boolean
  /** Start with the selected item in view, instead of at the last saved scroll position. */
  startsAtSelected?: boolean
  disabled?: boolean
  height?: number
  gap?: number
  activeType?: 'TEXT' | 'BG'
  activeColor?: string
  inactiveColor?: string
  /**
   * Colours the selected label while the bar is disabled; the others keep `inactiveColor`.
   */
  disabledColor?: string
  activeFontWeight?: TextStyle['fontWeight']
  activeBg?: string
  /** Padding before the first and after the last item; when set, the ends fade while the row scrolls. */
  edgeSpace?: number
  edgeAdaptive?: boolean
  shadowColor?: string
  /** Called when a drag starts and ends, with a function that saves the scroll position. */
  onScoll?: (event: ScrollEvent, record: () => void) => void
  outerStyle?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
}

const record = (event: ScrollEvent) => {
  tabScroll.position = event.nativeEvent.contentOffset.x
}

/**
 * Holds the selected index as state, so a press can move it without the parent. Without
 * `getInitValue`, each change of `value` is copied in; a press in between stands until `value`
 * changes again.
 */
function useSelection({ value, getInitValue }: Props) {
  // With `getInitValue`, a `value` of 0 or undefined falls through to it, while a `value` of 2
  // wins. With neither prop the index is undefined and no item is selected.
  const [index, setIndex] = useState(() => (getInitValue ? value || getInitValue() : value))
  const isSteered = !getInitValue
  useEffect(() => {
    if (isSteered) setIndex(value)
  }, [isSteered, value])
  return [index, setIndex] as const
}

/** The horizontal tab bar. */
const Bar = observer((props: Props) => {
  const {
    children,
    disabled = false,
    activeType = 'TEXT',
    edgeSpace = 0,
    edgeAdaptive = true,
    onScoll,
  } = props
  const { activeColor = colors.yellow, inactiveColor = colors.grey5, disabledColor = colors.grey5 } = props
  const [index, setIndex] = useSelection(props)
  const [barWidth, setBarWidth] = useState(0)
  const [rowWidth, setRowWidth] = useState(0)
  const [selectedEnd, setSelectedEnd] = useState(0)
  const scroll = useRef<ScrollView>(null)
  const spans = useRef<LayoutRectangle[]>([])
  const offset = useRef(0)

  // A gap of 0 is kept; undefined or NaN becomes 24.
  const gap = Number.isFinite(props.gap) ? props.gap! : 24
  const edge = edgeAdaptive ? Screen.w(edgeSpace) : edgeSpace
  // Empty children such as `false` count as well, which matches the indexes that `Children.map`
  // hands out below.
  const count = Children.count(children)
  // Both widths are 0 until the first layout, so the row starts out as not scrollable.
  const isScrolling = barWidth < rowWidth
  const selectedColor = disabled ? disabledColor : activeColor

  const handleDrag = (event: ScrollEvent) => (onScoll ? onScoll(event, () => record(event)) : record(event))
  const handleScroll = (event: ScrollEvent) => {
    const { x } = event.nativeEvent.contentOffset
    // Other bars follow the user's scrolling only, not that of `reveal`.
    if (Math.abs(x - offset.current) >= 1) record(event)
    offset.current = x
  }
  /** Brings an item that is partly hidden into view. */
  const reveal = (span?: LayoutRectangle) => {
    if (!span || !isScrolling) return
    // The inner term moves right just far enough to show the item's end, and the outer one makes
    // sure its start isn't cut off. With a bar of 300, an edge of 10 and an offset of 0, an item
    // at 280 that is 60 wide gives max(0, 50) = 50, then min(270, 50) = 50. An item already in
    // view yields the current offset.
    const x = Math.min(span.x - edge, Math.max(offset.current, span.x + span.width + edge - barWidth))
    if (x === offset.current) return
    // Set before scrolling, so the resulting scroll event shows no movement and `handleScroll`
    // doesn't save it.
    offset.current = x
    scroll.current?.scrollTo({ x, animated: false })
  }
  const handlePress = (at: number, item: Item) => {
    reveal(spans.current[at])
    if (!props.disabledSetIndexOnPress) setIndex(at)
    props.onChange?.(at, item)
  }
  // Runs when a label is laid out, because the row can't scroll to the saved position before it
  // has content.
  const restorePlace = (at: number) => {
    if (at > 0 && count > 1 && !props.startsAtSelected)
      scroll.current?.scrollTo({ x: tabScroll.position, animated: true })
  }
  // The widths of bar and item can arrive in either order, so this waits for both. A selected item
  // ending at 350 in a bar of 300 scrolls the row by 50. `selectedEnd` stays 0 without
  // `startsAtSelected`.
  useEffect(() => {
    if (barWidth && selectedEnd > barWidth)
      scroll.current?.scrollTo({ x: selectedEnd - barWidth, animated: false })
  }, [barWidth, selectedEnd])

  return (
    <View
      style={[styles.bar, props.height ? { height: props.height } : undefined, props.outerStyle]}
      onLayout={(event) => setBarWidth(event.nativeEvent.layout.width)}
    >
      <ScrollView
        ref={scroll}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEnabled={isScrolling}
        scrollEventThrottle={16}
        onScroll={handleScroll}
        onScrollBeginDrag={handleDrag}
        onScrollEndDrag={handleDrag}
        keyboardShouldPersistTaps={tradeStores.isKeypadShown ? 'always' : 'never'}
        style={styles.scroll}
        contentContainerStyle={styles.content}
      >
        <View
          accessibilityRole="tablist"
          style={[styles.row, props.containerStyle]}
          onLayout={(event) => setRowWidth(event.nativeEvent.layout.width)}
        >
          {Children.map(children, (item, at) => {
            // Returning null hides the child but uses up its index, so the items after it keep
            // their numbers.
            if (!isValidElement<ItemProps>(item)) return null
            const isSelected = at === index
            const isLast = at === count - 1
            // The spread comes first, so the props after it win over those of the bar with the
            // same name, such as `children`.
            return (
              <View
                key={item.key}
                style={{ marginLeft: at === 0 ? edge : 0, marginRight: isLast ? edge : gap }}
                onLayout={({ nativeEvent: { layout } }) => {
                  spans.current[at] = layout
                  if (props.startsAtSelected && isSelected) setSelectedEnd(layout.x + layout.width + edge)
                }}
              >
                <TabLabel
                  {...props}
                  isSelected={isSelected}
                  isDisabled={disabled}
                  color={isSelected ? selectedColor : inactiveColor}
                  background={
                    activeType === 'BG' && isSelected && !disabled
                      ? (props.activeBg ?? 'transparent')
                      : 'transparent'
                  }
                  weight={isSelected ? (props.activeFontWeight ?? 'normal') : 'normal'}
                  reach={Math.floor(gap / 2)}
                  onPress={() => handlePress(at, item)}
                  onLayout={() => restorePlace(at)}
                >
                  {item.props.children}
                </TabLabel>
              </View>
            )
          })}
        </View>
      </ScrollView>
      {isScrolling && edgeSpace !== 0 && <EdgeFade color={props.shadowColor ?? '#2A2A2A'} />}
    </View>
  )
})

/** Marks a label of the bar. */
const TabItem = ({ children }: ItemProps) => children

/**
 * The bar reads the props of each item and draws a `TabLabel` from them, so `TabItem` itself isn't
 * rendered there.
 */
export const Tab = Object.assign(Bar, { Item: TabItem })

/**
 * The negative margin and the padding cancel out, so labels stay in place while the scroll view
 * extends 8 over the bar. Both must use `roomAbove`.
 */
const styles = StyleSheet.create({
  bar: { minHeight: 24.5 },
  // It would cut off the reach of its labels.
  scroll: { marginTop: -roomAbove },
  content: { alignItems: 'flex-end', minHeight: '100%', paddingTop: roomAbove },
  row: { flexDirection: 'row', alignItems: 'flex-end' },
})
