/*
 * Draws one held coin with its names, its amount and its value in the wallet's fiat currency.
 * useItem turns the record into finished texts and handlers, and the view only lays them out.
 * Pressing the main area goes to the chart handler from useSpotRow, while the wallet button opens
 * the coin's own page. Listed and pinned rows differ only in the side that carries the border.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { Currency } from '@/account/wallet/Currency'
import { useYavroLauncher } from '@/account/wallet/useYavroLauncher'
import { Svgs } from '@/assets/Svgs'
import { CoinLogo } from '@/components/pictures/CoinLogo'
import { Svg } from '@/components/pictures/Svg'
import { Pressable } from '@/components/press/Pressable'
import { FittedText } from '@/components/text/FittedText'
import { Text } from '@/components/text/Text'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import { decimalOf } from '@/core/numbers/math'
import { appTheme } from '@/core/theme/appTheme'
import { Spot } from '@/market/Spot'
import { navigator } from '@/navigation/route/navigator'
import { IconButton } from '../../shared/IconButton'
import { popupWindow } from '../../shared/popupWindow'
import { useSpotRow } from '../useSpotRow'

const { colors } = appTheme

/**
 * A fiat currency that is not listed here gets no sign, only the space before the figure.
 */
const fiatSigns: Record<string, string> = { USD: '$', CNY: '¥' }

function useItem(item: Currency) {
  const { id, code, name, fullName, money, scale = 0, isUser } = item
  const { getWalletFiatRateWithChippay } = useYavroLauncher()
  const fiat = Core.Launcher.user.wallet?.fiat ?? ''
  const rate = decimalOf(getWalletFiatRateWithChippay(fiat, code))
  // A zero rate stands for a price that is not known, so the value stays undefined and shows as
  // dashes instead of 0.00. With a rate of 7.1, an amount of 2 gives 14.2, shown as 14.20.
  const fiatValue = rate.isZero() ? undefined : rate.times(decimalOf(money))
  // USDT has no pair of its own to open, so its row passes undefined, and a press then tells the
  // user that there is no graph.
  const pair = isUser && code !== 'USDT' ? Spot.findCode(code) : undefined
  // The row is identified by the coin's id, or by its code when it has none. Fields after the
  // spread win over any of the same name from useSpotRow.
  return {
    ...useSpotRow(item, String(id ?? code), pair),
    name: name || code,
    fullName: fullName || code,
    amount: figure(money, { digits: scale, missing: 0 }),
    fiatAmount: `${fiatSigns[fiat] ?? ''} ${figure(fiatValue, { digits: 2 })}`,
    handleDetail: () => navigator.navigate('currencyPage', { coin: code }),
  }
}

/** `isUSDT` marks the row that is pinned under the list. */
type Props = { item: Currency; isUSDT?: boolean }

export const SpotFundsRow = observer(({ item, isUSDT = false }: Props) => {
  const { t } = useTranslation()
  const row = useItem(item)
  return (
    <View
      role="group"
      aria-label={item.code}
      style={[styles.row, isUSDT ? styles.pinned : styles.listed, row.isFocus && popupWindow.raised]}
    >
      <Pressable style={styles.main} onPress={row.handleChart}>
        <CoinLogo code={item.code} size={22} />
        <Text numberOfLines={1} style={styles.name}>
          {row.name}/<Text style={styles.fullName}>{row.fullName}</Text>
        </Text>
        <View style={styles.figures}>
          <FittedText style={styles.amount}>{row.amount}</FittedText>
          <FittedText style={styles.fiat}>{row.fiatAmount}</FittedText>
        </View>
      </Pressable>
      <IconButton
        label={`${item.code} ${t('tradeSheet.controls.wallet')}`}
        icon={<Svg source={Svgs.sheet.wallet} width={19} adaptive={false} stroke={colors.grey8} />}
        onPress={row.handleDetail}
      />
    </View>
  )
})

/**
 * The name and the figures share the width beside the logo four to five. Tabular digits keep the
 * figures from shifting sideways when they change.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 60, paddingRight: 6, borderColor: colors.grey4 },
  listed: { borderBottomWidth: 1 },
  pinned: { borderTopWidth: 1 },
  main: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingLeft: popupWindow.gutter,
    paddingRight: 6,
  },
  name: { flex: 4, fontSize: 15, fontWeight: '600' },
  fullName: { fontSize: 12, color: colors.grey8 },
  figures: { flex: 5, gap: 2 },
  amount: { textAlign: 'right', fontSize: 14, fontWeight: '500', fontVariant: ['tabular-nums'] },
  fiat: { textAlign: 'right', fontSize: 12, color: colors.grey8, fontVariant: ['tabular-nums'] },
})
