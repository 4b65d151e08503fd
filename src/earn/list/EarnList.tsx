/*
 * Lays out the catalogue: title bar, header and the scrolling rows. The state comes from
 * useEarnList, which starts from the route's type if there is one. Cards and rows share one press
 * handler, so a product opens the same way from either.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { MyTitleBar } from '@/components/sheetKit'
import { FlatList } from '@/components/uiKit'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { earnStyles } from '../earnStyles'
import { EarnListHeaderComponent } from './EarnListHeaderComponent'
import { EarnListItem } from './EarnListItem'
import { useEarnList } from './useEarnList'

/** The catalogue of earn products. */
export const EarnList = observer(({ route }: ScreenProps<'earnPage'>) => {
  const { t } = useTranslation()
  const list = useEarnList(route.params?.type)
  // The cards count as loading while there is neither an answer nor a failure. After a failure
  // they stop, and the empty list leaves it to WhenKnown to show the loader's state.
  const { isKnown, hasFailed } = list.loader
  // The header stands outside the FlatList, so it stays in place while the rows scroll.
  return (
    <View style={earnStyles.page}>
      <MyTitleBar title={t('earn.list.title')} />
      <View style={[styles.sides, styles.header]}>
        <EarnListHeaderComponent
          isLoading={!isKnown && !hasFailed}
          headerItems={list.headerItems}
          tabIndex={list.tabIndex}
          sort={list.sort}
          onTabChange={list.updateTabIndex}
          onProductPress={list.handleProduct}
        />
      </View>
      <FlatList
        data={list.data}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <EarnListItem product={item} onPress={list.handleProduct} />}
        contentContainerStyle={styles.sides}
        ListEmptyComponent={<WhenKnown loader={list.loader}>{null}</WhenKnown>}
        showsVerticalScrollIndicator={false}
        initialNumToRender={12}
        maxToRenderPerBatch={12}
      />
    </View>
  )
})

/**
 * Header and rows share these side paddings, which keeps the column titles in line with the rows.
 */
const styles = StyleSheet.create({
  sides: { paddingLeft: 18, paddingRight: 26 },
  header: { paddingTop: 10 },
})
