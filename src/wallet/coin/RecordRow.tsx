/*
 * Turns one movement into a row: when it happened, what it was with its id, and the amount with
 * its fiat value. The type decides the sign and the colour of the amount. The status decides the
 * icon, the strike-through and whether the last line shows a value or the word for pending. The
 * fiat value is worked out while rendering from the wallet's rate and not read from the record, so
 * it isn't the worth at the time of the movement.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { Movement } from '@/account/wallet/answers'
import { useYavroLauncher } from '@/account/wallet/useYavroLauncher'
import { ColorTheme } from '@/components/ColorTheme'
import { Svg, Svgs, Text } from '@/components/uiKit'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import { decimalOf } from '@/core/numbers/math'
import { appTheme } from '@/core/theme/appTheme'
import { TimeZone } from '@/core/time/TimeZone'
import { coinDigits } from '@/core/trading/coinDigits'
import { coinOf } from '../coinOf'
import { walletStyles } from '../walletStyles'

/**
 * Whatever has another type is drawn as a withdrawal, with a minus sign and the down colour.
 */
const DEPOSIT = 100

/**
 * A missing status counts as 1, a success. A number in none of the lists, such as 9, gives
 * undefined: the row then has no icon and no strike-through, but still shows a fiat value.
 */
function stateOf(status = 1) {
  if (status === 1) return 'success'
  if ([2, 3, 6, 7].includes(status)) return 'fail'
  return [-1, 0, 4, 5].includes(status) ? 'pending' : undefined
}

/**
 * Functions and not plain colours, so that the theme is asked at each render. Colours read once at
 * load would not follow a later change of the up and down colours.
 */
const stateColors = {
  success: () => ColorTheme.getBgUpColor(),
  fail: () => ColorTheme.getBgDownColor(),
  pending: () => appTheme.colors.yellow,
}

/** One deposit or withdrawal. */
export const RecordRow = observer(({ record, coin }: { record: Movement; coin: string }) => {
  const { t } = useTranslation()
  const { getWalletFiatRateWithChippay } = useYavroLauncher()
  const { id, type, status, srcMoney, createTime } = record
  const state = stateOf(status)
  const isDeposit = type === DEPOSIT
  const fiat = Core.Launcher.user.wallet?.fiat ?? ''
  // The sign in front comes from the type, so the amount must not bring its own: -300 withdrawn
  // reads "- 300" and not "- -300".
  const amount = decimalOf(srcMoney).abs()
  // A coin's own record holds no fiat price; the fiat's record does.
  const rate = decimalOf(getWalletFiatRateWithChippay(fiat, coin))
  // A rate of zero means that there is no price. The value is then left undefined and shown as
  // "--", since 0.00 would claim that the coin is worth nothing. With a rate of 0.712, an amount
  // of 100 gives 71.20.
  const fiatValue = rate.isZero() ? undefined : amount.times(rate)
  // Serves both the hour and the date, so a record without a time shows "--" in both places.
  const time = (pattern: string) => (createTime ? TimeZone.formatTime(createTime, pattern) : '--')
  return (
    <View testID="coin-record" style={styles.row}>
      <View style={styles.time}>
        <Text style={[walletStyles.figure, styles.top]}>{time('HH:mm')}</Text>
        <Text style={walletStyles.caption}>{time('YYYY-MM-DD')}</Text>
      </View>
      <View style={styles.action}>
        <View style={styles.kind}>
          <Text style={styles.top}>{t(`assets.currency.${type}`, { defaultValue: '--' })}</Text>
          {state && (
            <View role="img" aria-label={t(`spotHistory.status${status ?? 1}`)}>
              <Svg source={Svgs.assets[state]} width={12} fill={stateColors[state]()} />
            </View>
          )}
        </View>
        <Text style={walletStyles.caption} noCommasForNumber>
          {id}
        </Text>
      </View>
      <View style={styles.amount}>
        <Text
          style={[
            walletStyles.figure,
            styles.top,
            { color: isDeposit ? ColorTheme.getUpColor() : ColorTheme.getDownColor() },
            state === 'fail' && styles.failed,
          ]}
        >
          {`${isDeposit ? '+' : '-'} ${figure(amount, { digits: coinOf(coin)?.scale ?? coinDigits(coin) })}`}
        </Text>
        <Text style={walletStyles.caption}>
          {state === 'pending'
            ? t('assets.currency.pending')
            : `${figure(fiatValue, { digits: coinDigits(fiat) })} ${fiat}`}
        </Text>
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 11, paddingHorizontal: 20 },
  time: { width: '25%', gap: 2 },
  // Shrinks for a long amount, which must not wrap.
  action: { flex: 1, gap: 2 },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  amount: { minWidth: '35%', alignItems: 'flex-end', gap: 2 },
  // The same in every script, so that the columns line up.
  top: { lineHeight: 18 },
  failed: { textDecorationLine: 'line-through' },
})
