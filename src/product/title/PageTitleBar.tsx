/*
 * Draws the bar that the product pages share: back arrow, product button and, at the right end,
 * the prices passed as children. Pressing the product prepares the market drawer for this kind of
 * product and then toggles it. The trade mode supplies the panel and the drawer to use.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { Svgs } from '@/assets/Svgs'
import { Svg } from '@/components/pictures/Svg'
import { SvgXml } from '@/components/pictures/SvgXml'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { KindLabel } from '@/components/text/KindLabel'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import type { Kind } from '@/core/trading/kinds'
import { navigator } from '@/navigation/route/navigator'
import { DemoBadge } from '@/trade/demo/DemoBadge'
import { endDemo } from '@/trade/demo/endDemo'
import { useTradeMode } from '@/trade/shared/TradeMode'
import { useTradeKind } from '@/trade/shared/tradeKinds'
import { Modal } from '@/trade/sheet/panels/Panel'

const { colors, guide } = appTheme

/**
 * The name may be empty while the product isn't known yet. Going back is left to the page through
 * onBack.
 */
type Props = {
  kind: Kind
  name: string
  onBack: () => void
  /** The prices at the right end. */
  children?: ReactNode
}

/** The title bar of a product page: a back arrow, and the product's name, which opens the market drawer. */
export function PageTitleBar({ kind, name, onBack, children }: Props) {
  const { t } = useTranslation()
  const { Panel, SheetDrawer, isDemo } = useTradeMode()
  // The drawer is switched to type, while label is a dictionary key and has to be translated
  // before it is shown.
  const { type, label } = useTradeKind(kind)
  const handleShowDrawer = () => {
    // Live pages stay live in demo mode, whose drawer has other products.
    if (!isDemo) endDemo()
    // The source and the type are set before the drawer is toggled, so that it has both by the
    // time it slides in.
    Panel.setSwitchDrawerSource(Modal.FROM_PAGE_TITLE)
    SheetDrawer.switchDrawer(type)
    navigator.toggleDrawer('TradeDrawer')
  }
  // Without a name the button is read out by the label of its kind, so it is not left nameless. In
  // demo mode the word for it follows after a comma.
  return (
    <View testID="product-title" style={styles.bar}>
      <TouchableOpacity style={styles.back} accessibilityLabel={t('kit.back')} onPress={onBack}>
        <SvgXml xml={Icons.back} width={Screen.w(12)} color={colors.black} />
      </TouchableOpacity>
      <TouchableOpacity
        style={styles.product}
        accessibilityLabel={`${name || t(label)}${isDemo ? `, ${t('app.demo')}` : ''}`}
        accessibilityHint={t('tradeSheet.drawer.title')}
        onPress={handleShowDrawer}
      >
        <Svg source={Svgs.sheet.sidebar} height={15} adaptive={false} stroke={colors.black} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <KindLabel text={t(label)} style={styles.kind}>
          <DemoBadge badgeStyle={styles.demo} />
        </KindLabel>
      </TouchableOpacity>
      <View style={styles.prices}>{children}</View>
    </View>
  )
}

/**
 * The product, and the name within it, may shrink, so a long name is cut to one line and the
 * prices keep their width. The back arrow and the product take the full 44 points of height, which
 * makes all of it pressable.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', height: 44, paddingRight: 20 },
  back: { justifyContent: 'center', height: '100%', paddingLeft: 20, paddingRight: 16 },
  product: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', height: '100%' },
  name: { flexShrink: 1, marginLeft: 8, fontSize: guide.fontSize.L, fontWeight: '600' },
  kind: { fontSize: guide.fontSize.S, color: colors.grey5 },
  demo: { marginLeft: 7 },
  prices: { flexGrow: 1, alignItems: 'flex-end', paddingLeft: 12 },
})
