/*
 * Shows the prices of three fixed codes and buttons that switch the language. Its mount effect
 * asks for the second stage of the start, whose quote socket usePrices polls for and then follows,
 * frame by frame, into React state. Pressing a price copies the text as received, not the
 * formatted one.
 */
import { autorun } from 'mobx'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { Core } from '../Core'
import { Lang } from '../language/Lang'
import { numberWithCommas } from '../numbers/format'
import { PageView } from '../PageView'
import { QuoteSubscription } from '../QuoteSubscription'
import { Store } from '../Store'
import { appTheme } from '../theme/appTheme'
import { parseFont } from '../theme/parseFont'
import { copyText } from '../toasts/copyText'

const codes = ['BTCUSDT_CC', 'ETHUSDT_CC', 'SOLUSDT_CC']

function usePrices() {
  const [prices, setPrices] = useState<Record<string, string>>({})
  useEffect(() => {
    let end = () => {}
    // The launcher sets `socket` only at the end of a second stage that succeeded, and a failed
    // one is tried again later, so its arrival can't be timed.
    const look = setInterval(() => {
      const quotes = Core.Launcher['socket']
      if (!quotes) return
      clearInterval(look)
      quotes.subscribe(codes.join(), 'firstPage')
      end = autorun(() => {
        // A frame "A,x,5;B,y,7" becomes { A: '5', B: '7' }; the middle field is skipped.
        const rows = (quotes.data ?? '').split(';').map((row) => row.split(','))
        // Merged into the earlier prices, so a code that is absent from this frame keeps its last
        // one.
        setPrices((before) => ({
          ...before,
          ...Object.fromEntries(rows.map(([code, , price]) => [code, price])),
        }))
      })
    }, 100)
    // Unmounting may come before or after the socket was found; until then `end` does nothing and
    // the interval is what must stop.
    return () => {
      clearInterval(look)
      end()
    }
  }, [])
  return prices
}

/** Stands where the screens will be, and does the home tab's part of the start. */
export function FirstPage() {
  const { t } = useTranslation()
  const prices = usePrices()
  useEffect(() => {
    PageView.setPage('homeTab')
    Store.setLoading(false)
    // Not awaited: optionStart catches a failed launch and schedules the next attempt itself.
    QuoteSubscription.subscribeSpotPerp()
  }, [])
  return (
    <View style={styles.page}>
      <Text style={parseFont(styles.name)}>Yavro</Text>
      {codes.map((code) => (
        <Pressable key={code} style={styles.row} onPress={() => copyText(prices[code] ?? '', t)}>
          <Text style={parseFont(styles.text)}>{code.replace('USDT_CC', '')}</Text>
          <Text style={parseFont(styles.text)} testID={code}>
            {numberWithCommas(prices[code] ?? '--')}
          </Text>
        </Pressable>
      ))}
      <View style={styles.row}>
        {Object.values(Lang.support).map((language) => (
          <Pressable key={language} accessibilityRole="button" onPress={() => Lang.setLanguage(language)}>
            <Text style={parseFont(styles.text)}>{t(`language.${language}`)}</Text>
          </Pressable>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: 24, gap: 24 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  name: { fontSize: 32, fontWeight: '700', color: appTheme.colors.black },
  text: { fontSize: appTheme.guide.fontSize.L, fontWeight: '500', color: appTheme.colors.black },
})
