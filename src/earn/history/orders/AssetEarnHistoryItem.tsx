/*
 * Draws one order as a row: coin, status badge and id, then the purchased amount over the
 * interest, then the time. The status is looked up in a table that gives the badge its text and
 * colour. Through memo the row is skipped while it gets the same order object, so a changed order
 * has to arrive as a new object to be seen.
 */
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { FittedText } from '@/components/text/FittedText'
import { Text } from '@/components/uiKit'
import type { EarnOrder } from '@/core/net/api/earnAnswers'
import { figure } from '@/core/numbers/figure'
import { appTheme } from '@/core/theme/appTheme'
import { ASSETS_ORDER_STATUS_TYPE } from '../../Assets'
import { CoinLogoCurrency } from '../../CoinLogoCurrency'
import { earnStyles } from '../../earnStyles'
import { DateAndTime } from '../DateAndTime'
import { historyStyles } from '../historyStyles'

const { colors, guide } = appTheme
/**
 * The name completes the translation key under orderStatus, so renaming one here needs the same
 * change in the translations.
 */
const badges = [
  { status: ASSETS_ORDER_STATUS_TYPE.SUBSCRIBING, name: 'subscribing', color: colors.secondary },
  { status: ASSETS_ORDER_STATUS_TYPE.SUBSCRIBED, name: 'subscribed', color: colors.primary },
  { status: ASSETS_ORDER_STATUS_TYPE.REDEEMING, name: 'redeeming', color: colors.secondary },
  { status: ASSETS_ORDER_STATUS_TYPE.REDEEMED, name: 'redeemed', color: colors.primary },
]

export const AssetEarnHistoryItem = memo(({ order }: { order: EarnOrder }) => {
  const { t } = useTranslation()
  // A status outside the table finds nothing, and the row is then drawn without a badge.
  const badge = badges.find(({ status }) => status === order.status)
  // The columns stand in the order of the header's titles, and the amount lies over the interest
  // as the header names them from left to right. Moving one here means moving its title there.
  return (
    <View style={historyStyles.row}>
      <View style={historyStyles.wide}>
        <CoinLogoCurrency currency={order.currency} size={18} currencyTextStyle={styles.code} />
        {badge && (
          <Text style={[styles.badge, { color: badge.color, borderColor: badge.color }]}>
            {t(`assets.earn.history.orderStatus.${badge.name}`)}
          </Text>
        )}
        <Text style={earnStyles.caption} noCommasForNumber>
          {order.id}
        </Text>
      </View>
      <View style={[historyStyles.wide, historyStyles.right]}>
        <FittedText style={[earnStyles.figure, styles.amount]}>{figure(order.purchasedAmount)}</FittedText>
        <Text style={earnStyles.caption}>
          {figure(order.historyInterest, { digits: 8, round: 'ROUND', commas: false })}
        </Text>
      </View>
      <View style={[historyStyles.narrow, historyStyles.right]}>
        <DateAndTime time={order.purchasedTime} />
      </View>
    </View>
  )
})

/**
 * The badge's text and border colours are missing here because they come from the table above at
 * render time.
 */
const styles = StyleSheet.create({
  amount: { textAlign: 'right' },
  code: { fontSize: guide.fontSize.M, lineHeight: 18 },
  badge: {
    marginTop: 2,
    paddingHorizontal: 5,
    borderWidth: 1,
    borderRadius: 3,
    fontSize: guide.fontSize.XS10,
    lineHeight: 15,
  },
})
