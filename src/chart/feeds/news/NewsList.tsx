import { observer } from 'mobx-react-lite'
import { FeedEnd } from '../FeedEnd'
import { FeedPlaceholder } from '../FeedPlaceholder'
import { NewsRow } from './NewsRow'
import { useNews } from './useNews'

export const NewsList = observer(() => {
  const news = useNews()
  if (!news.rows.length) return <FeedPlaceholder state={news.state} onRetry={news.handleRetry} />
  return (
    <>
      {news.rows.map((row) => (
        <NewsRow key={row.id} data={row} onPress={news.handleNewsDetail} />
      ))}
      {news.state !== 'loading' && <FeedEnd loadNext={news.loadNext} />}
    </>
  )
})
