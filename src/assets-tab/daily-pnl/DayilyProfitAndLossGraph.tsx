/*
 * Shows the period either as bars or as a calendar, with two icon buttons in the card's header to
 * switch between them. The choice is local state, so it starts with the chart whenever this
 * component is mounted, and both views read the same store.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { DailyProfit } from '@/account/DailyProfit'
import { Icon } from '@/assets/Icon'
import { Pressable } from '@/components/press/Pressable'
import { touchHeight } from '@/components/press/touchTarget'
import { appTheme } from '@/core/theme/appTheme'
import { dayilyProfitAndLossSwitchTypes } from '@/core/time/dateRanges'
import { DayilyProfitAndLossCalendar } from './calendar/DayilyProfitAndLossCalendar'
import { DayilyProfitAndLossChart } from './DayilyProfitAndLossChart'
import { DayilyProfitCard } from './DayilyProfitCard'

/**
 * The keys must cover the entries of `dayilyProfitAndLossSwitchTypes`, which are used to look up
 * the icon and label. The type of the state is derived from them too.
 */
const views = {
  Chart: { icon: 'fa-light fa-chart-column', label: 'assetsTab.chart' },
  Calendar: { icon: 'fa-light fa-calendar-days', label: 'assetsTab.calendar' },
} as const

/** The period day by day, as bars or as a calendar. */
export function DayilyProfitAndLossGraph({ store }: { store: DailyProfit }) {
  const { t } = useTranslation()
  const [view, setView] = useState<keyof typeof views>('Chart')
  // The buttons have no text, so the translated label is what a screen reader announces. The 26
  // passed to `touchHeight` is the button height in the styles below; change both together.
  const control = (
    <View role="tablist" style={styles.switch}>
      {dayilyProfitAndLossSwitchTypes.map((type) => (
        <Pressable
          key={type}
          accessibilityRole="tab"
          accessibilityLabel={t(views[type].label)}
          aria-selected={type === view}
          hitSlop={touchHeight(26)}
          style={[styles.button, type === view && styles.selected]}
          onPress={() => setView(type)}
        >
          <Icon name={views[type].icon} size={16} color={type === view ? colors.black : colors.grey5} />
        </Pressable>
      ))}
    </View>
  )
  // The view that is not chosen is unmounted, so a day selected in the chart is forgotten after a
  // visit to the calendar.
  return (
    <DayilyProfitCard title={t('assets.profitData.dayilyProfitAndLoss')} control={control}>
      {view === 'Chart' ? (
        <DayilyProfitAndLossChart store={store} />
      ) : (
        <DayilyProfitAndLossCalendar store={store} />
      )}
    </DayilyProfitCard>
  )
}

const { colors } = appTheme
/**
 * With 2 of padding around buttons 26 high, the switch is 30 high. Its radius of 8 less that
 * padding gives the buttons' 6, which keeps the corners parallel.
 */
const styles = StyleSheet.create({
  switch: { flexDirection: 'row', padding: 2, borderRadius: 8, backgroundColor: colors.headerTitleBg },
  button: { alignItems: 'center', justifyContent: 'center', width: 40, height: 26, borderRadius: 6 },
  selected: { backgroundColor: colors.grey4 },
})
