/*
 * Shows five figures of one day in a box placed above that day's cell, and closes when the box
 * itself is pressed. The position is worked out from the anchor and the fixed box size, so nothing
 * has to be measured first.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { ProfitDay } from '@/account/DailyProfit'
import { Pressable } from '@/components/press/Pressable'
import { Text } from '@/components/text/Text'
import { figure } from '@/core/numbers/figure'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  profitData: ProfitDay
  /** The middle of the upper edge of the day's cell, within a calendar of this width. */
  anchor: { x: number; y: number; within: number }
  onClose: () => void
}

/**
 * Each name is both a field of `ProfitDay` and the end of a translation key, so a new row needs
 * both.
 */
const names = ['netIncome', 'cumulativeRoi', 'cumulativeProfit', 'netTransfer', 'tradeVolume'] as const
const [width, height] = [227, 108]

/** A day's figures in full, above its cell. */
export function DayTooltip({ profitData, anchor: { x, y, within }, onClose }: Props) {
  const { t } = useTranslation()
  // Centred on the cell, then kept inside the calendar. With `within` 350, x = 25 gives -88.5 and
  // becomes 0, while x = 325 gives 211.5 and becomes 123.
  const place = { left: Math.min(Math.max(0, x - width / 2), within - width), top: y - height - 2 }
  return (
    <Pressable role="tooltip" style={[styles.box, place]} onPress={onClose}>
      {names.map((name) => (
        <View key={name} style={styles.row}>
          <Text style={styles.title}>{t(`assets.profitData.calendar.${name}`)}</Text>
          <Text style={styles.value}>{figure(profitData[name])}</Text>
        </View>
      ))}
    </Pressable>
  )
}

const { colors } = appTheme
const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    justifyContent: 'space-between',
    width,
    height,
    padding: 10,
    borderRadius: 8,
    backgroundColor: colors.greyOutline,
  },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  title: { fontSize: 11, lineHeight: 15, color: colors.grey8 },
  value: { fontSize: 11, lineHeight: 15, fontVariant: ['tabular-nums'] },
})
