/*
 * Decides by the clock whether a product's market is closed, and shows a small label over the
 * chart if so. The hook repeats the check on a timer while the screen is shown, and the badge
 * renders nothing as long as the answer is no.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { SvgXml } from '@/components/pictures/SvgXml'
import { Text } from '@/components/text/Text'
import { useWhileShown } from '@/components/useWhileShown'
import { appTheme } from '@/core/theme/appTheme'
import { isTradable, type TradingHours } from '@/core/time/isTradable'

/**
 * In milliseconds; the badge can lag behind an opening or closing by about this long.
 */
const hoursCheckTime = 5000

/** A market opens and closes by the clock, whether or not quotes come. */
function useIsMarketClosed(hours?: TradingHours) {
  const [isClosed, setIsClosed] = useState(false)
  useWhileShown(
    () => {
      // A product without hours counts as open, so it gets no badge.
      const check = () => setIsClosed(!!hours && !isTradable(hours))
      const timer = setInterval(check, hoursCheckTime)
      // The interval first fires after a full period, so the first check is made by hand.
      check()
      return () => clearInterval(timer)
    },
    { restartOn: hours },
  )
  return isClosed
}

/** Lies over a chart while its market is closed. */
export function MarketClosedBadge({ hours }: { hours?: TradingHours }) {
  const { t } = useTranslation()
  if (!useIsMarketClosed(hours)) return null
  return (
    <View style={styles.badge}>
      <SvgXml xml={Icons.exclamation} width={9} />
      <Text style={styles.text}>{t('market.marketClosed')}</Text>
    </View>
  )
}

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 45,
    right: 70,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    pointerEvents: 'none',
  },
  text: { fontSize: guide.fontSize.XS10, color: colors.yellow },
})
