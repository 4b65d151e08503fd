/*
 * Joins the drawer state of useDemoMarketDrawer with the shared drawer layout, a demo badge and a
 * single margin tab. The exported version runs in the demo context, which the badge needs in order
 * to show at all.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Tab } from '@/components/bars/Tab'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { appTheme } from '@/core/theme/appTheme'
import { DrawerLayout } from '@/market/drawer/DrawerLayout'
import { DemoBadge } from './DemoBadge'
import { inDemoMode } from './inDemoMode'
import { useDemoMarketDrawer } from './useDemoMarketDrawer'

const { colors, guide } = appTheme

const MarginMarkets = observer(() => {
  const { t } = useTranslation()
  const drawer = useDemoMarketDrawer()
  // With margin trading switched off in the remote config this is falsy, and the layout gets no
  // tab bar.
  const tabBar = RemoteConfig.marginEnable && (
    <Tab
      value={0}
      edgeSpace={20}
      shadowColor={colors.background}
      activeColor={colors.black}
      textStyle={{ fontSize: guide.fontSize.L }}
    >
      <Tab.Item>{t('product.type.1')}</Tab.Item>
    </Tab>
  )
  return <DrawerLayout drawer={drawer} badge={<DemoBadge />} tabBar={tabBar} />
})

/** The margin products, to choose what the demo order sheet or the demo page shows. */
export const DemoMarketDrawer = inDemoMode(MarginMarkets)
