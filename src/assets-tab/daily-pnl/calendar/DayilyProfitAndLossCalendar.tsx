/*
 * Lays out one month as a grid of square cells, with arrows to turn the month and a tooltip for
 * the open day. `useCalendar` holds the month and the open day, while the store supplies the
 * figures, looked up by date. Cells and tooltip are placed absolutely from the same corner
 * calculation, so they stay aligned. Pressing a cell or the tooltip goes through `toggleDay`,
 * which opens or closes the day.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { DailyProfit } from '@/account/DailyProfit'
import { Icon } from '@/assets/Icon'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { assetStyles, gutter } from '../../assetStyles'
import { CalendarDayComponent } from './CalendarDayComponent'
import { calendarLocaleOf } from './calendarLocales'
import { DayTooltip } from './DayTooltip'
import { useCalendar } from './useCalendar'

type ArrowProps = { side: 'left' | 'right'; label: string; isEnabled: boolean; onPress: () => void }

const Arrow = ({ side, label, isEnabled, onPress }: ArrowProps) => (
  <PressableOpacity accessibilityLabel={label} disabled={!isEnabled} style={styles.arrow} onPress={onPress}>
    <Icon name={`fa-solid fa-chevron-${side}`} size={14} color={isEnabled ? colors.black : colors.grey6} />
  </PressableOpacity>
)

const week = 7

/** The period month by month, each day with its result. */
export const DayilyProfitAndLossCalendar = observer(({ store }: { store: DailyProfit }) => {
  const { t, i18n } = useTranslation()
  const { month, dates, blanks, openDate, toggleDay, ...paging } = useCalendar(store)
  // Keyed by date text, which must have the same format as the entries of `dates`. A date without
  // an entry is drawn as a day outside the period.
  const days = store.indexedBettingProfit
  // The window's width less a gutter on either side. The parent must leave exactly this room,
  // because the cells get their size and place from it and not from layout.
  const width = useWindowDimensions().width - 2 * gutter
  const side = width / week
  // The cell's place counts the blanks before the first day. In December 2026 there are 2 blanks,
  // so the 10th has index 9 and place 11: column 4, row 1. `date` must belong to the visible
  // month, or `indexOf` gives -1.
  const cornerOf = (date: string) => {
    const place = blanks + dates.indexOf(date)
    return { left: (place % week) * side, top: Math.floor(place / week) * side }
  }
  // The figures may go while a day is still open, for instance when the store's data changes, and
  // then no tooltip is drawn.
  const open = openDate && days[openDate] && { date: openDate, day: days[openDate], ...cornerOf(openDate) }

  return (
    <View>
      <View style={styles.title}>
        <Arrow
          side="left"
          label={t('assetsTab.previousMonth')}
          isEnabled={paging.hasPrevious}
          onPress={paging.showPrevious}
        />
        <Text style={assetStyles.figure}>{month}</Text>
        <Arrow
          side="right"
          label={t('assetsTab.nextMonth')}
          isEnabled={paging.hasNext}
          onPress={paging.showNext}
        />
      </View>
      <View style={styles.weekdays}>
        {calendarLocaleOf(i18n.language).dayNamesShort.map((name) => (
          <Text key={name} style={[assetStyles.caption, styles.weekday]}>
            {name}
          </Text>
        ))}
      </View>
      <View style={{ height: Math.ceil((blanks + dates.length) / week) * side }}>
        {dates.map((date) => (
          <View key={date} style={[styles.place, { width: side, height: side }, cornerOf(date)]}>
            <CalendarDayComponent
              date={date}
              profitData={days[date]}
              isOpen={date === openDate}
              onPress={() => toggleDay(date)}
            />
          </View>
        ))}
        {!!open && (
          <DayTooltip
            profitData={open.day}
            anchor={{ x: open.left + side / 2, y: open.top, within: width }}
            onClose={() => toggleDay(open.date)}
          />
        )}
      </View>
    </View>
  )
})

const { colors } = appTheme
const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
  arrow: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40 },
  weekdays: { flexDirection: 'row', paddingVertical: 6 },
  weekday: { flex: 1, textAlign: 'center' },
  place: { position: 'absolute', padding: 2 },
})
