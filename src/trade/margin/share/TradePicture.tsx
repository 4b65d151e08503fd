/*
 * Composes the picture of one closed trade: the glow behind, the title bar on top, the result in
 * the middle and the two prices below. The parent passes in the ref by which it captures the outer
 * view, so whatever is to be in the image has to be inside that view. The texts come from the
 * share helpers, while the colours follow the app's up and down colours.
 */
import { observer } from 'mobx-react-lite'
import type { Ref } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { ColorTheme } from '@/components/ColorTheme'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { TimeZone } from '@/core/time/TimeZone'
import { account } from '@/models/margin/account'
import type { ClosedTrade } from '@/models/margin/trades'
import { Glow } from './Glow'
import { holdingText, profitText, returnText } from './shareTexts'
import { TitleBar } from './TitleBar'

const { colors } = appTheme

/**
 * Takes a flag because it serves two questions: whether the trade gained and whether it was a
 * long. A losing long therefore has its side in the up colour and its figures in the down colour.
 */
const colorOf = (isUp: boolean) => (isUp ? ColorTheme.getUpColor() : ColorTheme.getDownColor())

type PriceProps = { label: string; price: number | string; time: number; isAtLeft?: boolean }

/**
 * The left price is aligned to its right edge and carries the dividing line, so the two prices
 * meet at the middle of the card.
 */
const Price = observer(({ label, price, time, isAtLeft }: PriceProps) => (
  <View style={[styles.price, isAtLeft ? styles.left : styles.right]}>
    <Text style={styles.note}>{label}</Text>
    <Text style={styles.figure}>{price}</Text>
    <Text style={styles.time}>{TimeZone.formatTime(time)}</Text>
  </View>
))

/** The shareable picture of a closed trade. */
export const TradePicture = observer(({ trade, viewRef }: { trade: ClosedTrade; viewRef: Ref<View> }) => {
  const { t } = useTranslation()
  // Here time is the opening and tradeTime the end of the trade. Swapping them would make the
  // holding time negative and put the wrong date under each price.
  const { isBuy, income, time, tradeTime } = trade
  // Rounded to whole units once and given to both the card and the glow, so that the drawing
  // covers the card exactly.
  const size = { width: Math.round(Screen.w(374)), height: Math.round(Screen.w(437)) }
  // A result of exactly zero counts as a gain.
  const color = colorOf(income >= 0)
  const separator = <Text style={styles.separator}>{'  |  '}</Text>
  return (
    // Android can capture only a view that it has not merged into its parent.
    <View ref={viewRef} collapsable={false} testID="share-card" style={[styles.card, size]}>
      <Glow color={color} {...size} />
      <TitleBar time={tradeTime} />
      <View style={styles.result}>
        <Text style={styles.terms}>
          <Text style={[styles.terms, { color: colorOf(isBuy) }]}>
            {t(isBuy ? 'tradeSheet.btn.long' : 'tradeSheet.btn.short')}
          </Text>
          {separator}
          {`${trade.lever}X`}
          {separator}
          {`${trade.coin}/${trade.currency}`}
        </Text>
        <Text style={[styles.rate, { color }]}>{returnText(income, trade.margin)}</Text>
        <Text style={[styles.profit, { color }]}>{profitText(income, account.usdtScale)}</Text>
        <Text style={[styles.note, styles.held]}>{holdingText(t, tradeTime - time)}</Text>
      </View>
      <View style={styles.prices}>
        <Price isAtLeft label={t('tradeSheet.contract.openedPrice')} price={trade.opPrice} time={time} />
        <Price label={t('tradeSheet.contract.closePrice')} price={trade.cpPrice} time={tradeTime} />
      </View>
    </View>
  )
})

/**
 * The result takes the height left over, which keeps the prices at the bottom. The card's padding
 * doesn't move the glow, since that is positioned absolutely.
 */
const styles = StyleSheet.create({
  card: { padding: 20, backgroundColor: colors.bottomBackground },
  result: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  terms: { fontSize: 16, lineHeight: 22, fontWeight: '600' },
  separator: { fontSize: 16, color: colors.grey7 },
  rate: { marginTop: 18, fontSize: 44, lineHeight: 54, fontWeight: '700' },
  profit: { fontSize: 15, lineHeight: 22, fontWeight: '500' },
  note: { fontSize: 12, lineHeight: 17, color: colors.grey8 },
  held: { marginTop: 14 },
  prices: { flexDirection: 'row', paddingTop: 18, borderTopWidth: 1, borderTopColor: colors.grey6 },
  price: { flex: 1, gap: 2 },
  right: { paddingLeft: 14 },
  left: { alignItems: 'flex-end', paddingRight: 14, borderRightWidth: 1, borderRightColor: colors.grey6 },
  figure: { fontSize: 18, lineHeight: 24, fontWeight: '600' },
  time: { fontSize: 11, lineHeight: 15, color: colors.grey8 },
})
