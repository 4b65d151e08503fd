/*
 * Draws a gauge with the ratio and its caption inside. The raw rate decides whether a figure is
 * shown, and a cleaned whole number drives the pointer and the text.
 */
import { StyleSheet, View } from 'react-native'
import { Speedometer } from '@/components/pictures/Speedometer'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { assetStyles } from '../assetStyles'

type Props = { rate?: number; rateText: string }

const diameter = 200
/**
 * The box's height depends on this too: 200 - 84 + 26 = 142.
 */
const hidden = 84

/** A margin ratio in whole percent on its gauge. At 100 the positions are liquidated. */
export function Ratio({ rate = Number.NaN, rateText }: Props) {
  const isKnown = !Number.isNaN(rate)
  // Cutting the decimals keeps 99.9 at 99, so 100 isn't shown before it is reached. A negative or
  // unknown rate puts the gauge at 0.
  const whole = Number.isFinite(rate) ? Math.max(0, Math.trunc(rate)) : 0
  // A rate of 100.7 is still written as 100; the other text starts at 101.
  const text = whole > 100 ? '>100' : whole
  return (
    <View role="group" aria-label={rateText} style={styles.box}>
      <Speedometer
        rate={whole}
        outerDiameter={diameter}
        innterDiameter={diameter - 20}
        maskHeight={hidden}
        pointerSize={11}
        colors={['#1579C0', '#CB2034']}
        backgroundColor={appTheme.colors.background}
      >
        <Text style={styles.rate}>
          {isKnown ? text : '--'}
          {isKnown && <Text style={styles.percent}>%</Text>}
        </Text>
        <Text style={[assetStyles.caption, styles.text]}>{rateText}</Text>
      </Speedometer>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    height: diameter - hidden + 26,
    marginTop: 24,
    paddingTop: 4,
    overflow: 'hidden',
  },
  rate: { marginTop: 38, textAlign: 'center', fontSize: 30, lineHeight: 38, fontWeight: '700' },
  percent: { fontSize: 16, fontWeight: '500' },
  text: { paddingHorizontal: 20, textAlign: 'center' },
})
