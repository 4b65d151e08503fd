/*
 * Draws the second row of tabs, which divides the open tab of a product list into groups.
 * `groupsOf` supplies the keys and the name of the page field that holds the selected place, and a
 * press goes to `list.changeGroup`. As an observer it renders again when the MobX state that it
 * reads changes.
 */
import { observer } from 'mobx-react-lite'
import type { ComponentProps } from 'react'
import { useTranslation } from 'react-i18next'
import { Tab } from '@/components/sheetKit'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { appTheme } from '@/core/theme/appTheme'
import type { ProductList } from '../ProductList'
import { groupsOf } from './groups'

const { colors } = appTheme

type Props = Pick<ComponentProps<typeof Tab>, 'onScoll'> & { list: ProductList }

/** The groups of the list's tab, where it has any. */
export const GroupTabs = observer(({ list, onScoll }: Props) => {
  const { t } = useTranslation()
  const groups = groupsOf(list.page.tabindex)
  // Binary and perpetual have no groups, so nothing is drawn there. This return has to stay below
  // `useTranslation`, because hooks must run in every render.
  if (!groups || !RemoteConfig.marginEnable || list.isOffering) return null
  return (
    <Tab
      // Each tab has its own groups and its own selected group.
      key={list.page.tabindex}
      value={list.page[groups.index]}
      onChange={list.changeGroup}
      onScoll={onScoll}
      outerStyle={{ paddingTop: 8 }}
      gap={4}
      edgeSpace={20}
      edgeAdaptive={false}
      shadowColor={colors.background}
      activeType="BG"
      activeBg={colors.grey3}
      activeColor={colors.black}
      textStyleWrap={{ paddingHorizontal: 8, paddingVertical: 4 }}
      textStyleWrapBg={{ borderRadius: 4 }}
      indicatorWrapStyle={{ display: 'none' }}
    >
      {groups.keys().map((key) => (
        <Tab.Item key={key}>{t(groups.texts + key)}</Tab.Item>
      ))}
    </Tab>
  )
})
