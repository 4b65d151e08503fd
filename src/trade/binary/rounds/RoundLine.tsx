/*
 * Draws one line about a betting round, with its look chosen by the round's state. A live round
 * shows a bar and the seconds left, a settled one has its end price in the same place, and both go
 * on with a badge, the product and the end time. The component measures no time itself: the parent
 * has to pass new seconds and progress while the round runs.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/Text'
import { displayName } from '@/core/language/displayName'
import { appTheme } from '@/core/theme/appTheme'
import { TimeZone } from '@/core/time/TimeZone'
import { popupWindow } from '../../shared/popupWindow'
import { ROUND_STATE, type RoundState } from './roundState'

const { colors } = appTheme

/**
 * The label is a translation key, badge is the background behind it, and color is shared by the
 * bar and the figure.
 */
type Look = { label: string; badge: string; color: string }

/**
 * An upcoming round has no entry, which is why the record is partial and a lookup may give
 * undefined.
 */
const looks: Partial<Record<RoundState, Look>> = {
  [ROUND_STATE.BUYING]: { label: 'options.trade.buying', badge: colors.rise1, color: colors.rise4 },
  [ROUND_STATE.PENDING]: { label: 'options.trade.pending', badge: '#D67125', color: colors.yellow },
  [ROUND_STATE.SETTLED]: { label: 'options.trade.closed', badge: colors.fall1, color: colors.fall0 },
}

type Props = {
  state: RoundState
  /** Seconds left in a live round, and its progress from 0 to 1. */
  seconds: number
  progress: number
  /** Replaces the countdown once the round has ended. */
  endPrice: string
  /** "English;Chinese". */
  names?: string
  minutes: number
  endTime: number
}

/** The head of a round: its countdown or end price, its state, its product and its end. */
export const RoundLine = observer(
  ({ state, seconds, progress, endPrice, names, minutes, endTime }: Props) => {
    // Hooks must run in the same order at each render, so this one stands before the early return.
    const { t } = useTranslation()
    const look = looks[state]
    // The empty line is as high as a full one, so what lies below does not move when the round
    // gets a look.
    if (!look) return <View style={styles.line} />
    const { color } = look
    // Progress is held between 0 and 1 to keep the bar inside its track: 0.25 gives 25%, 1.2 gives
    // 100% and -0.1 gives 0%.
    const filled = `${Math.min(1, Math.max(0, progress)) * 100}%` as const
    return (
      <View style={styles.line}>
        {state === ROUND_STATE.SETTLED ? (
          <Text numberOfLines={1} style={[styles.lead, styles.figure, { color }]}>
            {endPrice}
          </Text>
        ) : (
          <View role="timer" style={[styles.lead, styles.countdown]}>
            <View style={styles.track}>
              <View style={[styles.filled, { width: filled, backgroundColor: color }]} />
            </View>
            <Text style={[styles.figure, { color }]}>{`${seconds}s`}</Text>
          </View>
        )}
        <View style={[styles.badge, { backgroundColor: look.badge }]}>
          <Text style={styles.badgeText}>{t(look.label)}</Text>
        </View>
        <Text numberOfLines={1} style={[styles.fact, styles.name]}>
          {`${displayName(names)} - ${minutes}m`}
        </Text>
        <Text style={styles.fact}>{TimeZone.formatTime(endTime, 'MM-DD HH:mm')}</Text>
      </View>
    )
  },
)

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 36,
    paddingHorizontal: popupWindow.gutter,
  },
  // Wide enough for the bar and three digits.
  lead: { width: 85 },
  countdown: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  track: { width: 50, height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: colors.grey5 },
  filled: { height: 4 },
  figure: { fontSize: 12, fontWeight: '500', fontVariant: ['tabular-nums'] },
  badge: { minWidth: 64, height: 18, justifyContent: 'center', paddingHorizontal: 6, borderRadius: 4 },
  badgeText: { fontSize: 10, lineHeight: 13, textAlign: 'center', color: colors.lightText },
  name: { flex: 1 },
  fact: { fontSize: 12, color: colors.grey5, fontVariant: ['tabular-nums'] },
})
