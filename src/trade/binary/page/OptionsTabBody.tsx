import { observer } from 'mobx-react-lite'
import { FeedTabs } from '@/chart/feeds/FeedTabs'
import { Divider } from '@/components/pictures/Divider'
import { ColumnTitles } from '../rounds/ColumnTitles'
import { OptionsProductInfo } from './OptionsProductInfo'
import { OptionsTabStore, STATIC } from './OptionsTabStore'
import { roundColumns } from './roundColumns'

/** What the chosen tab shows. The rounds under the column titles are the rows of the page's own list. */
export const OptionsTabBody = observer(() => {
  if (OptionsTabStore.type === STATIC.TYPE_INFO) return <OptionsProductInfo />
  if (OptionsTabStore.type === STATIC.TYPE_FEED) return <FeedTabs />
  return (
    <>
      <ColumnTitles columns={roundColumns} />
      <Divider />
    </>
  )
})
