/*
 * Draws one row of the coin list, with a star, the coin and its figures, and a chart button. A
 * hook supplies the figures and the press handlers, which leaves layout and accessibility to the
 * row. The three press areas are siblings, not nested, so pressing the star or the chart doesn't
 * also run the coin's handler. As an observer, a row can update itself when its coin's figures
 * change.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import type { Currency } from '@/account/wallet/Currency'
import { Svgs } from '@/assets/Svgs'
import { CoinLogo } from '@/components/pictures/CoinLogo'
import { Svg } from '@/components/pictures/Svg'
import { FittedText } from '@/components/text/FittedText'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { assetStyles, gutter } from '../assetStyles'
import { useAssetCell } from './useAssetCell'

/**
 * The list calculates the place of each row from this height without measuring, so a row must be
 * exactly this high. Rounding keeps fractions from adding up over many rows.
 */
export const cellHeight = Math.round(Screen.w(68))

/** A coin of the wallet: its amount and its value. */
export const AssetCell = observer(({ coin }: { coin: Currency }) => {
  const { t } = useTranslation()
  const { hasFavor, amount, fiatValue, handlePress, handleFavor, handleChart } = useAssetCell(coin)
  // The code replaces a name only if that is undefined. The full name below also gives way to it
  // when empty or null.
  const { code, name = code, fullName } = coin
  return (
    <View style={styles.row} testID="asset-cell">
      <Pressable
        role="checkbox"
        aria-checked={hasFavor}
        aria-label={t('assetsTab.favorite', { coin: code })}
        style={styles.star}
        onPress={handleFavor}
      >
        <Svg source={Svgs.other.favor} width={13} fill={hasFavor ? colors.cyan : colors.grey7} />
      </Pressable>
      <Pressable
        role="button"
        style={({ pressed }) => [styles.coin, pressed && styles.pressed]}
        onPress={handlePress}
      >
        <CoinLogo code={code} size={28} />
        <View style={styles.names}>
          <Text style={styles.name} numberOfLines={1}>
            {name}
          </Text>
          <Text style={assetStyles.caption} numberOfLines={1}>
            {fullName || code}
          </Text>
        </View>
        <View style={styles.figures}>
          <FittedText style={styles.amount}>{amount}</FittedText>
          <FittedText style={styles.value}>{fiatValue}</FittedText>
        </View>
      </Pressable>
      <Pressable
        role="button"
        aria-label={t('assetsTab.chartOf', { coin: code })}
        style={styles.chart}
        onPress={handleChart}
      >
        <Svg source={Svgs.sheet.chart} width={17} stroke={colors.grey5} />
      </Pressable>
    </View>
  )
})

/**
 * These constants may stand below the component, because it reads them when it renders, after the
 * whole module has run.
 */
const { colors } = appTheme
/**
 * The star and the chart button stretch to the height of the row, and their padding is part of the
 * area that can be pressed.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: cellHeight },
  star: { justifyContent: 'center', paddingLeft: gutter, paddingRight: 12 },
  coin: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  pressed: { opacity: 0.75 },
  names: { flex: 2, gap: 2 },
  name: { lineHeight: 20, fontWeight: '500' },
  figures: { flex: 3, gap: 2 },
  amount: { ...assetStyles.figure, textAlign: 'right' },
  value: { ...assetStyles.caption, textAlign: 'right', fontVariant: ['tabular-nums'] },
  chart: { justifyContent: 'center', paddingLeft: 16, paddingRight: gutter },
})
