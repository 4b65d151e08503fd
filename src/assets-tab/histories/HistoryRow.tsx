/*
 * Draws one record of a history in three columns: time, title with its status mark, and amount
 * with its coin. The row only shows what a `HistoryLine` holds, so each history prepares its own
 * texts beforehand and can share this layout.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { assetStyles } from '../assetStyles'
import { signColor } from '../signColor'
import { type HistoryLine, timeText } from './HistoryLine'
import { historyStyles } from './historyStyles'
import { StatusIcon } from './StatusIcon'

/**
 * The amount's colour follows `direction`, not the amount's text, so a caller must set the two to
 * agree. A line without a status gets the mark for success, which is the default in `StatusIcon`.
 */
export const HistoryRow = observer(({ line, onPress }: { line: HistoryLine; onPress?: () => void }) => {
  const columns = (
    <View style={[historyStyles.line, styles.row]} testID="history-row">
      <View style={historyStyles.time}>
        <Text style={assetStyles.figure}>{timeText(line.time, 'HH:mm')}</Text>
        <Text style={assetStyles.caption}>{timeText(line.time, 'YYYY-MM-DD')}</Text>
      </View>
      <View style={historyStyles.type}>
        <View style={styles.titleLine}>
          <Text style={styles.title}>{line.title}</Text>
          <View style={styles.mark}>
            <StatusIcon status={line.status} />
          </View>
        </View>
        <Text style={[assetStyles.caption, styles.subtitle]} noCommasForNumber>
          {line.subtitle}
        </Text>
      </View>
      <View style={historyStyles.amount}>
        <Text style={[assetStyles.figure, { color: signColor(line.direction) }]}>{line.amount}</Text>
        <Text style={assetStyles.caption}>{line.coin}</Text>
      </View>
    </View>
  )
  // Without a handler the row stays a plain view, so it neither reacts to a touch nor presents
  // itself as something to press.
  if (!onPress) return columns
  return (
    <PressableOpacity activeOpacity={0.2} onPress={onPress}>
      {columns}
    </PressableOpacity>
  )
})

const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', paddingVertical: 12 },
  titleLine: { flexDirection: 'row', gap: 5 },
  title: { flexShrink: 1, lineHeight: 20 },
  // As high as the title's first line.
  mark: { justifyContent: 'center', height: 20 },
  subtitle: { minHeight: 16 },
})
