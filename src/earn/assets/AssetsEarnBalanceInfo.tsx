/*
 * Shows the account's total and, below it, two cards with interest. The texts arrive ready-made
 * from `useEarnBalance`; what is decided here is the placeholder, the colour and the arrow. The
 * total and the interest are awaited separately, so either can appear while the other is still
 * loading.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { LinearGradientComponentSkeleton } from '@/components/balance/LinearGradientComponentSkeleton'
import { TotalBalance } from '@/components/balance/TotalBalance'
import { Text } from '@/components/uiKit'
import { useColorTheme } from '@/components/useColorTheme'
import { appTheme } from '@/core/theme/appTheme'
import { earnStyles } from '../earnStyles'
import { useEarnBalance } from './useEarnBalance'

/**
 * The title stays while a skeleton stands in for the figures. The figures' row is at least 22
 * high, the line height of a value, so the card doesn't grow when the skeleton of 18 gives way to
 * the text.
 */
const Card = ({ title, isLoading, children }: { title: string; isLoading: boolean; children: ReactNode }) => (
  <View style={styles.card}>
    <Text style={earnStyles.caption}>{title}</Text>
    <View style={styles.figures}>
      {isLoading ? <LinearGradientComponentSkeleton width={80} height={18} /> : children}
    </View>
  </View>
)

/** The total of the earn account, and the interest of 30 days and of the last one. */
export const AssetsEarnBalanceInfo = observer(() => {
  const { t } = useTranslation()
  const { riseFallTheme } = useColorTheme()
  const { isTotalAwaited, isInterestAwaited, lastDay, ...texts } = useEarnBalance()
  // Without figures for the last day the colour is black, and the card reads '--' with neither
  // ratio nor arrow.
  const color = lastDay ? riseFallTheme[lastDay.isRise ? 'rise' : 'fall'] : colors.black
  // The arrow hangs on the ratio and not on `lastDay` itself. Figures such as { isRise: true,
  // value: '$0.10' } therefore show the amount in the rise colour and nothing after it.
  return (
    <View>
      <TotalBalance
        isLoading={isTotalAwaited}
        title={t('assets.balance.total')}
        totalBalanceText={texts.totalBalanceText}
        totalBalanceSubText={texts.totalBalanceSubText}
      />
      <View style={styles.cards}>
        <Card title={t('assets.earn.list.thirtyDaysInterest')} isLoading={isInterestAwaited}>
          <Text style={styles.value}>{texts.thirtyDaysText}</Text>
        </Card>
        <Card title={t('assets.earn.list.lastDayInterest')} isLoading={isInterestAwaited}>
          <Text style={[styles.value, { color }]}>{lastDay?.value ?? '--'}</Text>
          {lastDay?.ratio && (
            <>
              <Text style={[earnStyles.caption, { color }]}>{lastDay.ratio}</Text>
              <Icon
                name={lastDay.isRise ? 'fa-solid fa-arrow-up' : 'fa-solid fa-arrow-down'}
                size={11}
                color={color}
              />
            </>
          )}
        </Card>
      </View>
    </View>
  )
})

const { colors, guide } = appTheme
/**
 * Both cards take an equal share of the width. `flexWrap` lets the ratio and the arrow move to a
 * second line when a long amount fills the card.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', gap: 10, marginTop: 18 },
  card: { flex: 1, gap: 6, padding: 12, borderWidth: 1, borderColor: colors.greyOutline, borderRadius: 10 },
  figures: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 5, minHeight: 22 },
  value: { fontSize: guide.fontSize.L, lineHeight: 22, fontWeight: '500', fontVariant: ['tabular-nums'] },
})
