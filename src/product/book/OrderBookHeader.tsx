/*
 * Labels the two halves of the order book and puts the current price step between them, with the
 * amount unit beside it where the source offers a choice. Pressing a chip only stores a sheet name
 * in the depth state through handleOpenSheet; DepthSheet reads that name and does the choosing.
 * The result returns here as `list.depthGroup` or `depth.unit`.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { Svg } from '@/components/pictures/Svg'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { trendColor } from '../Reading'
import type { Depth } from './useDepth'

const { colors, guide } = appTheme

/**
 * The touch area is larger than the drawn chip: 22 high plus 11 above and below makes 44. The
 * accessibility label joins the name and the current value, since the visible text is the value
 * alone.
 */
const Chip = ({ label, text, onPress }: { label: string; text: string; onPress: () => void }) => (
  <TouchableOpacity
    accessibilityLabel={`${label}: ${text}`}
    hitSlop={{ top: 11, bottom: 11, left: 8, right: 8 }}
    style={styles.chip}
    onPress={onPress}
  >
    <Text style={styles.text}>{text}</Text>
    <Svg source={Svgs.other.down} width={7} adaptive={false} fill={colors.grey5} />
  </TouchableOpacity>
)

export const OrderBookHeader = observer(({ depth }: { depth: Depth }) => {
  const { t } = useTranslation()
  // `units` is called without its object, so a source has to define it as a function that does not
  // use `this`.
  const { list, units, hasUnitChoice } = depth.source
  return (
    <View style={styles.header}>
      <Text style={[styles.text, styles.side, { color: trendColor(true) }]}>{t('product.tab.bid')}</Text>
      <Chip
        label={t('bottomSheet.depthGroupTitle')}
        text={list.depthGroup}
        onPress={() => depth.handleOpenSheet('group')}
      />
      {hasUnitChoice && (
        <Chip
          label={t('bottomSheet.depthUnitTitle')}
          text={units().find(({ value }) => value === depth.unit)?.text ?? ''}
          onPress={() => depth.handleOpenSheet('unit')}
        />
      )}
      <Text style={[styles.text, styles.side, styles.ask, { color: trendColor(false) }]}>
        {t('product.tab.ask')}
      </Text>
    </View>
  )
})

/**
 * Both side labels have the same flex and share the remaining width equally, which keeps the chips
 * centred whether there are one or two.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 30, height: guide.space.subTitle },
  text: { fontSize: guide.fontSize.S },
  side: { flex: 1 },
  ask: { textAlign: 'right' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 22,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: colors.grey3,
  },
})
