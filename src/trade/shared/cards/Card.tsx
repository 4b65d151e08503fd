import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { Svg } from '@/components/pictures/Svg'
import { Pressable } from '@/components/press/Pressable'
import { useLive } from '@/components/sight/useLive'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { selfContained } from '@/platform/selfContained'
import { IconButton } from '../IconButton'
import { popupWindow } from '../popupWindow'

const { colors } = appTheme

/** With a function, a new price re-renders only this line, not the card. */
type Line = string | (() => string)

export type Cell = {
  label: string
  /** Several values are stacked vertically. */
  value: Line | Line[]
  color?: string
}

type Props = {
  /** "BTC" and "USDT". */
  name: string
  quote?: string
  /** Shown under the name, such as a `Profit`. */
  children?: ReactNode
  tags?: ReactNode
  /** Two to a row, at the right. */
  cells: Cell[]
  isFocus?: boolean
  onPress: () => void
  onDetail?: () => void
  /** The waste bin: closes the position or cancels the order. */
  remove?: { label: string; onPress: () => void }
  /** Further icon buttons. */
  actions?: ReactNode
}

type CellProps = { cell: Cell; isEnd: boolean }

type ValueProps = { line: Line; style: StyleProp<TextStyle> }

const Value = observer(({ line, style }: ValueProps) => (
  <Text numberOfLines={1} style={style}>
    {useLive(typeof line === 'function' ? line : () => line)}
  </Text>
))

const CellView = ({ cell: { label, value, color = colors.black }, isEnd }: CellProps) => (
  <View role="group" aria-label={label} style={styles.cell}>
    <Text numberOfLines={1} style={[styles.label, isEnd && styles.end]}>
      {label}
    </Text>
    {[value].flat().map((line, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a line is known by its place.
      <Value key={place} line={line} style={[styles.value, isEnd && styles.end, { color }]} />
    ))}
  </View>
)

const inPairs = (cells: Cell[]) =>
  cells.flatMap((start, place) => (place % 2 ? [] : [{ start, end: cells[place + 1] }]))

/** A position, an order or a past trade in a list of the positions sheet. */
export function Card(props: Props) {
  const { name, quote, children, tags, cells, isFocus = false, onPress, onDetail, remove, actions } = props
  const { t } = useTranslation()
  return (
    // The card contains buttons, so it can't be one. Its name is the button for keyboards and screen readers.
    <Pressable
      testID="trade-card"
      role="group"
      aria-label={[name, quote].filter(Boolean).join('/')}
      accessible={false}
      tabIndex={-1}
      style={[styles.card, isFocus && popupWindow.raised]}
      onPress={() => onPress()}
    >
      <View style={styles.summary}>
        <Pressable onPress={() => onPress()}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
            {quote !== undefined && <Text style={styles.quote}>/{quote}</Text>}
          </Text>
        </Pressable>
        {children}
        <View style={styles.tags}>{tags}</View>
        <View style={styles.actions}>
          {onDetail && (
            <IconButton
              label={t('tradeSheet.controls.details')}
              icon={<Svg source={Svgs.product.position} width={18} adaptive={false} stroke={colors.grey8} />}
              onPress={onDetail}
            />
          )}
          {remove && (
            <IconButton label={remove.label} icon="fa-light fa-trash-can" onPress={remove.onPress} />
          )}
          {actions}
        </View>
      </View>
      <View style={styles.cells}>
        {inPairs(cells).map(({ start, end }) => (
          <View key={start.label} style={styles.pair}>
            <CellView cell={start} isEnd={false} />
            {end && <CellView cell={end} isEnd />}
          </View>
        ))}
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: {
    ...selfContained,
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: popupWindow.gutter,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderBottomColor: colors.grey4,
  },
  summary: { width: '40%', gap: 6 },
  name: { fontSize: 15, fontWeight: '600' },
  quote: { fontSize: 12, color: colors.grey8 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  actions: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    marginLeft: -10,
    marginTop: -4,
    marginBottom: -10,
  },
  // The card handles the press. Otherwise a browser fires pointer events for each cell that scrolls under the
  // mouse.
  cells: { flex: 1, gap: 10, pointerEvents: 'none' },
  pair: { flexDirection: 'row', justifyContent: 'space-between', gap: 6 },
  // A long label may use its neighbour's free space, but never pushes out its price.
  cell: { flexShrink: 1, minWidth: 62, gap: 2 },
  label: { fontSize: 10, lineHeight: 14, color: colors.grey8 },
  value: { fontSize: 12, lineHeight: 16, fontWeight: '500', fontVariant: ['tabular-nums'] },
  end: { textAlign: 'right' },
})
