import { useTranslation } from 'react-i18next'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Badge } from '@/components/text/Badge'
import { appTheme } from '@/core/theme/appTheme'
import { useTradeMode } from '../shared/TradeMode'

/** Marks a view that works with simulated money. A live view stays unmarked, also while demo mode is on. */
export function DemoBadge({ badgeStyle }: { badgeStyle?: StyleProp<ViewStyle> }) {
  const { t } = useTranslation()
  if (!useTradeMode().isDemo) return null
  return <Badge value={t('app.demo')} badgeStyle={[styles.badge, badgeStyle]} textStyle={styles.text} />
}

const { colors } = appTheme
const styles = StyleSheet.create({
  badge: { paddingBottom: 0, backgroundColor: colors.cyan },
  text: { color: colors.background },
})
