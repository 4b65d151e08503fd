import { observer } from 'mobx-react-lite'
import { FeedTabs } from '@/chart/feeds/FeedTabs'
import { OptionsProductInfo } from './OptionsProductInfo'
import { OptionsRoundHeader } from './OptionsRoundHeader'
import { OptionsTabStore, STATIC } from './OptionsTabStore'

/** What the chosen tab shows. The rounds under the column titles are the rows of the page's own list. */
export const OptionsTabBody = observer(() => {
  if (OptionsTabStore.type === STATIC.TYPE_INFO) return <OptionsProductInfo />
  if (OptionsTabStore.type === STATIC.TYPE_FEED) return <FeedTabs />
  return <OptionsRoundHeader />
})
