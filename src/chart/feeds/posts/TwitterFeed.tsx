/*
 * Joins the category picker, the posts and the foot, and keeps no state of its own. Ticks go
 * straight into the state of useTwitter, and closing the picker applies them, which changes the
 * request behind the posts.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { barCorner } from '../barCorner'
import { FeedFoot } from '../FeedFoot'
import { PickerModal } from './PickerModal'
import { TweetRow } from './TweetRow'
import { useTwitter } from './useTwitter'

export const TwitterFeed = observer(() => {
  const { t } = useTranslation()
  // The hook reads the app's posts during this render, which lets the observer follow changes to
  // them.
  const feed = useTwitter()
  return (
    <>
      <PickerModal
        visible={feed.modalVisible}
        title={t('checkbox.twitterCategoryTitle', { count: feed.categoryIds.length })}
        style={barCorner}
        value={feed.categoryIds}
        data={feed.categoryData}
        onOpen={feed.handleCategoryOpen}
        onClose={feed.handleCategoryClose}
        onChange={feed.handleCategoryChange}
      />
      {feed.tweets.map((post, index) => (
        <TweetRow key={post.id} data={post} index={index} onPress={feed.handleTwitterDetail} />
      ))}
      <FeedFoot firstPage={feed.firstPage} hasRows={feed.tweets.length > 0} loadNext={feed.loadNext} />
    </>
  )
})
