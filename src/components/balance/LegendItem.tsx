/*
 * Shows one line of the legend: a coloured dot with a label, a figure below it and, if the entry
 * has a `tip`, a mark that opens the tip in a dialog. The figure is chosen first, and its font
 * size is then derived from its text and the measured width of the column. The width arrives
 * through `onLayout` and is kept in state, so a new measurement leads to another render with a
 * fitting size.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { appTheme } from '@/core/theme/appTheme'
import { MessageDialog } from '../dialogs/MessageDialog'
import { PressableOpacity } from '../press/PressableOpacity'
import { touchTarget } from '../press/touchTarget'
import { Text } from '../text/Text'
import { fittingSize } from '../text/textWidth'
import type { ChartEntry } from './ChartEntry'

const { colors } = appTheme

type Props = { entry: ChartEntry; showChartValue: boolean; isLoading?: boolean }

/** What a colour of the rings stands for, and how much it is. */
export function LegendItem({ entry, showChartValue, isLoading }: Props) {
  const { color, text = '', value = 0, percentage = 0, subText, tip } = entry
  const [isTipOpen, setIsTipOpen] = useState(false)
  // Infinite until the first layout, so the first render has no width limit to shrink the figure
  // for.
  const [column, setColumn] = useState(Number.POSITIVE_INFINITY)
  // An unknown amount is written "--".
  const amount = /^-\d/.test(String(value)) ? '0' : value
  // Loading wins over both kinds of figure. A value of "-3,500.00" becomes "0", while "--" passes
  // because no digit follows its first minus. A share keeps its sign, so -3.2 gives "-3.2%".
  const figure = isLoading ? '--' : String(showChartValue ? amount : `${percentage}%`)
  // The left margin is not available to the text: a column of 100 leaves 83 for the figure.
  const fontSize = fittingSize(figure, styles.amount.fontSize, column - styles.amount.marginLeft)
  return (
    <View style={styles.column} onLayout={({ nativeEvent }) => setColumn(nativeEvent.layout.width)}>
      <View>
        <View style={styles.line}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <Text style={styles.label}>{text}</Text>
          {!!tip && (
            <PressableOpacity
              style={styles.mark}
              hitSlop={touchTarget(12)}
              accessibilityLabel={text}
              onPress={() => setIsTipOpen(true)}
            >
              <Icon name="fa-light fa-circle-info" size={12} color={colors.grey5} />
            </PressableOpacity>
          )}
        </View>
        <Text style={[styles.amount, { fontSize }]}>{figure}</Text>
        {!!subText && <Text style={styles.subText}>{subText}</Text>}
      </View>
      {!!tip && (
        <MessageDialog
          isVisible={isTipOpen}
          source={false}
          hideClose
          dialogStyle={styles.dialog}
          content={tip}
          contentStyle={styles.tip}
          close={() => setIsTipOpen(false)}
        />
      )}
    </View>
  )
}

/**
 * The margin of 17 is the dot's width of 9 plus its margin of 8, which lines up the figure and the
 * sub text with the label. `amount.fontSize` and `amount.marginLeft` are also used in the
 * calculation above and must stay numbers.
 */
const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center' },
  line: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: 9, height: 9, marginRight: 8, borderRadius: 4.5 },
  label: { fontSize: 12, lineHeight: 15, color: colors.grey5 },
  mark: { marginLeft: 5 },
  amount: { marginLeft: 17, fontSize: 12, color: colors.black },
  subText: { marginTop: 2, marginLeft: 17, fontSize: 10, color: colors.grey5 },
  dialog: { paddingHorizontal: 10 },
  tip: { width: '100%', marginBottom: 17, fontSize: 14, lineHeight: 20, color: colors.black },
})
