import { observer } from 'mobx-react-lite'
import { type ReactElement, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import {
  ActivityIndicator,
  FlatList,
  type FlatListProps,
  RefreshControl,
  StyleSheet,
  View,
} from 'react-native'
import type { PagedList } from '@/core/lists/PagedList'
import { appTheme } from '@/core/theme/appTheme'
import { EmptyBox } from '../pictures/EmptyBox'
import { FlatButton } from '../press/FlatButton'
import { ListSkeleton } from './ListSkeleton'
import { LoadFailed } from './LoadFailed'

const { colors } = appTheme

type Paging = Pick<
  PagedList<unknown>,
  'isLoaded' | 'isLoading' | 'isRefreshing' | 'hasFailed' | 'loadNext' | 'refresh' | 'retry'
>

/** The list's own rows, or rows made of them: sorted, or joined with live prices. */
type Source<Row> = { list: PagedList<Row>; data?: undefined } | { list: Paging; data: readonly Row[] }

type Props<Row> = Source<Row> &
  Omit<FlatListProps<Row>, 'data' | 'ListEmptyComponent' | 'ListFooterComponent' | 'onEndReached'> & {
    /** Shown when the list has no rows; by default "No records within the past three months". */
    empty?: ReactElement | null
    canRefresh?: boolean
  }

/** Has a fixed height, because a list reports its end again whenever its length changes. */
const Footer = observer(({ list }: { list: Paging }) => {
  const { t } = useTranslation()
  return (
    <View style={styles.footer}>
      {list.isLoading && !list.isRefreshing && <ActivityIndicator size="small" color={colors.grey5} />}
      {list.hasFailed && (
        <FlatButton xsmall grey1 width={120} fontSize={12} title={t('kit.loadAgain')} onPress={list.retry} />
      )}
    </View>
  )
})

/**
 * A paged list with loading, empty and error states, pull to refresh, and loading of the next page at its
 * end.
 */
export const PagedListView = observer(<Row,>(props: Props<Row>) => {
  const { list, data, empty = <EmptyBox context="noRecord" style={styles.empty} />, ...rest } = props
  const { canRefresh = true, contentContainerStyle, ...listProps } = rest
  const rows = props.data === undefined ? props.list.rows : props.data
  const heights = useRef({ view: 0, content: 0 })

  const handleEnd = () => rows.length > 0 && list.loadNext()
  // Rows that fit the screen can't be scrolled, and without a scroll FlatList may never report their end.
  const measure = (measured: Partial<typeof heights.current>) => {
    const { view, content } = Object.assign(heights.current, measured)
    if (content > 0 && content <= view) handleEnd()
  }
  const renderPlaceholder = () => {
    if (list.hasFailed) return <LoadFailed onRetry={list.retry} />
    return list.isLoaded && !list.isLoading ? empty : <ListSkeleton />
  }
  return (
    <FlatList
      showsVerticalScrollIndicator={false}
      onEndReachedThreshold={0.1}
      initialNumToRender={12}
      maxToRenderPerBatch={12}
      {...listProps}
      data={rows}
      // Only an empty list is stretched: with rows, the content height must change with each page.
      contentContainerStyle={[!rows.length && styles.content, contentContainerStyle]}
      ListEmptyComponent={renderPlaceholder()}
      ListFooterComponent={rows.length ? <Footer list={list} /> : null}
      onEndReached={handleEnd}
      onLayout={(event) => {
        measure({ view: event.nativeEvent.layout.height })
        listProps.onLayout?.(event)
      }}
      onContentSizeChange={(width, height) => {
        measure({ content: height })
        listProps.onContentSizeChange?.(width, height)
      }}
      refreshControl={
        canRefresh ? (
          <RefreshControl refreshing={list.isRefreshing} onRefresh={list.refresh} tintColor={colors.grey5} />
        ) : undefined
      }
    />
  )
})

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  empty: { paddingVertical: 48 },
  footer: { height: 52, alignItems: 'center', justifyContent: 'center' },
})
