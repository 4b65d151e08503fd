/*
 * Shows a margin ratio as a percentage, a word and a pin on a gauge. The functions of risk turn
 * the same ratio into a level, which sets the word and the colour, and into the rotation of the
 * pin. A higher ratio means a lower risk.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { Svg } from '@/components/pictures/Svg'
import { FittedText } from '@/components/text/FittedText'
import { Text } from '@/components/text/Text'
import { figure } from '@/core/numbers/figure'
import { assetStyles } from '../assetStyles'
import { BalanceInfoCard } from './BalanceInfoCard'
import { marginRatioToRiskGaugePinStyleTransformList, marginRatioToRiskType, RiskType } from './risk'

/**
 * DEFAULT has neither word nor colour, so a ratio without a level reads "--" in the text's usual
 * colour.
 */
const levels = {
  [RiskType.DEFAULT]: undefined,
  [RiskType.LOW]: { key: 'assets.balance.risk.low', color: '#2ca170' },
  [RiskType.MODERATE]: { key: 'assets.balance.risk.moderate', color: '#f8b30f' },
  [RiskType.HIGH]: { key: 'assets.balance.risk.high', color: '#d11d36' },
}
const gaugeSize = 42

/** The margin ratio of the cross positions, with its risk in words and on a gauge. */
export function RiskCard({ ratio }: { ratio?: number }) {
  const { t } = useTranslation()
  // A ratio of 66.67 is still low, 200 / 3 is already moderate, and 100 / 3 is high.
  const level = levels[marginRatioToRiskType(ratio)]
  const color = level && { color: level.color }
  // Compared with undefined because 0 is a real ratio, which must show its figure and the gauge.
  return (
    <BalanceInfoCard title={t('assets.balance.crossMarginRatio')} childrenStyle={styles.body}>
      {ratio === undefined ? (
        <Text style={assetStyles.largeFigure}>--</Text>
      ) : (
        <>
          <View style={styles.texts}>
            <FittedText style={[assetStyles.largeFigure, color]}>
              {figure(ratio, { digits: 2, suffix: '%', missing: 0 })}
            </FittedText>
            <Text style={[assetStyles.caption, color]}>{level ? t(level.key) : '--'}</Text>
          </View>
          <View style={styles.gauge}>
            <Svg source={Svgs.assets.risk_gauge_container} width={gaugeSize} adaptive={false} />
            <View
              testID="risk-pin"
              style={[styles.pin, { transform: marginRatioToRiskGaugePinStyleTransformList(ratio) }]}
            >
              <Svg source={Svgs.assets.risk_gauge_pin} width={24} height={21} adaptive={false} />
            </View>
          </View>
        </>
      )}
    </BalanceInfoCard>
  )
}

/**
 * The pin is taken out of the layout and centred over the dial by the gauge's alignment, so it
 * turns about the middle. The minimum height keeps the card as tall when "--" stands there without
 * a gauge.
 */
const styles = StyleSheet.create({
  body: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: gaugeSize },
  texts: { flex: 1 },
  gauge: { alignItems: 'center', justifyContent: 'center' },
  pin: { position: 'absolute' },
})
