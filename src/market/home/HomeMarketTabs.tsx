/*
 * Draws the tabs above the home list and passes each change to `HomeList`, which holds the open
 * tab. When the remote switches arrive, `handleSwitches` picks the tab to start on.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Tab } from '@/components/sheetKit'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { appTheme } from '@/core/theme/appTheme'
import { useRemoteSwitches } from '../list/filters/useRemoteSwitches'
import type { HomeList } from './HomeList'

const { colors, guide } = appTheme

/** The tabs of the home tab's list, in the order of `HOME_TAB_INDEX`. */
export const HomeMarketTabs = observer(({ list }: { list: HomeList }) => {
  const { t } = useTranslation()
  useRemoteSwitches(list.handleSwitches)
  // A key's place here has to match its tab number. The margin tabs come last and are left out
  // together, so the favourites keep their place when margin is off.
  const keys = ['favorites', ...(RemoteConfig.marginEnable ? ['gainer', 'losers', 'trends'] : [])]
  return (
    <Tab
      value={list.getMarketTab()}
      onChange={list.handleTabChange}
      edgeSpace={20}
      edgeAdaptive={false}
      shadowColor={colors.background}
      activeColor={colors.black}
      activeFontWeight="500"
      textStyle={{ fontSize: guide.fontSize.L }}
      indicatorWrapStyle={{ display: 'none' }}
    >
      {keys.map((key) => (
        <Tab.Item key={key}>{t(`home.tab.${key}`)}</Tab.Item>
      ))}
    </Tab>
  )
})
