/*
 * Puts the tabs, the page of the chosen tab and the upgrade sheet together. One hook holds the
 * state for all of them: a press on a tab goes into it, and a list name comes out when a list is
 * to be shown instead of the figures. The sheet stays mounted beside both, and a list opens it
 * through the same upgrade object that the sheet reads.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Platform, StyleSheet } from 'react-native'
import { Screen } from '@/core/theme/Screen'
import { PageTabs } from '../PageTabs'
import { TitledPage } from '../TitledPage'
import { OptionalKeyboardAvoidingComponent } from './dashboard/OptionalKeyboardAvoidingComponent'
import { Overview } from './dashboard/Overview'
import { ReferralList } from './dashboard/ReferralList'
import { UpgradeSheet } from './dashboard/UpgradeSheet'
import { useDashboard } from './dashboard/useDashboard'

/**
 * These are text keys, translated at each render. The hook knows a tab only by its index, so a
 * change of order here must be made there too.
 */
const tabs = ['refer.overview', 'refer.referrals', 'refer.team']

/** The referrer's dashboard: figures, referred users, commissions and the team's rates. */
export const ReferDashboard = observer(() => {
  const { t } = useTranslation()
  const dashboard = useDashboard()
  return (
    // A phone's keyboard would cover the sheet; a browser makes room by itself.
    <OptionalKeyboardAvoidingComponent
      useAvoiding={Platform.OS === 'ios'}
      behavior="padding"
      keyboardVerticalOffset={Screen.statusBarHeight}
      style={styles.all}
    >
      <TitledPage title={t('refer.referralOverview')}>
        <PageTabs
          labels={tabs.map((tab) => t(tab))}
          selected={dashboard.page}
          onChange={dashboard.handleTab}
        />
        {dashboard.listName ? (
          <ReferralList
            name={dashboard.listName}
            list={dashboard.list}
            rows={dashboard.rows}
            onChangeList={dashboard.handleList}
            onUpgrade={dashboard.upgrade.handleOpen}
          />
        ) : (
          <Overview {...dashboard.figures} />
        )}
        <UpgradeSheet upgrade={dashboard.upgrade} />
      </TitledPage>
    </OptionalKeyboardAvoidingComponent>
  )
})

const styles = StyleSheet.create({ all: { flex: 1 } })
