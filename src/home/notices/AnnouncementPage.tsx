/*
 * Draws the notices under a row of tabs and keeps no state of its own. A press on a tab goes to
 * the hook as an index, and the next render gets the notices of that tab. An empty list is left to
 * the feed's loader, so that a failed load doesn't look like a list without notices.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { FlatList, StyleSheet } from 'react-native'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { Divider } from '@/components/pictures/Divider'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { appTheme } from '@/core/theme/appTheme'
import { PageTabs } from '../PageTabs'
import { TitledPage } from '../TitledPage'
import { Cell } from './Cell'
import { useAnnouncements } from './useAnnouncements'

/** All notices, with a tab for each type that there is. */
export const AnnouncementPage = observer(() => {
  const { t } = useTranslation()
  const page = useAnnouncements()
  return (
    <TitledPage title={t('announcement.title')} back={page.handleBack}>
      <Divider />
      <PageTabs
        labels={page.tabs.map((type) => t(`announcement.type${type}`))}
        selected={page.position}
        textSize={appTheme.guide.fontSize.M}
        onChange={page.handleTab}
      />
      <FlatList
        data={page.notices}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <Cell notice={item} />}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
        ListEmptyComponent={
          <WhenKnown loader={page.loader}>
            <EmptyBox context="noData" />
          </WhenKnown>
        }
      />
    </TitledPage>
  )
})

/**
 * flexGrow stretches the content to the height of the list, so what stands in for the rows has the
 * whole area to itself.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1 },
})
