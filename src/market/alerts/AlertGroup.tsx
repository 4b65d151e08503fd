/*
 * Renders one product's heading and its rows. The parts of the group's name make both the visible
 * heading, such as BTC / USDT, and the accessibility label BTC/USDT, while the delete callback
 * passes through to each row unchanged.
 */
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/Text'
import type { Alert } from '@/core/net/api/userAnswers'
import { appTheme } from '@/core/theme/appTheme'
import { AlertIcon } from './AlertIcon'
import { AlertItem } from './AlertItem'
import type { AlertsOfProduct } from './groupAlerts'

/** One product's alerts under its name. */
export function AlertGroup({
  group,
  onDelete,
}: {
  group: AlertsOfProduct
  onDelete: (alert: Alert) => void
}) {
  // A name can have a single part: the perpetual label, for one, gives [''] when it finds no deal.
  // The default keeps the word "undefined" out of the heading.
  const [base, quote = ''] = group.name
  return (
    <View role="group" aria-label={group.name.join('/')} style={styles.group}>
      <View style={styles.head}>
        <AlertIcon coin={group.icon} />
        <Text accessibilityRole="header" style={styles.base}>
          {base}
          <Text style={styles.quote}>{` / ${quote}`}</Text>
        </Text>
      </View>
      {group.alerts.map((alert) => (
        <AlertItem key={alert.id} item={alert} onDelete={onDelete} />
      ))}
    </View>
  )
}

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  group: { paddingTop: 20, paddingHorizontal: 20 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 4 },
  base: { fontSize: guide.fontSize.L, fontWeight: '500' },
  quote: { color: colors.grey5 },
})
