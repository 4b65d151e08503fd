/*
 * Shows one group per product in a scrolling column, or an empty box when there are no groups.
 */
import { ScrollView, StyleSheet } from 'react-native'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import type { Alert } from '@/core/net/api/userAnswers'
import { AlertGroup } from './AlertGroup'
import type { AlertsOfProduct } from './groupAlerts'

/** The alerts of one kind of product. */
export function AlertList({
  groups,
  onDelete,
}: {
  groups: AlertsOfProduct[]
  onDelete: (alert: Alert) => void
}) {
  // No groups reads as "no alerts" to the user, so the page puts this list inside WhenKnown, which
  // keeps a failed load from looking like an empty one.
  if (!groups.length) return <EmptyBox context="noAlert" fontSizeType="L" />
  return (
    <ScrollView style={styles.list}>
      {groups.map((group) => (
        <AlertGroup key={group.symbol} group={group} onDelete={onDelete} />
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ list: { flex: 1 } })
