/*
 * Draws the header of an order form: the product with its kind and demo badge, which opens the
 * drawer when pressed, and a row of icon buttons. What is shown and what a press does come from
 * `useHeader`, so that this code holds layout only.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { Svg } from '@/components/pictures/Svg'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { KindLabel } from '@/components/text/KindLabel'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import type { Kind } from '@/core/trading/kinds'
import { DemoBadge } from '../../demo/DemoBadge'
import { IconButton } from '../IconButton'
import { SheetHeader } from './SheetHeader'
import { useHeader } from './useOrderHeader'

const { colors } = appTheme

type Props = { kind: Kind; pair?: string; onDrawerOpen?: () => void }

/** An order form's header: the product, and buttons for the markets, chart, order book and settings. */
export const OrderHeader = observer(({ kind, pair, onDrawerOpen }: Props) => {
  const { t } = useTranslation()
  const header = useHeader(kind)
  // The caller's callback runs first, so that its work is done before the drawer is asked to open.
  const handleProductPress = () => {
    onDrawerOpen?.()
    header.handleDrawerOpen()
  }
  // Handed over as a prop, apart from the children, which hold the product. The order book button
  // depends on `hasBook`, and the chart button is highlighted while `isSameChart` holds.
  const actions = (
    <>
      <IconButton
        label={t('tradeSheet.controls.chart')}
        icon="fa-regular fa-chart-column"
        color={header.isSameChart ? colors.secondary : undefined}
        onPress={header.handleChartClick}
      />
      {header.hasBook && (
        <IconButton
          label={t('tradeSheet.controls.orderBook')}
          icon={<Svg source={Svgs.sheet.orderbook} width={19} adaptive={false} stroke={colors.grey8} />}
          onPress={header.handleDepthClick}
        />
      )}
      <IconButton
        label={t('tradeSheet.controls.settings')}
        icon="fa-regular fa-gear"
        onPress={header.handleSettingClick}
      />
    </>
  )
  // The hint tells a screen reader what the press opens, as the visible text names only the
  // product and its kind.
  return (
    <SheetHeader actions={actions} onClose={header.handleCloseClick}>
      <PressableOpacity
        accessibilityHint={t('tradeSheet.drawer.title')}
        style={styles.product}
        onPress={handleProductPress}
      >
        <Svg source={Svgs.sheet.sidebar} width={16} adaptive={false} stroke={colors.black} />
        <Text numberOfLines={1} style={styles.pair}>
          {pair}
        </Text>
        <KindLabel text={t(header.label)} style={styles.kind}>
          <DemoBadge badgeStyle={styles.demo} />
        </KindLabel>
      </PressableOpacity>
    </SheetHeader>
  )
})

/**
 * The product row and the pair may both shrink, and the pair has a single line, so a long name is
 * cut off rather than widening the row.
 */
const styles = StyleSheet.create({
  product: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', height: 44 },
  pair: { flexShrink: 1, marginLeft: 8, fontSize: 16, fontWeight: '600' },
  kind: { fontSize: 13, color: colors.grey8 },
  demo: { marginLeft: 8 },
})
