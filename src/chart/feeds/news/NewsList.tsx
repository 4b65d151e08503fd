/*
 * Lists the rows of useNews and hands the rest of its result, the first page's loader and
 * loadNext, to the foot below them.
 */
import { observer } from 'mobx-react-lite'
import { FeedFoot } from '../FeedFoot'
import { NewsRow } from './NewsRow'
import { useNews } from './useNews'

export const NewsList = observer(() => {
  const { rows, handleNewsDetail, ...feed } = useNews()
  return (
    <>
      {rows.map((row) => (
        <NewsRow key={row.id} data={row} onPress={handleNewsDetail} />
      ))}
      <FeedFoot hasRows={rows.length > 0} {...feed} />
    </>
  )
})
