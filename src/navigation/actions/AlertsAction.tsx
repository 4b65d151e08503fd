/*
 * Shows a bell with the number of the user's alerts and opens the alert page on the tab that
 * matches the product. Without a login the count is 0 and a press leads to the sign-in instead. As
 * an observer it renders again when the login or the observed alert list changes.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Icon } from '@/assets/Icon'
import { ColorTheme } from '@/components/ColorTheme'
import { CountBadge } from '@/components/text/CountBadge'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import type { TicketKind } from '@/core/trading/kinds'
import { countAlerts } from '@/market/alerts/countAlerts'
import { findlertTabIndex } from '@/market/alerts/findlertTabIndex'
import { navigator } from '../route/navigator'
import { IconAction } from './IconAction'

export const AlertsAction = observer(({ tab }: { tab: TicketKind }) => {
  const { t } = useTranslation()
  const count = Store.login ? countAlerts(Core.Launcher.user.user?.alertList) : 0
  const open = () => {
    if (Store.login) navigator.navigate('alertPage', { tab: findlertTabIndex(tab) })
    else navigator.navigate('loginPage')
  }
  // The badge is guarded by count > 0 rather than count alone, since a bare 0 would be rendered as
  // text outside a Text element.
  return (
    <IconAction
      label={t('tradeSheet.btn.alerts')}
      icon={<Icon name="fa-light fa-bell" color={appTheme.colors.black} />}
      badge={
        count > 0 && (
          <CountBadge
            value={count}
            style={[styles.badge, { backgroundColor: ColorTheme.getBgDownColor() }]}
          />
        )
      }
      onPress={open}
    />
  )
})

const styles = StyleSheet.create({ badge: { position: 'absolute', top: 0, left: '55%' } })
