/*
 * Draws one alert as a row with a switch, its condition and frequency, and a trash button. The
 * condition text also labels the switch and the button, so a screen reader can tell the rows
 * apart. Switching is left to useAlertSwitch, and a press on the trash only reports the alert
 * upward, so the row removes nothing by itself.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { Switch } from '@/components/press/Switch'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import type { Alert } from '@/core/net/api/userAnswers'
import { figure } from '@/core/numbers/figure'
import { appTheme } from '@/core/theme/appTheme'
import { useFrequency, useType } from './create/alertOptions'
import { useAlertSwitch } from './useAlertSwitch'

const { colors, guide } = appTheme
/**
 * The trash icon is 14 wide, so 20 more on either side makes a touch area 54 across.
 */
const reach = { top: 20, bottom: 20, left: 20, right: 20 }

export function AlertItem({ item, onDelete }: { item: Alert; onDelete: (alert: Alert) => void }) {
  const { t } = useTranslation()
  // A new switchKey remounts the switch, which drops any state it holds of its own.
  const { isOn, switchKey, handlePress } = useAlertSwitch(item)
  const frequencyText = useFrequency().textOf(item.rate)
  const condition = `${useType().textOf(item.model)} ${figure(item.price)}`
  return (
    <View style={styles.row}>
      <Switch key={switchKey} value={isOn} accessibilityLabel={condition} onPress={handlePress} />
      <View style={styles.texts}>
        <Text numberOfLines={1}>{condition}</Text>
        <Text style={styles.frequency}>{frequencyText}</Text>
      </View>
      <TouchableOpacity
        accessibilityLabel={`${t('app.delete')}: ${condition}`}
        hitSlop={reach}
        onPress={() => onDelete(item)}
      >
        <Icon name="fa-light fa-trash-can" size={14} color={colors.grey5} />
      </TouchableOpacity>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, height: 60 },
  texts: { flex: 1, gap: 3 },
  frequency: { fontSize: guide.fontSize.S, color: colors.grey5 },
})
