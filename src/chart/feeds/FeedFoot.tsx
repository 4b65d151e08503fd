import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { FeedEnd } from './FeedEnd'

type Props = {
  firstPage: ComponentProps<typeof WhenKnown>['loader']
  hasRows: boolean
  /** For a feed with more than one page. */
  loadNext?: () => Promise<unknown>
}

/** What follows the rows of a feed: the next page, or the reason why there are no rows. */
export const FeedFoot = ({ firstPage, hasRows, loadNext }: Props) => (
  <WhenKnown loader={firstPage}>
    {!hasRows && <EmptyBox style={styles.empty} />}
    {hasRows && loadNext && <FeedEnd loadNext={loadNext} />}
  </WhenKnown>
)

const styles = StyleSheet.create({ empty: { paddingVertical: 48 } })
