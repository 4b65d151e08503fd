import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { FlatList, StyleSheet } from 'react-native'
import { Tab } from '@/components/bars/Tab'
import { ListSkeleton } from '@/components/lists/ListSkeleton'
import { Divider } from '@/components/pictures/Divider'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { appTheme } from '@/core/theme/appTheme'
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
      <Tab
        value={page.position}
        height={40}
        activeColor={colors.black}
        edgeSpace={20}
        edgeAdaptive={false}
        shadowColor={colors.background}
        textStyle={styles.tab}
        onChange={page.handleTab}
      >
        {page.tabs.map((type) => (
          <Tab.Item key={type}>{t(`announcement.type${type}`)}</Tab.Item>
        ))}
      </Tab>
      <Divider />
      <FlatList
        data={page.notices}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <Cell notice={item} />}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
        ListEmptyComponent={page.isLoading ? <ListSkeleton /> : <EmptyBox context="noData" />}
      />
    </TitledPage>
  )
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  tab: { fontSize: guide.fontSize.M },
  list: { flexGrow: 1 },
})
